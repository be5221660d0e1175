import { CodeGenerator, type ConfigPlugin, withMainActivity } from 'expo/config-plugins';

const { mergeContents } = CodeGenerator;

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

/**
 * Lets only the app's own notifications count as pressed: they have no URL, and whatever has one keeps nothing else. Links
 * and pushes open once.
 */
const withPrivatePresses: ConfigPlugin = (config) =>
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

export default withPrivatePresses;
