/*
 * Checks the customization rules together, from a dish and a guest's selection to cart changes,
 * prices, shares of a group, included places and display order. Most cases write a recipe and a
 * selection as words with spaces between them, and `choose` turns both into the lists that the
 * rules take. The results are mostly flattened back into such words, so one string comparison
 * covers ingredients, portions and their order. No state is shared between cases except constant
 * group definitions, which the rules must therefore not mutate.
 */
import { listChosen, testDish } from '../testing/testDish';
import { calculateNetPrice, generateDerivedModifiers, getModifiersCount } from './derivedModifiers';
import { calculateActiveCalories } from './dressings';
import { diffPromotedIngredients, optimizeIncludedSlots } from './includedSlots';
import {
  generateModificationsList,
  getModificationsMap,
  mergePairedModifierGroups,
  readDishChoices,
  sortModifications,
} from './modifications';
import { getModificationsAfterSplit, type SplitPortionAction } from './splitPortions';
import {
  getIncludedGroupCounts,
  getPortionOptions,
  getUpsellPrice,
  mergeExtrasIntoActiveModifications,
} from './upsellPricing';

/**
 * Taken from the helper's own signature, so the cases here follow it when it changes.
 */
type Groups = Parameters<typeof testDish>[0];

/** Builds the rules' input: a dish with its recipe, and a guest's selection. */
function choose(groups: Groups, recipe: string, chosen: string) {
  // Splitting an empty string gives one empty word. The filter drops it, so '' stands for no
  // recipe or no selection.
  const read = (words: string) => words.split(' ').filter(Boolean);
  const choices = readDishChoices(testDish(groups, read(recipe)));
  // A repeated word raises the quantity of its entry, and a word that the dish doesn't have is
  // dropped silently. A typing error in a case thus shows up only as a wrong result.
  const list = (words: string) =>
    generateModificationsList(
      read(words).map((id) => ({ id })),
      choices.allModificationsMap,
    );
  return { choices, initial: list(recipe), active: list(chosen) };
}

describe('the changes that the cart gets, and their price', () => {
  const plain: Groups = {
    toppings: {
      freeAggregateQuantity: 1,
      choices: {
        corn: { cost: 100 },
        feta: { cost: 150, subKind: 'cheese', swapCost: 50 },
        brie: { cost: 200, subKind: 'cheese', swapCost: 75 },
        mint: { cost: 50, subKind: null },
        leek: { outOfStock: true },
      },
    },
  };
  // Has the same choices as `plain`, but no free portion, and the role that lets a swap cross
  // kinds.
  const included: Groups = {
    toppings: { ...plain.toppings, freeAggregateQuantity: 0, groupRole: 'INCLUDED' },
  } as Groups;

  // The columns after the groups are recipe, selection, additions, removals, swaps, price and
  // count. In the case without a kind, feta at 150 and mint at 50 are added and one portion is
  // free; the 50 left to pay shows that feta is the free one.
  test.each([
    ['nothing has changed', plain, 'corn feta', 'corn feta', '', '', '', 0, 0],
    [
      'one record stands for one portion, and the first added one is free',
      plain,
      '',
      'corn corn',
      'corn corn',
      '',
      '',
      100,
      2,
    ],
    ['a swap needs the same kind', plain, 'feta', 'brie', '', '', 'feta>brie', 75, 1],
    ['other kinds are an addition and a removal', plain, 'feta', 'corn', 'corn', 'feta', '', 0, 2],
    [
      'without a kind nothing is swapped, but it is paid for',
      plain,
      'corn',
      'feta mint',
      'feta mint',
      'corn',
      '',
      50,
      3,
    ],
    [
      'included ingredients replace any other, the earliest first',
      included,
      'corn feta',
      'brie',
      '',
      'feta',
      'corn>brie',
      75,
      2,
    ],
    ['what has run out does not count as a change', plain, 'leek corn', 'corn', '', 'leek', '', 0, 0],
  ])('%s', (_, groups, recipe, chosen, additions, removals, swaps, price, count) => {
    const { choices, initial, active } = choose(groups, recipe, chosen);
    const modifiers = generateDerivedModifiers(initial, active);
    // Swaps name their ingredients by base id, while the table uses the short names.
    const name = (base: string) => base.replace('base-', '');
    expect({
      additions: listChosen(modifiers.additions).join(' '),
      removals: listChosen(modifiers.removals).join(' '),
      swaps: modifiers.substitutions
        .map((s) => `${name(s.removedIngredientId)}>${name(s.addedIngredientId)}`)
        .join(' '),
      price: calculateNetPrice(modifiers, choices.modificationLimits),
      count: getModifiersCount(modifiers),
    }).toEqual({ additions, removals, swaps, price, count });
  });
});

