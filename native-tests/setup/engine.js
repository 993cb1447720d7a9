/** Node has these, but the phone's engine lacks them. */
const missing = [
  [Intl, 'PluralRules Locale ListFormat RelativeTimeFormat DisplayNames Segmenter DurationFormat supportedValuesOf'],
  [Array, 'fromAsync'],
  [Array.prototype, 'toSorted'],
  [Object, 'groupBy'],
  [Map, 'groupBy'],
  [Promise, 'withResolvers try'],
  [RegExp, 'escape'],
  [Set.prototype, 'union intersection difference symmetricDifference isSubsetOf isSupersetOf isDisjointFrom'],
  [Iterator.prototype, 'map filter take drop flatMap reduce toArray forEach some every find'],
];
for (const [owner, names] of missing) {
  for (const name of names.split(' ')) delete owner[name];
}

/** React Native 0.88's elements claim to be the browser's, with hardly any of their methods. Its mocks hide that. */
class HostElement {}
Object.defineProperty(HostElement, Symbol.hasInstance, { value: (element) => typeof element?.measure === 'function' });
for (const name of ['EventTarget', 'Element', 'HTMLElement']) globalThis[name] = HostElement;
