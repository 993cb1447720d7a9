// The app and its packages use these functions, which the oldest browsers that the README names lack.

URL.canParse ??= (url, base) => {
  try {
    return Boolean(new URL(url, base));
  } catch {
    return false;
  }
};

if (!Array.prototype.toSpliced) {
  // Without a definition, `for (… in list)` would find it.
  Object.defineProperty(Array.prototype, 'toSpliced', {
    value(this: unknown[], ...change: [start: number, count: number, ...items: unknown[]]) {
      const copy = [...this];
      copy.splice(...change);
      return copy;
    },
  });
}
