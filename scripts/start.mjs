// Starts the sample backend and the app.
import { spawn } from 'node:child_process';
import { createServer } from 'node:net';
import { setTimeout as wait } from 'node:timers/promises';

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

const start = (script, args, env, stdio) =>
  spawn(process.execPath, [script, ...args], { env: { ...process.env, ...env }, stdio }).on('exit', (code) =>
    process.exit(code ?? 0),
  );

start(
  'node_modules/expo/bin/cli',
  ['start', '--port', String(appPort)],
  {
    API_URL: process.env.API_URL ?? backend,
    GATEWAY_URL: process.env.GATEWAY_URL ?? `${backend}/gateway`,
    LOGS_URL: process.env.LOGS_URL ?? `${backend}/logs`,
    OFFERING_HOST: process.env.OFFERING_HOST ?? 'offers.example',
    PAYMENT_HOST: process.env.PAYMENT_HOST ?? `${backend}/checkout`,
    PLACES_URL: process.env.PLACES_URL ?? `${backend}/places`,
    PLACES_KEY: process.env.PLACES_KEY ?? 'sample',
    LOCAL_CHAT: process.env.LOCAL_CHAT ?? 'true',
    EXPO_OFFLINE: '1',
    EXPO_NO_TELEMETRY: '1',
  },
  'inherit',
);

const isUp = () =>
  fetch(`http://localhost:${appPort}/status`).then(
    ({ ok }) => ok,
    () => false,
  );
while (!(await isUp())) await wait(200);

console.log(`\nThe app: http://localhost:${appPort}\n`);
start(
  'node_modules/tsx/dist/cli.mjs',
  ['watch', '--clear-screen=false', 'sample-backend/main.ts'],
  { PORT: String(backendPort) },
  ['ignore', 'inherit', 'inherit'],
);
