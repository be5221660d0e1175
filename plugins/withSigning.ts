import { resolve } from 'node:path';

import { CodeGenerator, type ConfigPlugin, IOSConfig, withAppBuildGradle } from 'expo/config-plugins';

const quoted = (text = '') => `'${text.replace(/[\\']/g, '\\$&')}'`;

/** Without a keystore in the environment, release builds get the template's public debug key. */
const withAndroidKey: ConfigPlugin = (config) => {
  const keystore = process.env.ANDROID_KEYSTORE;
  const password = process.env.ANDROID_KEYSTORE_PASSWORD;
  if (!keystore) return config;
  return withAppBuildGradle(config, ({ modResults, ...rest }) => {
    const { contents } = CodeGenerator.mergeContents({
      tag: 'signing',
      src: modResults.contents,
      newSrc: `android {
    signingConfigs {
        release {
            storeFile file(${quoted(resolve(rest.modRequest.projectRoot, keystore))})
            storePassword ${quoted(password)}
            keyAlias ${quoted(process.env.ANDROID_KEY_ALIAS)}
            keyPassword ${quoted(process.env.ANDROID_KEY_PASSWORD || password)}
        }
    }
    buildTypes {
        release {
            signingConfig signingConfigs.release
        }
    }
}`,
      anchor: /^dependencies \{$/m,
      offset: 0,
      comment: '//',
    });
    return { ...rest, modResults: { ...modResults, contents } };
  });
};

/**
 * Signs release builds as the environment says. It takes no options: they would count into the native fingerprint, and
 * updates would reach only builds with the same key.
 */
const withSigning: ConfigPlugin = (config) =>
  IOSConfig.DevelopmentTeam.withDevelopmentTeam(withAndroidKey(config), { appleTeamId: process.env.APPLE_TEAM_ID });

export default withSigning;
