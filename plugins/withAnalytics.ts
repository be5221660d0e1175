import { CodeGenerator, type ConfigPlugin, withMainApplication, withProjectBuildGradle } from 'expo/config-plugins';

const { mergeContents } = CodeGenerator;

const SDK = 'com.webengage:android-sdk:4.20.0';

/**
 * The package's build file takes the newest SDK and uses a repository that Gradle 9 removed
 * (react-native-webengage 1.6.2).
 */
const withGradleFixes: ConfigPlugin = (config) =>
  withProjectBuildGradle(config, ({ modResults, ...rest }) => {
    const { contents } = mergeContents({
      tag: 'analytics',
      src: modResults.contents,
      newSrc: `ext.jcenter = { }
allprojects { configurations.configureEach { resolutionStrategy.force '${SDK}' } }`,
      anchor: /^allprojects \{$/m,
      offset: 0,
      comment: '//',
    });
    return { ...rest, modResults: { ...modResults, contents } };
  });

/** Initializes the service at app launch, before any JavaScript runs. */
const withService: ConfigPlugin<string> = (config, licenceCode) =>
  withMainApplication(config, ({ modResults, ...rest }) => {
    const { contents } = mergeContents({
      tag: 'analytics',
      src: modResults.contents,
      newSrc: `    registerActivityLifecycleCallbacks(
      com.webengage.sdk.android.WebEngageActivityLifeCycleCallbacks(
        this,
        com.webengage.sdk.android.WebEngageConfig.Builder().setWebEngageKey(${JSON.stringify(licenceCode)}).build()
      )
    )`,
      anchor: /super\.onCreate\(\)/,
      offset: 1,
      comment: '//',
    });
    return { ...rest, modResults: { ...modResults, contents } };
  });

/** Sets up marketing analytics on Android. */
const withAnalytics: ConfigPlugin<{ licenceCode: string }> = (config, { licenceCode }) =>
  withGradleFixes(withService(config, licenceCode));

export default withAnalytics;
