import { AndroidConfig, type ConfigPlugin, withAndroidManifest } from 'expo/config-plugins';

const CHANGES = [
  {
    // Reports a press on a notification. Its package opens it to other apps.
    'android:name': 'app.notifee.core.NotificationReceiverActivity',
    'android:exported': 'false',
    'tools:replace': 'android:exported',
  },
  {
    // Opens the browser. Its package has one task for all pages, and Android would only bring that to the front, with the
    // checkout of another sale (expo-web-browser 58.1.0). So each page gets a new task. The recent apps list the latest,
    // until it's closed.
    'android:name': 'expo.modules.webbrowser.BrowserProxyActivity',
    'android:exported': 'false',
    'android:launchMode': 'standard',
    'android:documentLaunchMode': 'always',
    'android:maxRecents': '1',
    'android:autoRemoveFromRecents': 'true',
    'tools:replace': 'android:launchMode',
  },
] as const;

/** Changes activities that packages declare. What isn't named here stays as they have it. */
const withActivities: ConfigPlugin = (config) =>
  withAndroidManifest(config, (android) => {
    const manifest = AndroidConfig.Manifest.ensureToolsAvailable(android.modResults);
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(manifest);
    const isOther = (name: string) => CHANGES.every((activity) => activity['android:name'] !== name);
    const others = application.activity?.filter(({ $ }) => isOther($['android:name'])) ?? [];
    application.activity = [...others, ...CHANGES.map((activity) => ({ $: activity }))];
    return android;
  });

export default withActivities;
