import { CodeGenerator, type ConfigPlugin, withMainApplication, withProjectBuildGradle } from 'expo/config-plugins';

const { mergeContents } = CodeGenerator;

/** The build file of react-native-webengage uses a repository that Gradle 9 removed, which affects every build. */
const withForgottenRepository: ConfigPlugin = (config) =>
  withProjectBuildGradle(config, ({ modResults, ...rest }) => {
    const { contents } = mergeContents({
      tag: 'analytics',
      src: modResults.contents,
      newSrc: 'ext.jcenter = { }',
      anchor: /^allprojects/m,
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

/** Sets up marketing analytics on Android for brands with a licence code. */
const withAnalytics: ConfigPlugin<{ licenceCode?: string | null }> = (config, { licenceCode }) =>
  withForgottenRepository(licenceCode && licenceCode !== 'not_exists' ? withService(config, licenceCode) : config);

export default withAnalytics;
