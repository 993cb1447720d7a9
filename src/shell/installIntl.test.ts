/**
 * Compares the small plural rules with the engine's own, which are kept here as the reference and
 * put back at the end.
 */
const { PluralRules } = Intl;
afterAll(() => Object.assign(Intl, { PluralRules }));

it.each(['cardinal', 'ordinal'] as const)('tells the %s numbers of English apart as whole engines do', (type) => {
  // The replacement is installed only where the rules are missing. Each run loads the module
  // afresh, as a cached one wouldn't install again.
  Reflect.deleteProperty(Intl, 'PluralRules');
  // The full name is needed, as otherwise Jest takes the browser's file.
  jest.isolateModules(() => jest.requireActual('./installIntl.ts'));
  const own = new Intl.PluralRules('en', { type });
  expect(own).not.toBeInstanceOf(PluralRules);
  const whole = new PluralRules('en', { type });
  // The range covers a negative number and the teens after a hundred: 111 is `other`, while 121 is
  // `one` as an ordinal.
  for (let count = -1; count < 125; count += 1)
    expect([count, own.select(count)]).toEqual([count, whole.select(count)]);
});
