import { slugify } from './text';

it.each([
  ['Harvest Bowl', 'harvest-bowl'],
  ['  Jalapeño & Lime!  ', 'jalapeno-lime'],
  ['12 Main St., New York, NY 10001', '12-main-st-new-york-ny-10001'],
])('turns %j into %j', (text, slug) => {
  expect(slugify(text)).toBe(slug);
});
