import {
  AndroidConfig,
  CodeGenerator,
  type ConfigPlugin,
  withAndroidManifest,
  withMainActivity,
} from 'expo/config-plugins';

const { mergeContents } = CodeGenerator;

const ACTIVITY = 'app.notifee.core.NotificationReceiverActivity';

/** Closes the activity that reports a press to other apps; its package opens it to all. */
const withPrivateReceiver: ConfigPlugin = (config) =>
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

const METHODS = `  // Browsers let an "intent:" link add extras, and expo-notifications takes some for a pressed notification.
  private fun dropExtrasOfLink(intent: android.content.Intent) {
    if (intent.data != null) intent.replaceExtras(Bundle())
  }

  // After it has ended the app, Android starts it anew with the same intent, whose link or push was opened long ago.
  // expo-notifications would keep that push, and drop the next one.
  private fun dropOpenedLink(savedInstanceState: Bundle?) {
    val isFromRecents = (intent.flags and android.content.Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY) != 0
    if (savedInstanceState != null || isFromRecents) intent.setData(null).replaceExtras(Bundle())
  }

  override fun onNewIntent(intent: android.content.Intent) {
    dropExtrasOfLink(intent)
    // Until the app is loaded, Expo drops what is pressed (expo 58.1.5, #49254). Its listeners keep it for the script.
    if (reactDelegate == null) {
      expo.modules.ExpoModulesPackage.packageList
        .flatMap { it.createReactActivityLifecycleListeners(this) }
        .forEach { it.onNewIntent(intent) }
    }
    super.onNewIntent(intent)
  }
`;

/** Links keep only their URL, and links and pushes open once. The notifications' own intents have no URL. */
const withPlainLinks: ConfigPlugin = (config) =>
  withMainActivity(config, (android) => {
    const merge = (src: string, tag: string, newSrc: string, anchor: RegExp, offset: number) =>
      mergeContents({ src, tag, newSrc, anchor, offset, comment: '//' }).contents;
    const { contents } = android.modResults;
    const withMethods = merge(contents, 'plain-links', METHODS, /^class MainActivity /m, 1);
    android.modResults.contents = merge(
      withMethods,
      'plain-links-launch',
      '    dropExtrasOfLink(intent)\n    dropOpenedLink(savedInstanceState)',
      /super\.onCreate\(/,
      0,
    );
    return android;
  });

/** Lets only the app's own notifications count as pressed. */
const withPrivatePresses: ConfigPlugin = (config) => withPlainLinks(withPrivateReceiver(config));

export default withPrivatePresses;