describe('a group that one ingredient fills or several share', () => {
  // The corn group lies outside the split, to show that other groups are left alone.
  const groupsOf = (max: number): Groups => ({
    bases: { kind: 'BASE', maxAggregateQuantity: max, choices: { kale: {}, rice: {}, farro: {} } },
    toppings: { choices: { corn: {} } },
  });

  // The explicit tuple keeps the action a `SplitPortionAction`; inferred from the rows, it would
  // widen to string. With a limit of 3, taking kale from three bases leaves two with one portion
  // each, because filling both would give 6.
  test.each<[string, number, string, string, SplitPortionAction, string]>([
    ['the first is whole', 2, '', 'kale', 'toggle', 'kale 2'],
    ['a whole one goes', 2, 'kale kale', 'kale', 'toggle', ''],
    ['a second makes two halves', 2, 'kale kale', 'rice', 'toggle', 'kale rice'],
    ['one half goes, the other becomes whole', 2, 'kale rice', 'kale', 'toggle', 'rice 2'],
    ['the same when it is taken out', 2, 'kale rice', 'kale', 'complete-removal', 'rice 2'],
    ['a lone half becomes whole', 2, 'kale', 'kale', 'toggle', 'kale 2'],
    ['a lone half can be taken out', 2, 'kale', 'kale', 'complete-removal', ''],
    ['two that are left keep their portions', 3, 'kale rice farro', 'kale', 'toggle', 'rice farro'],
    ['others stay before the group', 2, 'kale kale corn', 'rice', 'toggle', 'corn kale rice'],
  ])('%s', (_, max, chosen, ingredientId, action, after) => {
    const { choices, active: activeModifications } = choose(groupsOf(max), '', chosen);
    const split = getModificationsAfterSplit({ choices, activeModifications, ingredientId, action });
    expect(listChosen(split).join(' ')).toBe(after);
  });
});

