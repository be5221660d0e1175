import { AndroidConfig, type ConfigPlugin, withAndroidManifest } from 'expo/config-plugins';

const ACTIVITY = 'app.notifee.core.NotificationReceiverActivity';

/** Lets only the app's own notifications start the activity that reports a press; its package opens it to all apps. */
const withPrivatePresses: ConfigPlugin = (config) =>
  withAndroidManifest(config, (android) => {
    const manifest = AndroidConfig.Manifest.ensureToolsAvailable(android.modResults);
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(manifest);
    const others = application.activity?.filter(({ $ }) => $['android:name'] !== ACTIVITY) ?? [];
    const rule = {
      'android:name': ACTIVITY,
      'android:exported': 'false',
      'tools:replace': 'android:exported',
    } as const;
    application.activity = [...others, { $: rule }];
    return android;
  });

export default withPrivatePresses;
