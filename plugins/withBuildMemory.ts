import { type ConfigPlugin, withGradleProperties } from 'expo/config-plugins';

const KEY = 'org.gradle.jvmargs';

/** The template's 512 MB of metaspace are too few for a release build (expo 57.0.34). */
const withBuildMemory: ConfigPlugin = (config) =>
  withGradleProperties(config, (android) => {
    const others = android.modResults.filter((line) => line.type !== 'property' || line.key !== KEY);
    android.modResults = [...others, { type: 'property', key: KEY, value: '-Xmx4096m -XX:MaxMetaspaceSize=1024m' }];
    return android;
  });

export default withBuildMemory;
