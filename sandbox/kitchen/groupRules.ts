export type GroupName = 'bases' | 'bread' | 'dressings' | 'premiums' | 'signature' | 'toppings';
export type DishKind = 'custom-bowl' | 'custom-plate' | 'plate' | 'salad' | 'warm-bowl';

/** What a guest may do with one group of a dish. Quantities in portions. */
export interface GroupRule {
  name: GroupName;
  /** The group's title, where the app has no text of its own for the name. */
  title?: string;
  min: number;
  max: number;
  /** How many added portions are free. */
  free: number;
  allowMultiple: boolean;
  helperText: string;
  /** Whether the app asks once more before a selection below this goes into the cart. */
  encourage?: 'above-min' | 'max';
  /** A portion is half a base: one base twice, or two halves. */
  isSplit?: boolean;
  /** The price of each added portion, which replaces the ingredients' own prices. */
  flatCost?: number;
  /** The newer groups sell it as an included part and paid extras. */
  hasExtras?: boolean;
}

const bases: GroupRule = {
  name: 'bases',
  min: 1,
  max: 2,
  free: 0,
  allowMultiple: false,
  helperText: 'Keep it to one, or mix two',
};
const splitBases: GroupRule = {
  ...bases,
  allowMultiple: true,
  helperText: 'One base, or half and half',
  isSplit: true,
};
const premiums: GroupRule = {
  name: 'premiums',
  min: 0,
  max: 4,
  free: 0,
  allowMultiple: true,
  helperText: 'Up to four portions',
  hasExtras: true,
};
const toppings: GroupRule = {
  name: 'toppings',
  min: 0,
  max: 10,
  free: 0,
  allowMultiple: true,
  helperText: 'Swap them, or pile them on',
  hasExtras: true,
};
const bread: GroupRule = {
  name: 'bread',
  min: 0,
  max: 2,
  free: 1,
  allowMultiple: true,
  helperText: 'First one is included',
};
const dressings: GroupRule = {
  name: 'dressings',
  min: 0,
  max: 3,
  free: 0,
  allowMultiple: true,
  helperText: 'Portions + details on next page',
};

const customToppings: GroupRule = {
  ...toppings,
  free: 4,
  flatCost: 125,
  helperText: 'First four are included',
  encourage: 'above-min',
};

export const signatureRule: GroupRule = {
  name: 'signature',
  title: 'Signature',
  min: 1,
  max: 1,
  free: 0,
  allowMultiple: false,
  helperText: 'It would be another dish without it',
};

/** Groups in the order in which they are shown. */
export const groupRules: Record<DishKind, readonly GroupRule[]> = {
  salad: [bases, premiums, toppings, bread, dressings],
  'warm-bowl': [splitBases, premiums, toppings, bread, dressings],
  plate: [
    { ...premiums, min: 1, max: 3, helperText: 'The heart of the plate' },
    { ...bases, min: 0, helperText: 'Something to go beside it' },
    { ...toppings, max: 8 },
    { ...bread, free: 0, helperText: 'For the last of the sauce' },
    dressings,
  ],
  'custom-bowl': [splitBases, { ...premiums, encourage: 'above-min' }, customToppings, bread, dressings],
  'custom-plate': [
    { ...premiums, max: 3, helperText: 'Choose a main, or two', encourage: 'above-min' },
    { ...bases, free: 1, helperText: 'Two are included', encourage: 'max' },
    { ...customToppings, max: 6, free: 2, flatCost: 175, helperText: 'First two are included' },
    bread,
    dressings,
  ],
};

/** How many changes a recipe allows; -1 for any number. Guests can change only a little of a plate. */
export const maxModifications: Record<DishKind, number> = {
  salad: -1,
  'warm-bowl': -1,
  plate: 4,
  'custom-bowl': -1,
  'custom-plate': -1,
};
