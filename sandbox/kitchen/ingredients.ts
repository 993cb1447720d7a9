/*
 * Holds the ingredient records of the kitchen as compact rows and expands them into full objects
 * when the module loads. `recordsOf` makes one builder for each kind, and each builder passes its
 * label numbers through `nutritionFacts`, which works out the calories. The four lists of rows are
 * then joined into the exported `ingredients`. The builders and the shared flag objects have to be
 * defined before the lists, because the rows call them at once.
 */
import type { Allergen, IngredientRecord, Nutrition } from './types.ts';

/**
 * All four flags are optional, which is why `{}` can serve as the default below. In the ingredient
 * view, a missing `isGrain`, `isWarmBase` or `isMixable` reads as false.
 */
type Extras = Pick<IngredientRecord, 'isBread' | 'isGrain' | 'isWarmBase' | 'isMixable'>;

/**
 * The columns of a food label: fat, saturated fat (g), cholesterol, sodium (mg), carbs, fiber, sugars, protein (g).
 * Calories are calculated from them, so that a record can't contradict itself.
 */
type Facts = readonly [number, number, number, number, number, number, number, number];

/**
 * The columns are told apart by position alone. The tuple type catches a missing or surplus
 * number, but two swapped ones still compile and give wrong nutrition and often wrong calories.
 */
export function nutritionFacts([fat, saturated, cholesterol, sodium, carbs, fiber, sugars, protein]: Facts): Nutrition {
  // Fat counts 9 calories a gram, carbs and protein 4. Grilled chicken has 5 g of fat, 0.8 g of
  // carbs and 27 g of protein: 45 + 3.2 + 108 = 156.2, stored as 156. Fiber and sugars are already
  // part of the carbs and saturated fat part of the fat, so adding them would count them twice.
  // Trans fat has no column and is 0 for every row.
  return {
    calories: Math.round(fat * 9 + carbs * 4 + protein * 4),
    totalFatG: fat,
    saturatedFatG: saturated,
    transFatG: 0,
    cholesterolMg: cholesterol,
    sodiumMg: sodium,
    totalCarbsG: carbs,
    dietaryFiberG: fiber,
    sugarsG: sugars,
    proteinG: protein,
  };
}

/**
 * Fixes the kind once and returns a builder for it, so that a row can't name a kind that differs
 * from its list.
 */
function recordsOf(kind: IngredientRecord['kind']) {
  // The last two arguments may be left out, but only from the end: a row with flags and no
  // allergens has to pass an empty array first, as romaine does. The flags are spread into the new
  // record, so rows that share a flag object still get their own properties.
  return (
    slug: string,
    name: string,
    serving: readonly [number, string],
    facts: Facts,
    co2eKg: number,
    additionCost: number,
    allergens: readonly Allergen[] = [],
    extras: Extras = {},
  ): IngredientRecord => ({
    slug,
    name,
    kind,
    ...extras,
    serving: { measure: serving[0], unit: serving[1] },
    nutrition: nutritionFacts(facts),
    co2eKg,
    allergens,
    additionCost,
  });
}

/**
 * `dishKind` looks for this kind in the first ingredient of a modifiable recipe that is neither
 * custom nor a salad: with it the dish is a warm bowl, otherwise a plate.
 */
const base = recordsOf('BASE');
const premium = recordsOf('PREMIUM');
/**
 * Breads are built with this as well; their kind stays TOPPING, and only the `isBread` flag sets
 * them apart.
 */
const topping = recordsOf('TOPPING');
const dressing = recordsOf('DRESSING');

/**
 * Greens state both flags as false. The ingredient view would show the same without them, but here
 * each base says outright what it is.
 */
const leaf: Extras = { isGrain: false, isWarmBase: false };
/**
 * Being a grain and being warm are separate facts: soba and couscous are grains that are served
 * cold, so neither flag can be derived from the other.
 */
const coldGrain: Extras = { isGrain: true, isWarmBase: false };
const warmGrain: Extras = { isGrain: true, isWarmBase: true };
/**
 * Meant for whole pieces, such as a slice of sourdough. Croutons contain wheat too but don't carry
 * this flag, so it can't stand in for the allergen.
 */
