import { CodeGenerator, type ConfigPlugin, withGradleProperties, withProjectBuildGradle } from 'expo/config-plugins';

const PROPERTIES = {
  // The template's 512 MB of metaspace are too few for a release build (expo 58.1.5).
  'org.gradle.jvmargs': '-Xmx4096m -XX:MaxMetaspaceSize=1024m',
  // Android's Gradle plugin 9 refuses libraries of one name. The payment SDK has two (react-native-razorpay 3.0.0,
  // razorpay-flutter #493).
  'android.uniquePackageNames': 'false',
  // It also refuses a missing file of keep rules (react-native-blob-util 0.25.1).
  'android.proguard.failOnMissingFiles': 'false',
};

// The payment SDK takes whichever core is the newest on the day of the build, and some crash (react-native-razorpay 3.0.0,
// razorpay-flutter #470). The PDF viewer's own choice finds no links (react-native-pdf 7.0.5, #983). Some packages are
// compiled against an older Android than their dependencies may ask for (react-native-notify-kit 10.7.1,
// react-native-webengage 1.6.2).
const LINES = `allprojects {
  configurations.configureEach {
    resolutionStrategy.force 'com.razorpay:standard-core:1.7.20', 'io.legere:pdfiumandroid:1.0.35'
  }
}
subprojects { library ->
  library.afterEvaluate {
    if (library.plugins.hasPlugin('com.android.library')) {
      library.android.compileSdkVersion library.rootProject.ext.compileSdkVersion
    }
  }
}`;

/** Lets the packages build with the template's Gradle. */
const withGradleFixes: ConfigPlugin = (config) =>
  withProjectBuildGradle(
    withGradleProperties(config, (android) => {
      const others = android.modResults.filter((line) => line.type !== 'property' || !(line.key in PROPERTIES));
      const own = Object.entries(PROPERTIES).map(([key, value]) => ({ type: 'property' as const, key, value }));
      android.modResults = [...others, ...own];
      return android;
    }),
    (android) => {
      android.modResults.contents = CodeGenerator.mergeContents({
        tag: 'gradle-fixes',
        src: android.modResults.contents,
        newSrc: LINES,
        anchor: /^allprojects \{$/m,
        offset: 0,
        comment: '//',
      }).contents;
      return android;
    },
  );

export default withGradleFixes;
