/*
 * Feeds hand-typed badges and calorie overrides to their readers, and expects bad entries to drop
 * out without an error.
 */
import { getCaloriesOverrides } from './caloriesOverrides';
import { getCategoriesBadges } from './listedCategories';

it('reads the badges that are written well', () => {
  const lines = ['12-New', '7-Back in stock', '12-Newer', '8-Try-it', '9-Wow!', 'x1-New', '10-', 11, null];
  // '12-New' and '12-Newer' both match, and the later one wins. '8-Try-it' fails because the text
  // allows no hyphen.
  expect(getCategoriesBadges(lines)).toEqual({ 12: 'Newer', 7: 'Back in stock' });
  expect([undefined, '12-New', {}].map(getCategoriesBadges)).toEqual([{}, {}, {}]);
});

it('reads what is right of the calorie overrides', () => {
  const entries = {
    soup: { caloriesOverride: 0, caloriesOverrideText: 'Without bread' },
    chop: { caloriesOverride: '300', caloriesOverrideText: 'Half a bowl' },
    cookie: { caloriesOverride: '300' },
    lemonade: { caloriesOverride: Number.NaN },
    tea: null,
    water: 5,
  };
  // Each field is judged alone: chop loses its textual number but keeps its text.
  expect(getCaloriesOverrides(entries)).toEqual({
    soup: { caloriesOverride: 0, caloriesOverrideText: 'Without bread' },
    chop: { caloriesOverrideText: 'Half a bowl' },
  });
  expect([undefined, null, 'soup'].map(getCaloriesOverrides)).toEqual([{}, {}, {}]);
});
