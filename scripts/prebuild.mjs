// Generates and checks the native projects of two brands: the sample, and one with every optional service.
import assert from 'node:assert/strict';
import { execFileSync } from 'node:child_process';
import { cpSync, mkdtempSync, readFileSync, rmSync, symlinkSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';

import './patch.mjs';

const CONFIGURATION = ['package.json', 'app.config.ts', 'react-native.config.js', 'tsconfig.json'];
const SOURCES = [...CONFIGURATION, 'brands', 'plugins', 'modules'];
const OPTIONAL = ['@react-native-firebase/app', '@react-native-firebase/messaging', 'react-native-webengage'];
const MAIN_ACTIVITY = 'android/app/src/main/java/com/dez/tnbdkwqxe/MainActivity.kt';
const MAIN_APPLICATION = MAIN_ACTIVITY.replace('Activity', 'Application');
const MANIFEST = 'android/app/src/main/AndroidManifest.xml';
const IOS_APP = 'ios/DravenholtAnalytics';
const XCODE_PROJECT = `${IOS_APP}.xcodeproj/project.pbxproj`;

/** Unset, so that settings come from the copy's .env.local alone. */
const settings = readFileSync('.env.example', 'utf8').matchAll(/^(\w+)=/gm);
const noSettings = Object.fromEntries(Array.from(settings, ([, name]) => [name, undefined]));

/** Runs `check` in a temporary copy of the project. */
function inCopy(check) {
  const root = mkdtempSync(join(tmpdir(), 'prebuild-'));
  const run = (script, args, folder = '') =>
    execFileSync(process.execPath, [resolve('node_modules', script), ...args], {
      cwd: join(root, folder),
      env: { ...process.env, ...noSettings },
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
      prebuild: () => run('expo/bin/cli', ['prebuild', '--no-install']),
      runOnPhone: () => run('expo/bin/cli', ['run:android']),
      /** Gradle's step for script updates. */
      writeFingerprint: () =>
        run('expo-updates/utils/build/createUpdatesResources.js', ['android', root, root, 'only-fingerprint']),
      /** The optional packages that autolinking resolves when Gradle or CocoaPods runs it. */
      linked(platform) {
        const output = run('expo/bin/autolinking', ['react-native-config', '--json', '--platform', platform], platform);
        const { dependencies } = JSON.parse(output);
        return OPTIONAL.filter((name) => name in dependencies);
      },
    });
  } finally {
    rmSync(root, { recursive: true, force: true });
  }
}

