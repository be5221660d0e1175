// Starts the sample backend and the app.
import { spawn } from 'node:child_process';
import { get } from 'node:http';
import { createServer } from 'node:net';
import { createInterface } from 'node:readline';
import { text } from 'node:stream/consumers';
import { setTimeout as wait } from 'node:timers/promises';
import { stripVTControlCharacters } from 'node:util';

import { install } from './install.mjs';

install();

/** Returns the first free port at or above `port`. */
async function freePort(port) {
  const free = await new Promise((resolve) => {
    const probe = createServer();
    probe.once('error', () => resolve(false)).listen(port, () => probe.close(() => resolve(true)));
  });
  return free ? port : freePort(port + 1);
}

const backendPort = await freePort(8787);
const appPort = await freePort(8081);
const backend = `http://127.0.0.1:${backendPort}`;
const app = `http://localhost:${appPort}`;

const children = [];
process.on('exit', () => children.forEach((child) => child.kill()));
for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => process.exit(0));

function start(script, args, env, output) {
  const child = spawn(process.execPath, [script, ...args], {
    env: { ...process.env, ...env },
    stdio: ['ignore', output, 'inherit'],
  });
  children.push(child);
  return child.on('exit', (code) => process.exit(code ?? 0));
}

console.log('Building the app. The first time takes a few minutes; its address appears when it is ready.');
const metro = start(
  'node_modules/expo/bin/cli',
  ['start', '--port', String(appPort)],
  {
    // Over .env.local, which is for releases.
    BRAND: process.env.BRAND ?? 'sample',
    API_URL: process.env.API_URL ?? backend,
    GATEWAY_URL: process.env.GATEWAY_URL ?? `${backend}/gateway`,
    LOGS_URL: process.env.LOGS_URL ?? `${backend}/logs`,
    WEB_URL: process.env.WEB_URL ?? 'https://community.example',
    LINK_HOST: process.env.LINK_HOST ?? 'community.example',
    INVITE_LINK: process.env.INVITE_LINK ?? 'https://community.example/join',
    OFFERING_HOST: process.env.OFFERING_HOST ?? 'offers.example',
    PAYMENT_HOST: process.env.PAYMENT_HOST ?? `${backend}/checkout`,
    COMMUNITY_PAGES_URL: process.env.COMMUNITY_PAGES_URL ?? `${backend}/site`,
    EVENT_HOST: process.env.EVENT_HOST ?? backend,
    COACHING_LOGIN_SEGMENT: process.env.COACHING_LOGIN_SEGMENT ?? 'auto-login',
    MONEY_PAGE_URL: process.env.MONEY_PAGE_URL ?? `${backend}/pages/address`,
    PLACES_URL: process.env.PLACES_URL ?? `${backend}/places`,
    PLACES_KEY: process.env.PLACES_KEY ?? 'sample',
    // The webhook URL is a secret, and anybody can read a browser's script.
    PLAYBACK_ALERT_URL: '',
    LOCAL_CHAT: process.env.LOCAL_CHAT ?? 'true',
    // Otherwise each screen is built when it is first opened, behind a spinner.
    EXPO_NO_METRO_LAZY: '1',
    EXPO_OFFLINE: '1',
    EXPO_NO_TELEMETRY: '1',
  },
  'pipe',
);

/** Expo's routine lines: they name the address too early, and push the sample members out of sight. */
const ROUTINE = [
  /^(Starting |Networking has been|Skipping dependency|React Compiler|Waiting on |Logs for your|Web Bundled |$)/,
  // React logs these on every page load.
  /Download the React DevTools|Running application "main"|"rootTag"|^Development-level warn|^Performance optimiz/,
  // These advise against the offline mode that is set above, and to add a native module to a browser.
  /Failed to download the latest version of React Native DevTools|`useNativeDriver` is not supported/,
];
createInterface({ input: metro.stdout }).on('line', (line) => {
  const plain = stripVTControlCharacters(line).trim();
  if (!ROUTINE.some((pattern) => pattern.test(plain))) console.log(line);
});

/** Uses `node:http` because `fetch` gives up after five minutes, and a slow machine may need longer. */
const download = (url) =>
  new Promise((resolve, reject) => get(url, (response) => resolve(text(response))).on('error', reject));

let page;
while (!(page = await download(app).catch(() => ''))) await wait(200);
// Requesting the page's script makes Metro build it. Metro prints build errors itself.
const [, bundle] = /<script src="([^"]+)"/.exec(page) ?? [];
if (bundle) await download(new URL(bundle.replaceAll('&amp;', '&'), app));

start(
  'node_modules/tsx/dist/cli.mjs',
  ['watch', '--clear-screen=false', 'sample-backend/main.ts'],
  { PORT: String(backendPort), APP_URL: app },
  'inherit',
);
