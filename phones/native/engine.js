// Removes what Node has and Hermes lacks, so that libraries that need it fail here too.
const iterator = Object.getPrototypeOf(Object.getPrototypeOf([].values()));

for (const [owner, names] of [
  [Array.prototype, ['toSorted']],
  [Array, ['fromAsync']],
  [Object, ['groupBy']],
  [Map, ['groupBy']],
  [iterator, Object.getOwnPropertyNames(iterator)],
  [globalThis, ['crypto', 'Iterator']],
  [Intl, ['PluralRules', 'RelativeTimeFormat', 'ListFormat', 'DisplayNames', 'Segmenter', 'Locale', 'DurationFormat']],
]) {
  for (const name of names) delete owner[name];
}
