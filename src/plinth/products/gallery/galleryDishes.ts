/*
 * Keeps the gallery's dishes as short rows and turns them once, at load, into the objects that the
 * cards read. `getGalleryDish` then searches that finished list by name.
 */
import { slugify } from '@/common/text/text';

import { pictureOf } from '../../images/ImageSource';

export type GalleryDish = {
  name: string;
  picture: string;
  /**
   * Text ready for display, with its currency sign, so not for arithmetic.
   */
  price: string;
  calories: number;
  description: string;
  label?: string;
};

/**
 * Read by position. A row with its own slug but no label must put `undefined` in the label's
 * place.
 */
type Row = readonly [name: string, price: string, calories: number, description: string, label?: string, slug?: string];

const rows: readonly Row[] = [
  ['Copper Kettle', '$15.45', 690, 'Grilled chicken, sweet potato and apple on wild rice and kale.', 'Popular'],
  ['Berry Patch', '$14.45', 480, 'Strawberries, creamy goat cheese and toasted almonds on baby spinach.'],
  [
    'Night Market',
    '$16.45',
    720,
    'Garlic shrimp, soba and snap peas with peanuts and lime. Best eaten quickly.',
    'New',
  ],
  ['Orchard Frost', '$15.95', 560, 'Apple, blue cheese and maple walnuts over kale and arugula.', 'Seasonal'],
  [
    'Glazed & Green',
    '$13.95',
    640,
    'Crisp glazed tofu with broccoli, edamame and avocado over jasmine rice.',
    undefined,
    'glazed-and-green',
  ],
  [
    'Hearthside Steak with Charred Sprouts and Beets',
    '$17.95',
    710,
    'Peppered steak, sliced pink, beside blistered sprouts and sweet roasted beets.',
    'New',
    'hearthside-steak-plate',
  ],
  ['Sunday Chicken', '$15.45', 650, 'Grilled chicken, sweet potato and charred broccoli.', 'Popular'],
  ['Blistered Broccoli', '$5.95', 210, 'Charred tips, toasted almonds and a squeeze of lemon.'],
];

/**
 * The default for `slug` may use `name` because `name` is bound earlier in the same pattern.
 */
export const galleryDishes = rows.map(
  ([name, price, calories, description, label, slug = slugify(name)]): GalleryDish => ({
    name,
    picture: pictureOf(slug),
    price,
    calories,
    description,
    label,
  }),
);

/**
 * The start of a name is enough: "Hearthside" finds the long steak name. Case matters, and the
 * first match in row order wins.
 */
export function getGalleryDish(name: string): GalleryDish {
  const dish = galleryDishes.find((one) => one.name.startsWith(name));
  if (!dish) throw new Error(`No dish is called ${name}`);
  return dish;
}