const bread: Extras = { isBread: true };
const mixable: Extras = { isMixable: true };
/**
 * For the chili crisp and the hot sauce. The ingredient view shows false here just as it would for
 * a missing flag, so what counts is that these rows don't use `mixable`.
 */
const besideOnly: Extras = { isMixable: false };

/**
 * The label numbers and the CO2 figure belong to the whole serving in the same row, not to 100 g
 * or one ounce, so a new serving size needs new numbers too. Farro shows how a row is read: 4 oz
 * with 3 g of fat, 30 g of carbs and 5.8 g of protein make 27 + 120 + 23.2 = 170.2, so 170
 * calories, and an addition cost of 150.
 */
const bases = [
  base('romaine', 'Chopped Romaine', [3, 'oz'], [0.3, 0, 0, 7, 2.8, 1.8, 1, 1], 0.05, 100, [], leaf),
  base('baby-spinach', 'Baby Spinach', [2.5, 'oz'], [0.3, 0, 0, 56, 2.6, 1.6, 0.3, 2], 0.04, 100, [], leaf),
  base('spring-mix', 'Spring Mix', [2.5, 'oz'], [0.2, 0, 0, 20, 2.5, 1.3, 0.7, 1.1], 0.05, 100, [], leaf),
  base('shredded-kale', 'Shredded Kale', [2.5, 'oz'], [1, 0.1, 0, 38, 3.1, 2.9, 0.7, 2.1], 0.05, 100, [], leaf),
  base('arugula', 'Wild Arugula', [2, 'oz'], [0.4, 0, 0, 15, 2.1, 0.9, 1.2, 1.5], 0.04, 125, [], leaf),
  base('napa-cabbage', 'Napa Cabbage', [3, 'oz'], [0.1, 0, 0, 8, 2.7, 1, 1.2, 1], 0.04, 75, [], leaf),
  base('golden-quinoa', 'Warm Quinoa', [4, 'oz'], [2.6, 0.3, 0, 140, 24, 3.2, 1, 5], 0.12, 150, [], warmGrain),
  base('wild-rice', 'Warm Wild Rice', [4, 'oz'], [1.8, 0.2, 0, 150, 27, 2.2, 0.8, 4.6], 0.19, 150, [], warmGrain),
  base('jasmine-rice', 'Steamed Jasmine Rice', [4, 'oz'], [0.4, 0.1, 0, 95, 32, 0.5, 0, 3], 0.24, 100, [], warmGrain),
  base('farro', 'Herbed Farro', [4, 'oz'], [3, 0.4, 0, 160, 30, 4.5, 0.6, 5.8], 0.11, 150, ['WHEAT'], warmGrain),
  base(
    'soba-noodles',
    'Chilled Soba',
    [4, 'oz'],
    [1.2, 0.2, 0, 120, 25, 1.7, 0.4, 5.6],
    0.13,
    200,
    ['WHEAT'],
    coldGrain,
  ),
  base(
    'pearl-couscous',
    'Pearl Couscous',
    [4, 'oz'],
    [2.1, 0.3, 0, 130, 29, 1.8, 0.5, 4.8],
    0.1,
    150,
    ['WHEAT'],
    coldGrain,
  ),
];

/**
 * Serving units differ here: falafel is counted in pieces and the egg by itself, so a measure
 * means nothing without its unit. MEAT is listed among the allergens because the dietary marks are
 * derived from that list; without it, chicken and steak would lose their MEAT mark. Tofu has two
 * entries and so gets both SOY and GLUTEN. Avocado leaves the argument out and gets an empty list.
 */