describe('included portions and paid extras', () => {
  // Salt has no paid twin below, and mint costs 90 in both groups, so moving it saves nothing.
  const costs = {
    corn: { cost: 0 },
    beet: { cost: 0 },
    feta: { cost: 0 },
    nuts: { cost: 0 },
    salt: { cost: 0 },
    mint: { cost: 90 },
  };
  // The pairing is looked up by group id, so `pairedGroupId` must equal the id that the test dish
  // gives to `toppings`. A plus marks the paid twin of an included ingredient.
  const groups: Groups = {
    toppings: { groupRole: 'INCLUDED', maxAggregateQuantity: 3, choices: costs },
    extras: {
      groupRole: 'EXTRAS',
      pairedGroupId: 'group-toppings',
      maxAggregateQuantity: 5,
      choices: {
        'corn+': { cost: 100 },
        'beet+': { cost: 100 },
        'feta+': { cost: 250 },
        'nuts+': { cost: 150 },
        'mint+': { cost: 90 },
      },
    },
  };

  // For 'corn beet nuts feta+' the savings are 100, 100, 150 and 250. The three places go to feta,
  // nuts and corn, which comes before beet in the menu, so beet becomes the extra. In the salt
  // case two places are taken before the sharing starts, which leaves one for feta.
  test.each([
    ['nothing moves while there is room', '', 'corn beet', 'corn beet', ''],
    ['an extra moves into a free place', '', 'corn beet feta+', 'corn beet feta', 'Feta 1/1'],
    ['also when both portions cost the same', '', 'mint+', 'mint', 'Mint 1/1'],
    ['the dearest extra gets the place', '', 'corn beet nuts feta+', 'corn beet+ nuts feta', 'Feta 1/1'],
    [
      'with equal savings the order of the menu decides',
      '',
      'nuts feta beet corn+',
      'nuts feta beet+ corn',
      'Corn 1/1',
    ],
    ['the recipe keeps its places', 'corn beet', 'corn beet nuts feta+', 'corn beet nuts+ feta', 'Feta 1/1'],
    ['portions of one ingredient come together', '', 'feta feta feta+', 'feta 3', 'Feta 3/3'],
    ['what has no paid twin keeps its place', '', 'salt salt corn feta+', 'salt 2 corn+ feta', 'Feta 1/1'],
    ['a loss is no news', '', 'corn corn corn corn', 'corn 3 corn+', ''],
  ])('%s', (_, recipe, chosen, after, news) => {
    const { choices, initial, active } = choose(groups, recipe, chosen);
    const optimized = optimizeIncludedSlots(choices, active, initial);
    expect(listChosen(optimized).join(' ')).toBe(after);
    const promotions = diffPromotedIngredients(active, optimized);
    expect(promotions.map((p) => `${p.ingredientName} ${p.includedQuantity}/${p.totalQuantity}`).join(' ')).toBe(news);
    // When nothing changes, the result is the same list, so that the screen needn't render again.
    expect(optimizeIncludedSlots(choices, optimized, initial)).toBe(optimized);
  });

  // No price is `undefined` and not 0. Salt stays without one even in a full group.
  test.each([
    ['free while there is room', '', 'corn', 'feta', undefined],
    ['the extra price once the group is full', '', 'corn corn corn', 'feta', 250],
    ['an extra has its own price', '', '', 'feta+', 250],
    ['without a paid twin there is none', '', 'corn corn corn', 'salt', undefined],
  ])('the price of one more portion: %s', (_, recipe, chosen, ingredientId, price) => {
    const { choices, active } = choose(groups, recipe, chosen);
    expect(getUpsellPrice(ingredientId, choices, getIncludedGroupCounts(active))).toBe(price);
  });

  // Costs add up over the portions: one corn leaves two of three places, so only the third feta
  // costs 250. In the recipe case the group is full of corn, yet the first feta is free because
  // the recipe contains it.
  test.each([
    ['two are free beside one other', '', 'corn', 8, [0, 0, 250]],
    ['none is free in a full group', '', 'corn corn corn', 8, [250, 500, 750]],
    ['the recipe takes its place back', 'feta', 'corn corn corn', 8, [0, 250, 500]],
    ['there are no more than fit', '', 'corn corn', 4, [0, 250]],
    ['one portion is no choice', '', '', 1, undefined],
  ])('what one to three portions cost: %s', (_, recipe, chosen, maxPortions, costs) => {
    const { choices, active: activeModifications } = choose(groups, recipe, chosen);
    const options = getPortionOptions({ ingredientId: 'feta', activeModifications, maxPortions }, choices);
    // The optional chaining lets the case without options compare `undefined` with `undefined`.
    expect(options?.map(({ extrasCost }) => extrasCost)).toEqual(costs);
  });

  it('shows both as one ingredient of one group', () => {
    const { choices, active } = choose(groups, '', 'corn corn corn+ nuts+');
    expect(listChosen(mergeExtrasIntoActiveModifications(active, choices))).toEqual(['corn 3', 'nuts']);
    const [merged, ...others] = mergePairedModifierGroups(testDish(groups).modifierGroups);
    expect(others).toEqual([]);
    // The limits of both groups add up: 3 + 5 = 8.
    expect(merged).toMatchObject({ name: 'toppings', maxAggregateQuantity: 8 });
    // Each extra here has an included twin and is dropped in the merge, so the six included
    // choices remain.
    expect(merged?.modifications).toHaveLength(6);
  });
});

it('lists the selection in the order of the menu', () => {
  const { active } = choose({ a: { choices: { a0: {}, a1: {}, a2: {} } }, b: { choices: { b0: {} } } }, '', 'b0 a2 a0');
  // The position within a group counts before the group's own order, so b0, first in its group,
  // comes ahead of a2.
  expect(listChosen(sortModifications(active))).toEqual(['a0', 'b0', 'a2']);
  // The keys are the choices' own ids, not ingredient ids. They still follow the order of
  // choosing, as sorting works on a copy.
  expect([...getModificationsMap(active).keys()]).toEqual(['choice-b0', 'choice-a2', 'choice-a0']);
});

it('counts a dressing by its portions when its weight is one that only a newer app knows', () => {
  const groups: Groups = { dressings: { kind: 'DRESSING', choices: { miso: { calories: 50 } } } };
  const { active: activeModifications } = choose(groups, '', 'miso');
  // The cast lets through a weight that the types don't allow.
  const mixedDressingDetails = [{ ingredientId: 'miso', weight: 'DRENCHED' as never }];
  const product = { isModifiable: true, calories: null };
  // One portion of 50 calories gives 50, so the unknown weight neither drops the dressing nor
  // yields NaN.
  expect(calculateActiveCalories({ product, activeModifications, mixedDressingDetails })).toBe(50);
});
