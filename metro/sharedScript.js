/**
 * Expo puts whatever two lazy screens share into one script, and has the page load that before the app starts.
 * This leaves the script's address in the page instead; `importLater.js` loads it with the first lazy import.
 */
module.exports = function withSharedScriptLater(serializer) {
  async function serialize(...args) {
    const bundle = await serializer(...args);
    const shared = bundle.artifacts?.find(({ type, filename }) => type === 'js' && filename.includes('/__common-'));
    if (!shared) return bundle;
    shared.metadata.isAsync = true;
    bundle.artifacts.push({
      // Of this type the source goes into the page's head as it stands.
      type: 'css-external',
      filename: 'shared-script',
      originFilename: 'shared-script',
      metadata: {},
      source: `<meta name="shared-script" content="/${shared.filename}">`,
    });
    return bundle;
  }
  return Object.assign(serialize, serializer);
};