const premiums = [
  premium('grilled-chicken', 'Grilled Chicken', [3.5, 'oz'], [5, 1.1, 85, 310, 0.8, 0, 0.2, 27], 0.62, 375, ['MEAT']),
  premium('paprika-chicken', 'Smoky Paprika Chicken', [3.5, 'oz'], [8.5, 2.2, 105, 390, 2, 0.5, 0.6, 24], 0.64, 395, [
    'MEAT',
  ]),
  premium('seared-salmon', 'Seared Salmon', [3.5, 'oz'], [13, 2.6, 62, 260, 0.4, 0, 0, 23], 0.86, 650, ['FISH']),
  premium('pepper-steak', 'Peppered Steak', [3.5, 'oz'], [11, 4.1, 78, 340, 0.7, 0.2, 0, 26], 4.9, 650, ['MEAT']),
  premium('garlic-shrimp', 'Garlic Shrimp', [3, 'oz'], [4, 0.6, 150, 420, 1.2, 0.1, 0.1, 18], 0.98, 550, [
    'CRUSTACEAN_SHELLFISH',
  ]),
  premium('crisp-tofu', 'Crisp Glazed Tofu', [3.5, 'oz'], [9, 1.4, 0, 330, 6, 1.5, 2.6, 13], 0.22, 325, [
    'SOYBEANS',
    'WHEAT',
  ]),
  premium('herb-falafel', 'Herb Falafel', [3, 'pieces'], [10, 1.2, 0, 380, 21, 5, 2, 8], 0.16, 325, ['SESAME']),
  premium('soft-egg', 'Soft Egg', [1, 'egg'], [5, 1.6, 186, 70, 0.5, 0, 0.3, 6.3], 0.21, 195, ['EGGS']),
  premium('avocado', 'Avocado', [2.5, 'oz'], [10.5, 1.5, 0, 5, 6, 4.7, 0.5, 1.4], 0.14, 275),
  premium('goat-cheese', 'Goat Cheese', [1, 'oz'], [6, 4.1, 13, 130, 0.3, 0, 0.3, 5.2], 0.29, 195, ['MILK']),
  premium('shaved-parmesan', 'Shaved Parmesan', [0.75, 'oz'], [5.5, 3.5, 15, 330, 0.8, 0, 0.2, 7.6], 0.27, 175, [
    'MILK',
  ]),
  premium('feta', 'Sheep Feta', [1, 'oz'], [6, 4.2, 25, 320, 1.1, 0, 1.1, 4], 0.3, 175, ['MILK']),
  premium('mozzarella', 'Mozzarella Pearls', [1.5, 'oz'], [8, 5, 30, 90, 1, 0, 0.4, 8], 0.36, 225, ['MILK']),
  premium('halloumi', 'Griddled Halloumi', [2, 'oz'], [14, 9, 42, 620, 1.2, 0, 0.6, 12], 0.55, 350, ['MILK']),
  premium('blue-cheese', 'Blue Cheese', [1, 'oz'], [8, 5.3, 21, 320, 0.7, 0, 0.1, 6], 0.3, 195, ['MILK']),
  premium('hummus', 'Whipped Hummus', [2, 'oz'], [7.5, 1, 0, 230, 9, 3, 0.4, 4], 0.1, 225, ['SESAME']),
];

/**
 * Calories are rounded for each ingredient before a dish adds them up, which shows most in tiny
 * servings. Basil comes to 0.8 and is stored as 1, mint to 1.6 and is stored as 2, so together
 * they add 3 to a dish, although the unrounded sum is 2.4. Seeds, nuts and crisp toppings need
 * their allergens spelled out row by row, since nothing derives them from the name.
 */
