// Generates and checks the native projects of two brands: the sample, and one with every optional service.
import assert from 'node:assert/strict';
import { execFileSync } from 'node:child_process';
import { cpSync, mkdtempSync, readFileSync, rmSync, symlinkSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';

const SOURCES = ['package.json', 'app.config.ts', 'react-native.config.js', 'tsconfig.json', 'brands', 'plugins'];
const OPTIONAL = ['@react-native-firebase/app', '@react-native-firebase/messaging', 'react-native-webengage'];
const MANIFEST = 'android/app/src/main/AndroidManifest.xml';
const IOS_APP = 'ios/DravenholtAnalytics';

/** Runs `check` in a temporary copy of the project. */
function inCopy(check) {
  const root = mkdtempSync(join(tmpdir(), 'prebuild-'));
  const run = (bin, args, folder = '') =>
    execFileSync(process.execPath, [resolve('node_modules/expo/bin', bin), ...args], {
      cwd: join(root, folder),
      // Settings come from the copy's .env.local alone.
      env: { ...process.env, BRAND: undefined, UPDATES_URL: undefined, CRASH_REPORTS_URL: undefined },
      encoding: 'utf8',
      stdio: 'pipe',
    });
  const read = (file) => readFileSync(join(root, file), 'utf8');
  try {
    for (const file of SOURCES) cpSync(file, join(root, file), { recursive: true });
    symlinkSync(resolve('node_modules'), join(root, 'node_modules'), 'junction');
    check({
      root,
      read,
      write: (file, text) => writeFileSync(join(root, file), text),
      has: (file, pattern) => assert.ok(pattern.test(read(file)), `${file} lacks ${pattern}`),
      lacks: (file, pattern) => assert.ok(!pattern.test(read(file)), `${file} has ${pattern}`),
      prebuild: () => run('cli', ['prebuild', '--no-install']),
      /** The optional packages that autolinking resolves when Gradle or CocoaPods runs it. */
      linked(platform) {
        const output = run('autolinking', ['react-native-config', '--json', '--platform', platform], platform);
        const { dependencies } = JSON.parse(output);
        return OPTIONAL.filter((name) => name in dependencies);
      },
    });
  } finally {
    rmSync(root, { recursive: true, force: true });
  }
}

inCopy(({ has, lacks, prebuild, linked }) => {
  prebuild();
  assert.deepEqual([...linked('android'), ...linked('ios')], []);
  lacks('ios/Podfile.properties.json', /useFrameworks/);
  lacks(`${IOS_APP}/AppDelegate.swift`, /Firebase/);
  lacks(`${IOS_APP}/Info.plist`, /FaceID/);
  has(`${IOS_APP}/Info.plist`, /AppStoreCountry/);
  lacks('android/build.gradle', /webengage|google-services/);
  lacks('android/app/build.gradle', /sentry/);
  has(MANIFEST, /SYSTEM_ALERT_WINDOW" tools:node="remove"/);
  has(MANIFEST, /SCHEDULE_EXACT_ALARM" tools:node="remove"/);
});

inCopy(({ root, read, write, has, prebuild, linked }) => {
  cpSync('brands/sample', join(root, 'brands/full'), { recursive: true });
  const brand = JSON.parse(read('brands/full/brand.json'));
  write('brands/full/brand.json', JSON.stringify({ ...brand, native: { WEGLicenseCode: 'licence' } }));
  write('brands/full/google-services.json', '{}');
  write('brands/full/GoogleService-Info.plist', '<plist version="1.0"><dict/></plist>');
  write('.env.local', 'BRAND=full\nUPDATES_URL=https://updates.example\nCRASH_REPORTS_URL=https://crashes.example');

  assert.throws(prebuild, /UPDATES_URL is set, but the signing certificate \S+ is missing/);
  write('brands/full/updates-certificate.pem', 'the-certificate');
  prebuild();

  assert.deepEqual(linked('ios'), ['@react-native-firebase/app', '@react-native-firebase/messaging']);
  assert.deepEqual(linked('android'), ['react-native-webengage']);
  has('ios/Podfile.properties.json', /"ios.useFrameworks": "dynamic"/);
  has(`${IOS_APP}/AppDelegate.swift`, /FirebaseApp\.configure\(\)/);
  has(`${IOS_APP}/Info.plist`, /FirebaseAppDelegateProxyEnabled<\/key>\s*<false/);
  has('android/build.gradle', /force 'com\.webengage:android-sdk:[\d.]+'/);
  has('android/app/build.gradle', /sentry\.gradle/);
  for (const file of [MANIFEST, `${IOS_APP}/Supporting/Expo.plist`]) {
    has(file, /the-certificate/);
    has(file, /ERROR_RECOVERY_ONLY/);
  }
  has(`${IOS_APP}/Supporting/Expo.plist`, /file:fingerprint/);
});
