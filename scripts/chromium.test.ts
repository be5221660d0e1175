/** @jest-environment node */
import { spawnSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';

import { afterEach, expect, jest, test } from '@jest/globals';

import { findChromium, installChromium } from './chromium.mjs';

// With both modules mocked, no program is started and no real file is looked up; each test
// supplies the behaviour.
jest.mock('node:child_process');
jest.mock('node:fs');

const onPath = join('/opt/bin', 'chromium');
const macChrome = '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome';
const macEdge = '/Applications/Microsoft Edge.app/Contents/MacOS/Microsoft Edge';
const chrome = 'C:\\Program Files\\Google\\Chrome\\Application\\chrome.exe';
const ownChrome = 'C:\\Users\\asha\\AppData\\Local\\Google\\Chrome\\Application\\chrome.exe';
const edge = 'C:\\Program Files (x86)\\Microsoft\\Edge\\Application\\msedge.exe';

/** Pretends to be another machine, with these files. */
function on(platform: NodeJS.Platform, files: string[], env = {}) {
  // `process.platform` can't be changed by plain assignment, so the property is redefined.
  Object.defineProperty(process, 'platform', { value: platform });
  process.env = {
    NODE_ENV: 'test',
    PATH: ['/usr/bin', '/opt/bin'].join(delimiter),
    PROGRAMFILES: 'C:\\Program Files',
    'PROGRAMFILES(X86)': 'C:\\Program Files (x86)',
    LOCALAPPDATA: 'C:\\Users\\asha\\AppData\\Local',
    ...env,
  };
  // The list is read on each call, so a file added to it later counts as existing from then on.
  jest.mocked(existsSync).mockImplementation((file) => files.includes(String(file)));
}

// Restores the spies on `console` and `process.exit`. The platform, the environment and `getuid`
// keep their last values, so each test has to set up its own machine first.
afterEach(() => void jest.restoreAllMocks());

test('finds the named browser, then one on the PATH, then Chrome, then Edge', () => {
  // The comma expression sets up the machine first and returns what is found on it.
  const found = (platform: NodeJS.Platform, ...files: string[]) => (on(platform, files), findChromium());
  // The files are listed in the reverse of the expected preference, so the result shows the order
  // of the search and not that of the list.
  expect(found('darwin', macEdge, macChrome, onPath)).toBe(onPath);
  expect(found('darwin', macEdge, macChrome)).toBe(macChrome);
  expect(found('darwin', macEdge)).toBe(macEdge);
  expect(found('win32', edge, ownChrome, chrome)).toBe(chrome);
  expect(found('win32', edge, ownChrome)).toBe(ownChrome);
  expect(found('win32', edge)).toBe(edge);
  // On Linux only the PATH is searched, so the known Mac and Windows locations don't count even if
  // they exist.
  expect(found('linux', macChrome, chrome)).toBeUndefined();
  // '/mine' isn't among the files: the named browser is returned without a check that it exists.
  on('darwin', [onPath, macChrome], { CHROMIUM: '/mine' });
  expect(findChromium()).toBe('/mine');
});

const [update, install] = ['apt-get update', 'apt-get install -y chromium'];
const download = 'playwright install --no-shell chromium';
const debian = '/etc/debian_version';
const advice = 'The browser tests need Chrome, Edge or Chromium: install one, or set CHROMIUM to its path.';

// The columns are the machine, its platform, its files, the user's id, the one command that
// succeeds, the commands expected in order and the errors expected. User 0 is root.
test.each<[string, NodeJS.Platform, string[], number, string, string[], string[]]>([
  ['a Mac with Chrome', 'darwin', [macChrome], 501, '', [], []],
  ['a Mac without a browser', 'darwin', [], 501, download, [download], []],
  ['a Mac that is offline', 'darwin', [], 501, '', [download], [advice]],
  ['Debian as root', 'linux', [debian], 0, install, [update, install], []],
  ['Debian as root, without its packages', 'linux', [debian], 0, download, [update, install, download], []],
  ['Debian as another user', 'linux', [debian], 1000, download, [download], []],
])('on %s', (_machine, platform, files, user, working, commands, errors) => {
  on(platform, files);
  const run: string[] = [];
  jest.mocked(spawnSync).mockImplementation(((program: string, args: string[]) => {
    // Cuts the path of Node and the folders before Playwright's script, which leaves 'playwright
    // install --no-shell chromium' on any machine.
    const command = [program, ...args].join(' ').replace(/^.*playwright\S*/, 'playwright');
    run.push(command);
    // A successful apt-get puts the browser on the PATH, so the second search finds it and no
    // download follows. Otherwise the download must be tried.
    if (command === install && working === install) files.push(onPath);
    return { status: command === working ? 0 : 1 };
  }) as never);
  process.getuid = () => user;
  jest.spyOn(console, 'log').mockImplementation(() => {});
  const report = jest.spyOn(console, 'error').mockImplementation(() => {});
  // The fake exit returns instead of ending the test run, so the checks below can still count it.
  const exit = jest.spyOn(process, 'exit').mockImplementation((() => {}) as never);

  installChromium();
  expect(run).toEqual(commands);
  expect(report.mock.calls.flat()).toEqual(errors);
  // An exit is expected exactly when the advice is printed: once for the offline Mac, otherwise
  // not at all.
  expect(exit).toHaveBeenCalledTimes(errors.length);
});
