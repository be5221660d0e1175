// What `import()` becomes in the browser. See `sharedScript.js`.
const asyncRequire = require('expo/internal/async-require-module');

const shared = globalThis.document?.querySelector('meta[name="shared-script"]')?.content;

module.exports = shared
  ? Object.assign((...args) => globalThis.__loadBundleAsync(shared).then(() => asyncRequire(...args)), asyncRequire)
  : asyncRequire;