const toppings = [
  topping('cucumber', 'Cucumber', [1.5, 'oz'], [0.1, 0, 0, 1, 1.5, 0.2, 0.7, 0.3], 0.02, 75),
  topping('cherry-tomatoes', 'Cherry Tomatoes', [1.5, 'oz'], [0.1, 0, 0, 2, 1.7, 0.5, 1.1, 0.4], 0.06, 100),
  topping('radish', 'Radish', [1, 'oz'], [0, 0, 0, 11, 1, 0.5, 0.5, 0.2], 0.01, 75),
  topping('carrot-ribbons', 'Carrot Ribbons', [1, 'oz'], [0.1, 0, 0, 20, 2.7, 0.8, 1.3, 0.3], 0.01, 75),
  topping('pickled-onion', 'Pickled Red Onion', [0.75, 'oz'], [0, 0, 0, 95, 2.2, 0.3, 1.4, 0.2], 0.01, 75),
  topping('red-cabbage', 'Red Cabbage', [1, 'oz'], [0, 0, 0, 8, 2.1, 0.6, 1.1, 0.4], 0.01, 75),
  topping('sweet-potato', 'Roasted Sweet Potato', [2.5, 'oz'], [2, 0.3, 0, 120, 15, 2.3, 4.6, 1.4], 0.04, 150),
  topping('roasted-beets', 'Roasted Beets', [2, 'oz'], [0.6, 0.1, 0, 90, 5.6, 1.3, 4.5, 1], 0.02, 125),
  topping('crisp-chickpeas', 'Crisp Chickpeas', [1.5, 'oz'], [2.8, 0.3, 0, 160, 11.5, 3.3, 2, 3.8], 0.05, 125),
  topping('black-beans', 'Black Beans', [2, 'oz'], [0.3, 0.1, 0, 110, 13.4, 4.9, 0.2, 5], 0.05, 100),
  topping('charred-corn', 'Charred Corn', [1.5, 'oz'], [1.1, 0.2, 0, 75, 8.5, 1, 2.6, 1.4], 0.03, 100),
  topping('edamame', 'Edamame', [1.5, 'oz'], [2.2, 0.3, 0, 60, 3.8, 2.2, 0.9, 5], 0.04, 125, ['SOYBEANS']),
  topping('roasted-broccoli', 'Roasted Broccoli', [2, 'oz'], [2.4, 0.3, 0, 130, 4.2, 1.7, 1, 1.7], 0.04, 150),
  topping('roasted-cauliflower', 'Turmeric Cauliflower', [2, 'oz'], [2.5, 0.3, 0, 140, 3.4, 1.4, 1.2, 1.2], 0.04, 150),
  topping('roasted-mushrooms', 'Roasted Mushrooms', [1.5, 'oz'], [2, 0.3, 0, 110, 2.2, 0.7, 1.2, 1.8], 0.05, 150),
  topping('brussels-sprouts', 'Charred Brussels Sprouts', [2, 'oz'], [2.6, 0.4, 0, 120, 5.2, 2.1, 1.3, 1.9], 0.04, 150),
  topping('green-beans', 'Green Beans', [1.5, 'oz'], [0.1, 0, 0, 45, 3, 1.2, 1.4, 0.8], 0.03, 100),
  topping('snap-peas', 'Sugar Snap Peas', [1.5, 'oz'], [0.1, 0, 0, 2, 3.2, 1.1, 1.7, 1.2], 0.03, 125),
  topping('roasted-peppers', 'Roasted Peppers', [1.5, 'oz'], [0.8, 0.1, 0, 85, 2.8, 0.9, 1.9, 0.4], 0.04, 125),
  topping('kalamata-olives', 'Kalamata Olives', [0.75, 'oz'], [3, 0.4, 0, 290, 1.4, 0.5, 0, 0.2], 0.04, 125),
  topping('apple', 'Crisp Apple', [1.5, 'oz'], [0.1, 0, 0, 0, 5.9, 1, 4.4, 0.1], 0.02, 100),
  topping('orange-segments', 'Orange Segments', [1.5, 'oz'], [0.1, 0, 0, 0, 5, 1, 4, 0.4], 0.02, 125),
  topping('strawberries', 'Strawberries', [1.5, 'oz'], [0.1, 0, 0, 0, 3.3, 0.9, 2.1, 0.3], 0.04, 150),
  topping('pomegranate', 'Pomegranate Seeds', [0.75, 'oz'], [0.2, 0, 0, 1, 4, 0.8, 2.9, 0.4], 0.03, 150),
  topping('dried-cranberries', 'Dried Cranberries', [0.5, 'oz'], [0.2, 0, 0, 1, 11.7, 0.8, 9.5, 0], 0.03, 100),
  topping('basil', 'Fresh Basil', [0.15, 'oz'], [0, 0, 0, 0, 0.1, 0.1, 0, 0.1], 0.01, 75),
  topping('cilantro', 'Cilantro', [0.15, 'oz'], [0, 0, 0, 2, 0.2, 0.1, 0, 0.1], 0.01, 75),
  topping('mint', 'Fresh Mint', [0.15, 'oz'], [0, 0, 0, 1, 0.3, 0.2, 0, 0.1], 0.01, 75),
  topping('dill', 'Dill', [0.15, 'oz'], [0, 0, 0, 3, 0.3, 0.1, 0, 0.1], 0.01, 75),
  topping('scallions', 'Scallions', [0.25, 'oz'], [0, 0, 0, 1, 0.5, 0.2, 0.2, 0.1], 0.01, 75),
  topping('jalapeno', 'Fresh Jalapeño', [0.5, 'oz'], [0.1, 0, 0, 0, 0.9, 0.4, 0.6, 0.1], 0.01, 75),
  topping('toasted-sesame', 'Toasted Sesame', [0.2, 'oz'], [2.8, 0.4, 0, 1, 1.4, 0.8, 0, 1], 0.02, 75, ['SESAME']),
  topping('pumpkin-seeds', 'Pumpkin Seeds', [0.5, 'oz'], [7, 1.2, 0, 35, 1.5, 0.9, 0.2, 4.2], 0.03, 100),
  topping('sunflower-seeds', 'Sunflower Seeds', [0.5, 'oz'], [7.2, 0.7, 0, 45, 3.2, 1.5, 0.4, 2.9], 0.02, 100),
  topping('sliced-almonds', 'Toasted Almonds', [0.5, 'oz'], [7.1, 0.5, 0, 0, 3, 1.7, 0.6, 3], 0.05, 125, ['TREE_NUTS']),
  topping('maple-walnuts', 'Maple Walnuts', [0.6, 'oz'], [9, 0.9, 0, 25, 7, 1, 5, 2.2], 0.05, 150, ['TREE_NUTS']),
  topping('roasted-peanuts', 'Roasted Peanuts', [0.5, 'oz'], [7, 1, 0, 55, 2.9, 1.2, 0.6, 3.5], 0.04, 100, ['PEANUTS']),
  topping('crisp-onions', 'Crisp Onions', [0.4, 'oz'], [5, 1.6, 0, 75, 5, 0.5, 0.8, 0.8], 0.03, 100, ['WHEAT']),
  topping('tortilla-strips', 'Tortilla Strips', [0.5, 'oz'], [3.4, 0.4, 0, 60, 9, 0.8, 0.1, 1], 0.02, 75),
  topping('sourdough-croutons', 'Sourdough Croutons', [0.75, 'oz'], [3.4, 0.5, 0, 170, 12, 0.6, 0.6, 2.3], 0.03, 100, [
    'WHEAT',
  ]),
  topping(
    'sourdough',
    'Toasted Sourdough',
    [1, 'slice'],
    [0.9, 0.2, 0, 230, 22, 1.1, 1, 4.2],
    0.04,
    75,
    ['WHEAT'],
    bread,
  ),
  topping(
    'rosemary-flatbread',
    'Rosemary Flatbread',
    [1, 'piece'],
    [4, 0.6, 0, 260, 25, 1.4, 1, 4.5],
    0.06,
    100,
    ['WHEAT'],
    bread,
  ),
];

