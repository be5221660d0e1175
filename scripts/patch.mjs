// Runs after each install: changes packages where they have no option for it.
import { readFileSync, renameSync, writeFileSync } from 'node:fs';

const FILE =
  'node_modules/react-native-webview/android/src/main/java/com/reactnativecommunity/webview/RNCWebChromeClient.java';

// Every embedded page would get the camera and microphone that the app has (react-native-webview 13.16.1, #2136).
// Only the meeting host's pages may.
const ADDITIONS = [
  {
    after: '            String androidPermission = null;\n',
    code: `            if (!requestedResource.equals(PermissionRequest.RESOURCE_PROTECTED_MEDIA_ID) && !isMeetingPage(request.getOrigin())) {
                continue;
            }
`,
  },
  {
    after: 'public class RNCWebChromeClient extends WebChromeClient implements LifecycleEventListener {\n',
    code: `    private boolean isMeetingPage(Uri page) {
        String app = mWebView.getContext().getPackageName();
        int id = mWebView.getResources().getIdentifier("meeting_host", "string", app);
        String host = id == 0 ? "" : mWebView.getResources().getString(id);
        return !host.isEmpty() && ("." + page.getHost()).endsWith("." + host);
    }

`,
  },
];

const source = readFileSync(FILE, 'utf8');
const patched = ADDITIONS.reduce((text, { after, code }) => {
  if (text.includes(code)) return text;
  if (!text.includes(after)) throw new Error(`${FILE} has changed. Adapt scripts/patch.mjs to it.`);
  return text.replace(after, () => after + code);
}, source);
if (patched !== source) {
  // Installers may link the same file into several projects, so replace it instead of writing into it.
  writeFileSync(`${FILE}.new`, patched);
  renameSync(`${FILE}.new`, FILE);
}