/** What the systems and their stores demand of every brand. */
function checkApp({ read, has, lacks }) {
  has(
    `${IOS_APP}/Info.plist`,
    /<key>UIApplicationSceneManifest<\/key>[^]*<string>\$\(PRODUCT_MODULE_NAME\)\.SceneDelegate</,
  );
  has(`${IOS_APP}/SceneDelegate.swift`, /class SceneDelegate: ExpoAppSceneDelegate/);
  has(`${IOS_APP}/AppDelegate.swift`, /class AppDelegate: ExpoAppDelegate, ExpoReactNativeFactoryProvider/);
  lacks(`${IOS_APP}/AppDelegate.swift`, /startReactNative/);
  has(`${IOS_APP}/Info.plist`, /<key>NSContactsUsageDescription<\/key>\s*<string>[^<]* to its server/);
  has(`${IOS_APP}/Info.plist`, /<key>ITSAppUsesNonExemptEncryption<\/key>\s*<false/);
  has(`${IOS_APP}/${IOS_APP.slice(4)}.entitlements`, /<string>applinks:links\.example<\/string>/);
  has(
    MANIFEST,
    /<intent-filter android:autoVerify="true"[^]*<data android:scheme="https" android:host="links\.example"/,
  );
  const activities = read(MANIFEST).match(/<activity [^>]*>/g);
  const exported = activities.filter((activity) => !activity.includes('android:exported="false"'));
  assert.deepEqual(
    exported.map((activity) => /name="(.*?)"/.exec(activity)[1]),
    ['.MainActivity'],
  );
  has(MANIFEST, /NotificationReceiverActivity" [^>]*tools:replace="android:exported"/);
  has(MANIFEST, /webbrowser\.BrowserProxyActivity" [^>]*android:documentLaunchMode="always"/);
  has('node_modules/expo-web-browser/android/src/main/AndroidManifest.xml', /"\.BrowserProxyActivity"/);
  has(MAIN_ACTIVITY, /^    dropExtrasOfLink\(intent\)\n[^]*^    super\.onCreate\(/m);
  has(MAIN_ACTIVITY, /registerOnActivity\(this\)[^]*^    super\.onCreate\([^]*^    if .* splashScreen\.clearOnExit/m);
  has(MAIN_APPLICATION, /^    super\.onCreate\(\)\n[^]*^    adaptHttpClient\(\)$/m);
  has(MAIN_APPLICATION, /^      client\.pingInterval\(/m);
  has('android/gradle.properties', /^org\.gradle\.jvmargs=-Xmx4096m -XX:MaxMetaspaceSize=1024m$/m);
  lacks('android/gradle.properties', /MaxMetaspaceSize=512m/);
  has('android/gradle.properties', /^android\.enableMinifyInReleaseBuilds=false$/m);
  has('android/build.gradle', /afterEvaluate[^]*^allprojects \{\n[^]*^apply plugin/m);
}

inCopy((copy) => {
  const { write, has, lacks, prebuild, runOnPhone, linked } = copy;
  write('.env.local', 'LINK_HOST=links.example');
  for (const build of [prebuild, runOnPhone]) assert.throws(build, /set API_URL/);
  write('.env.local', 'LINK_HOST=links.example\nAPI_URL=https://api.example');
  prebuild();
  checkApp(copy);
  lacks('android/app/build.gradle', /signingConfigs\.release/);
  assert.deepEqual([...linked('android'), ...linked('ios')], []);
  lacks('ios/Podfile.properties.json', /useFrameworks/);
  lacks(`${IOS_APP}/AppDelegate.swift`, /Firebase/);
  lacks(`${IOS_APP}/Info.plist`, /FaceID/);
  has(`${IOS_APP}/Info.plist`, /AppStoreCountry/);
  lacks('android/build.gradle', /webengage|google-services/);
  lacks('android/app/build.gradle', /sentry/);
  has('android/app/src/main/res/values/strings.xml', /name="meeting_host"/);
  has(MANIFEST, /SYSTEM_ALERT_WINDOW" tools:node="remove"/);
  has(MANIFEST, /SCHEDULE_EXACT_ALARM" tools:node="remove"/);
});

inCopy((copy) => {
  const { root, read, write, has, prebuild, writeFingerprint, linked } = copy;
  cpSync('brands/sample', join(root, 'brands/full'), { recursive: true });
  const brand = JSON.parse(read('brands/full/brand.json'));
  write('brands/full/brand.json', JSON.stringify({ ...brand, native: { WEGLicenseCode: 'licence' } }));
  write('brands/full/google-services.json', '{}');
  write('brands/full/GoogleService-Info.plist', '<plist version="1.0"><dict/></plist>');
  write(
    '.env.local',
    `BRAND=full
API_URL=http://127.0.0.1:8787
LINK_HOST=links.example
UPDATES_URL=https://updates.example
CRASH_REPORTS_URL=https://crashes.example
ANDROID_KEYSTORE=../keys/upload.jks
ANDROID_KEYSTORE_PASSWORD="it's #1 \\$ecret"
ANDROID_KEY_ALIAS=upload
APPLE_TEAM_ID=ABCDE12345`,
  );

  assert.throws(prebuild, /UPDATES_URL is set, but the signing certificate \S+ is missing/);
  write('brands/full/updates-certificate.pem', 'the-certificate');
  prebuild();
  checkApp(copy);

  assert.deepEqual(linked('ios'), ['@react-native-firebase/app', '@react-native-firebase/messaging']);
  assert.deepEqual(linked('android'), ['react-native-webengage']);
  has('ios/Podfile.properties.json', /"ios.useFrameworks": "dynamic"/);
  has(`${IOS_APP}/AppDelegate.swift`, /FirebaseApp\.configure\(\)/);
  has(`${IOS_APP}/Info.plist`, /FirebaseAppDelegateProxyEnabled<\/key>\s*<false/);
  has('android/build.gradle', /force 'com\.webengage:android-sdk:[\d.]+'/);
  has('android/app/build.gradle', /sentry\.gradle/);
  has('android/app/build.gradle', /storeFile file\('\/.*\/keys\/upload\.jks'\)\s*storePassword 'it\\'s #1 \$ecret'/);
  has('android/app/build.gradle', /signingConfig signingConfigs\.release/);
  has(XCODE_PROJECT, /DEVELOPMENT_TEAM = "?ABCDE12345/);
  for (const file of [MANIFEST, `${IOS_APP}/Supporting/Expo.plist`]) {
    has(file, /the-certificate/);
    has(file, /ERROR_RECOVERY_ONLY/);
  }
  has(`${IOS_APP}/Supporting/Expo.plist`, /file:fingerprint/);
  writeFingerprint();
  has('fingerprint', /^[0-9a-f]{40}$/);
});

inCopy(({ root, read, write, prebuild }) => {
  write('.env.local', 'BRAND=new\nAPI_URL=https://api.example');
  assert.throws(prebuild, /brands\/new lacks app_name, .*versionCode \(digits in quotes\), icon\.png/);
  cpSync('brands/sample', join(root, 'brands/new'), { recursive: true });
  assert.throws(prebuild, /brands\/new\/brand\.json still has the sample's app_name, .*community_id/);
  const { defaults } = JSON.parse(read('brands/sample/brand.json'));
  write('brands/new/brand.json', JSON.stringify({ defaults: { ...defaults, versionCode: 18 } }));
  assert.throws(prebuild, /brands\/new lacks versionCode/);
});
