/**
 * Node has these, but the phone's engine lacks them. This runs in the global scope of the app, for the tests on its source
 * as well as for those on its bundles.
 */
for (const [owner, names] of [
  [Intl, 'PluralRules Locale ListFormat RelativeTimeFormat DisplayNames Segmenter DurationFormat supportedValuesOf'],
  [Array, 'fromAsync'],
  [Array.prototype, 'toSorted'],
  [Object, 'groupBy'],
  [Map, 'groupBy'],
  [Promise, 'withResolvers try'],
  [RegExp, 'escape'],
  [Set.prototype, 'union intersection difference symmetricDifference isSubsetOf isSupersetOf isDisjointFrom'],
  [Iterator.prototype, 'map filter take drop flatMap reduce toArray forEach some every find'],
]) {
  for (const name of names.split(' ')) delete owner[name];
}
