// An update runs only on builds with the same fingerprint. `extra` ships with the update, so it doesn't count.
module.exports = { sourceSkips: ['ExpoConfigExtraSection', 'PackageJsonAndroidAndIosScriptsIfNotContainRun'] };