/**
 * Each row states whether the dressing can be mixed in, so the allergens before that flag are
 * always written out, even when empty. An addition cost of 0, as for the first two, is a real
 * price and not a missing one. A row can have more allergens than diet marks: the anchovy dressing
 * lists eggs, fish and milk, but its diets are only FISH and DAIRY, because eggs belong to none.
 */
const dressings = [
  dressing(
    'lemon-olive-oil',
    'Lemon & Olive Oil',
    [1, 'fl oz'],
    [14, 2, 0, 140, 1.2, 0.1, 0.5, 0.1],
    0.08,
    0,
    [],
    mixable,
  ),
  dressing(
    'aged-balsamic',
    'Aged Balsamic Vinaigrette',
    [1, 'fl oz'],
    [11, 1.5, 0, 170, 5, 0, 4.2, 0.1],
    0.07,
    0,
    [],
    mixable,
  ),
  dressing(
    'anchovy-parmesan',
    'Creamy Anchovy Parmesan',
    [1.25, 'fl oz'],
    [16, 3, 22, 310, 1.5, 0.1, 0.5, 2.2],
    0.16,
    50,
    ['EGGS', 'FISH', 'MILK'],
    mixable,
  ),
  dressing(
    'buttermilk-chive',
    'Buttermilk Chive',
    [1.25, 'fl oz'],
    [12, 2.3, 14, 260, 2.3, 0.1, 1.6, 1],
    0.13,
    50,
    ['EGGS', 'MILK'],
    mixable,
  ),
  dressing(
    'miso-ginger',
    'Miso Ginger',
    [1.25, 'fl oz'],
    [9, 1.2, 0, 390, 6, 0.4, 4, 1.2],
    0.07,
    50,
    ['SOYBEANS', 'WHEAT'],
    mixable,
  ),
  dressing(
    'lemon-tahini',
    'Lemon Tahini',
    [1.25, 'fl oz'],
    [11, 1.5, 0, 190, 4.6, 1.1, 0.4, 3.4],
    0.06,
    50,
    ['SESAME'],
    mixable,
  ),
  dressing(
    'herb-avocado',
    'Green Herb & Avocado',
    [1.25, 'fl oz'],
    [9.5, 1.3, 0, 180, 2.7, 1.3, 0.6, 0.6],
    0.07,
    50,
    [],
    mixable,
  ),
  dressing(
    'basil-pesto',
    'Basil Pesto Vinaigrette',
    [1.25, 'fl oz'],
    [15, 2.4, 4, 240, 1.7, 0.4, 0.4, 2],
    0.12,
    75,
    ['MILK', 'TREE_NUTS'],
    mixable,
  ),
  dressing(
    'peanut-lime',
    'Peanut Lime',
    [1.25, 'fl oz'],
    [9, 1.4, 0, 350, 7, 0.9, 4.5, 3.8],
    0.07,
    75,
    ['PEANUTS', 'SOYBEANS', 'WHEAT'],
    mixable,
  ),
  dressing('honey-mustard', 'Honey Mustard', [1.25, 'fl oz'], [10, 1.4, 0, 230, 8, 0.2, 7, 0.5], 0.06, 50, [], mixable),
  dressing(
    'smoked-pepper',
    'Smoked Pepper & Almond',
    [1.25, 'fl oz'],
    [10.5, 1.3, 0, 220, 3.3, 0.9, 1.6, 1.4],
    0.07,
    75,
    ['TREE_NUTS'],
    mixable,
  ),
  dressing(
    'yogurt-dill',
    'Cool Yogurt Dill',
    [1.5, 'fl oz'],
    [4.2, 1.6, 8, 170, 2.8, 0.1, 2.2, 2.6],
    0.1,
    50,
    ['MILK'],
    mixable,
  ),
  dressing(
    'chili-crisp',
    'Sesame Chili Crisp',
    [0.5, 'fl oz'],
    [9, 1.3, 0, 240, 2.2, 0.5, 0.8, 0.8],
    0.05,
    75,
    ['SESAME', 'SOYBEANS', 'WHEAT'],
    besideOnly,
  ),
  dressing(
    'fermented-hot-sauce',
    'Fermented Hot Sauce',
    [0.5, 'fl oz'],
    [0.1, 0, 0, 290, 0.8, 0.2, 0.4, 0.1],
    0.01,
    25,
    [],
    besideOnly,
  ),
];

/**
 * The order is bases, premiums, toppings, dressings, and within each the order of its rows. A
 * record in a new list reaches importers only once that list is spread in here. `readonly` stops
 * them from adding or removing entries at compile time; it doesn't freeze the array when the
 * program runs.
 */
export const ingredients: readonly IngredientRecord[] = [...bases, ...premiums, ...toppings, ...dressings];
