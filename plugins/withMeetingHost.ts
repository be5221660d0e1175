import { readFileSync } from 'node:fs';
import { dirname, join } from 'node:path';

import { AndroidConfig, type ConfigPlugin, withStringsXml } from 'expo/config-plugins';

const { Resources, Strings } = AndroidConfig;

const WEB_VIEW = join(dirname(require.resolve('react-native-webview/package.json')), 'android/src/main/java');
const READER = join(WEB_VIEW, 'com/reactnativecommunity/webview/RNCWebChromeClient.java');

/** Names the host whose pages may use Android's camera and microphone. The patched react-native-webview reads it. */
const withMeetingHost: ConfigPlugin<{ host: string }> = (config, { host }) =>
  withStringsXml(config, (android) => {
    if (!readFileSync(READER, 'utf8').includes('meeting_host')) {
      throw new Error(
        'react-native-webview lacks its patch, which "npm install" applies: run "node scripts/patch.mjs".',
      );
    }
    const item = Resources.buildResourceItem({ name: 'meeting_host', value: host, translatable: false });
    Strings.setStringItem([item], android.modResults);
    return android;
  });

export default withMeetingHost;
