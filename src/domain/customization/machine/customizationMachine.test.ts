/*
 * Drives the real customization machine with made-up dishes and checks the dish, the state and the
 * messages that come out. `start` replaces the data request and the outward actions, waits until
 * the dish has loaded, and returns the actor with `told`, the list in which those actions leave
 * their traces. The tables then send events one after another and compare the final snapshot and
 * the whole of `told`, so an extra message fails a row just as a missing one does. The single
 * tests below them cover loading, timers, earlier choices and swaps between included and paid
 * portions.
 */
import { createActor, fromPromise, waitFor } from 'xstate';

import type { CustomizationProductFragment } from '../Customization.generated';
import { listChosen, testDish } from '../testing/testDish';
import type { CustomizationData, CustomizationMachineEvent, CustomizationMachineInput } from './customizationContext';
import { customizationMachine } from './customizationMachine';

/**
 * Taken from the parameter of `testDish`, so these literals are checked against whatever that
 * helper accepts.
 */
type Groups = Parameters<typeof testDish>[0];

/**
 * The limits are chosen so that a few events reach them. Bases take two portions, which a split
 * divides between two ingredients. Dressings take two, of which the recipe uses one. Two groups
 * ask for encouragement, so finishing this dish passes two suggestions. Egg has run out, and rice
 * and farro are marked as grains, which matters for mixing in a dressing.
 */
const groups: Groups = {
  bases: {
    kind: 'BASE',
    minAggregateQuantity: 1,
    maxAggregateQuantity: 2,
    variation: 'SPLIT_PORTION',
    choices: { kale: {}, rice: { isGrain: true }, farro: { isGrain: true } },
  },
  premiums: {
    kind: 'PREMIUM',
    maxAggregateQuantity: 3,
    encourageAboveMinSelection: true,
    choices: { tofu: { cost: 300, calories: 90 }, egg: { cost: 200, outOfStock: true } },
  },
  toppings: { allowMultipleQuantity: false, encourageMaxSelection: true, choices: { corn: { cost: 100 }, mint: {} } },
  bread: { minAggregateQuantity: 1, maxAggregateQuantity: 1, choices: { sourdough: {} } },
  dressings: {
    kind: 'DRESSING',
    maxAggregateQuantity: 2,
    choices: { caesar: { isMixable: true, calories: 50 }, ranch: { isMixable: true }, honey: {} },
  },
};
/**
 * Kale stands here twice because a repeated name means another portion. The base group is
 * therefore full from the start, and another base fits only if kale gives up a portion.
 */
const recipe = ['kale', 'kale', 'sourdough', 'caesar'];
const plainDish = testDish(groups, recipe);
/**
 * The same dish without the step for dressing details. Completing it ends in `active` with
 * `onCustomizationComplete`, not in the `details` state.
 */
const quickDish = testDish(groups, recipe, { enableDressingDetails: false });
/**
 * One change is allowed, and leek, which is part of the recipe, has run out. If its absence
 * counted as a change, adding mint would already be one too many. The rows below show that mint
 * still fits and that corn after it doesn't.
 */
const setDish = testDish(
  { toppings: { choices: { corn: {}, mint: {}, leek: { outOfStock: true } } } },
  ['corn', 'leek'],
  {
    maxModifications: 1,
  },
);

/**
 * Three recipe ingredients with room for one change. Complete removal isn't held to that limit, so
 * the plate can be emptied. The way back must then stay open: corn may be added while two
 * ingredients are still missing, but completing works only once mint is back and one is missing.
 */
const plate = testDish({ sides: { choices: { corn: {}, mint: {}, leek: {} } } }, ['corn', 'mint', 'leek'], {
  maxModifications: 1,
});

/**
 * One portion is included, and further ones come from the paired group, where `tofu+` is the paid
 * counterpart of `tofu`. Egg can be had as the included portion but not as a paid one, so adding
 * it after tofu fails.
 */
const paired = testDish({
  premiums: { groupRole: 'INCLUDED', maxAggregateQuantity: 1, choices: { tofu: { cost: 100 }, egg: { cost: 100 } } },
  extras: {
    groupRole: 'EXTRAS',
    pairedGroupId: 'group-premiums',
    maxAggregateQuantity: 2,
    choices: { 'tofu+': { cost: 200 }, 'egg+': { cost: 400, outOfStock: true } },
  },
});

/** A portion costs the same as an included and as a paid one. Only a swap is free. */
const evenGroups: Groups = {
  premiums: {
    groupRole: 'INCLUDED',
    maxAggregateQuantity: 1,
    choices: { corn: { cost: 200 }, egg: { cost: 200 }, tofu: { cost: 200 } },
  },
  extras: {
    groupRole: 'EXTRAS',
    pairedGroupId: 'group-premiums',
    choices: { 'egg+': { cost: 200 }, 'tofu+': { cost: 200 } },
  },
};

/**
 * What a row may vary. An empty object stands for a new `plainDish`, picked up at a restaurant
 * that is no outpost.
 */
interface Start {
  product?: CustomizationProductFragment;
  input?: Partial<CustomizationMachineInput>;
  isOutpost?: boolean;
  /**
   * Its presence alone turns the dish into an edited one. Even `{}` counts, and then the
   * ingredients of the product serve as the earlier choices.
   */
  lineItem?: Partial<CustomizationData['lineItem']>;
}

/** Runs the machine until the guest can choose, and records its external actions. */
async function start({ product = plainDish, input, isOutpost = false, lineItem }: Start = {}) {
  // Keeps the messages in the order in which the machine sends them, including those sent while
  // the dish opens, before the first event of a test.
  const told: string[] = [];
  // The outer call fixes the text and the inner function is the action that the machine runs.
  // `void` drops the new length that `push` returns.
  const tell = (name: string) => () => void told.push(name);
  // Values given in `lineItem` are spread last and so replace the defaults. Without a line item
  // the field stays undefined and the dish starts from its recipe.
  const data: CustomizationData = {
    product,
    restaurant: { __typename: 'Restaurant', id: '1', slug: 'pier', name: 'Pier', isOutpost },
    lineItem: lineItem && {
      __typename: 'LineItem',
      id: '7',
      quantity: 3,
      isCustom: true,
      customName: null,
      ingredients: product.ingredients,
      mixedDressingDetails: [],
      ...lineItem,
    },
  };
  // `provide` returns a new machine and leaves the imported one as it is. Guards and the actions
  // that change the context aren't replaced here, so the tests run the real rules.
  const machine = customizationMachine.provide({
    actors: { fetchCustomizationData: fromPromise(async () => data) },
    actions: {
      onOutOfStockIngredientsFound: tell('out of stock'),
      // The names become part of the message, so a test can tell which ingredients were lost and
      // not just that some were.
      onChosenIngredientsDropped: (_, { names }) => void told.push(`dropped ${names}`),
      onMaxModificationsExceeded: tell('too many changes'),
      onMaxKindQtyExceeded: tell('only once'),
      onMaxKindExceeded: tell('group full'),
      onMinUnmet: tell('too few'),
      onFailedToAddModification: tell('not to be had'),
      onModificationAdded: tell('added'),
      onModificationRemoved: tell('removed'),
      // Only the first promotion is written down, which is enough for the swaps here, as they have
      // a single included place.
      onIngredientsSwapped: (_, { promotions }) => void told.push(`included ${promotions[0]?.ingredientName}`),
      onCustomizationEnd: tell('details'),
      onCustomizationCancel: tell('canceled'),
      onCustomizationComplete: tell('complete'),
    },
  });
  // Upsell pricing is off by default, and rows with paired groups switch it on through `input`,
  // which is spread last.
  const actor = createActor(machine, {
    input: {
      productSlug: 'green-bowl-1',
      restaurantSlug: 'pier',
      ingredientAssetVersion: 'v2',
      isDelivery: false,
      isUpsellPricingEnabled: false,
      ...input,
    },
  }).start();
  // The data arrives through a promise, so the actor is still in `fetching` right after its start.
  // That state has no handler for ingredient events, and one sent too early would be lost.
  await waitFor(actor, (state) => state.matches('ready'));
  return { actor, told };
}

const add = (ingredientId: string): CustomizationMachineEvent => ({
  type: 'customization.add-modification',
  ingredientId,
});
const remove = (ingredientId: string): CustomizationMachineEvent => ({
  type: 'customization.remove-modification',
  ingredientId,
});
const removeAll = (ingredientId: string): CustomizationMachineEvent => ({
  type: 'customization.remove-modification-completely',
  ingredientId,
});
/**
 * Toggling works in both directions: for kale, which is in the recipe, it takes the ingredient
 * out, while for rice it adds a share of the base.
 */
const split = (ingredientId: string): CustomizationMachineEvent => ({
  type: 'customization.toggle-split-portion',
  ingredientId,
});
/**
 * `count` is the total wanted, not a difference. Going from 1 caesar to 3 takes two steps: the
 * first is added, and the second meets the group limit of 2.
 */
const portions = (ingredientId: string, count: number): CustomizationMachineEvent => ({
  type: 'customization.dressing.change-portions',
  ingredientId,
  portions: count,
});
const complete: CustomizationMachineEvent = { type: 'customization.complete' };
const goOn: CustomizationMachineEvent = { type: 'customization.continue' };
const mixIn: CustomizationMachineEvent = { type: 'customization.dressing-mode.mixed-in' };

/**
 * Only the ingredients are used, as the choices of an earlier dish. Both stood in one group there,
 * while `paired` includes a single portion, so the machine has to spread them: egg takes the
 * included place and tofu becomes `tofu+`.
 */
const pastChoices = testDish({ premiums: { choices: { tofu: {}, egg: {} } } }, ['tofu', 'egg']).ingredients;
const upsell = { product: paired, input: { isUpsellPricingEnabled: true } };

describe('each step leads to the right dish and the right state', () => {
  // The columns are the title, the setup, the events, the dish at the end, the innermost state of
  // the `mode` region and the messages. In the dish a number follows a name only from the second
  // portion on, so `kale 2` means two portions and `kale,rice` one of each.
  test.each<[string, Start, CustomizationMachineEvent[], string, string, string[]]>([
    ['a portion more', {}, [add('tofu')], 'kale 2,sourdough,caesar,tofu', 'active', ['added']],
    ['a portion that has run out', {}, [add('egg')], 'kale 2,sourdough,caesar', 'active', ['not to be had']],
    ['an unknown ingredient', {}, [add('gold')], 'kale 2,sourdough,caesar', 'active', ['not to be had']],
    [
      'the same once more',
      {},
      [add('corn'), add('corn')],
      'kale 2,sourdough,caesar,corn',
      'active',
      ['added', 'only once'],
    ],
    [
      'a full group',
      {},
      [add('ranch'), add('honey')],
      'kale 2,sourdough,caesar,ranch',
      'active',
      ['added', 'group full'],
    ],
    [
      'a portion less',
      {},
      [add('tofu'), add('tofu'), remove('tofu')],
      'kale 2,sourdough,caesar,tofu',
      'active',
      ['added', 'added', 'removed'],
    ],
    [
      'none of it',
      {},
      [add('tofu'), add('tofu'), removeAll('tofu')],
      'kale 2,sourdough,caesar',
      'active',
      ['added', 'added', 'removed'],
    ],
    [
      'two halves, and no third',
      {},
      [split('rice'), split('farro')],
      'sourdough,caesar,kale,rice',
      'active',
      ['group full'],
    ],
    [
      'the last of a group is needed',
      {},
      [remove('sourdough')],
      'kale 2,sourdough,caesar',
      'required-modification',
      [],
    ],
    ['no base', {}, [split('kale'), complete], 'sourdough,caesar', 'active', ['too few']],
    [
      'more changes than the dish takes',
      { product: setDish },
      [add('mint'), add('corn')],
      'corn,mint',
      'active',
      ['out of stock', 'added', 'too many changes'],
    ],
    [
      'what has run out leaves room for a change',
      { product: setDish },
      [add('mint'), complete, complete],
      'corn,mint',
      'details',
      ['out of stock', 'added', 'details', 'complete'],
    ],
    [
      'an emptied plate is brought back one by one',
      { product: plate },
      [removeAll('corn'), removeAll('mint'), removeAll('leek'), add('corn'), complete, add('mint'), complete],
      'corn,mint',
      'details',
      ['removed', 'removed', 'removed', 'added', 'too many changes', 'added', 'details'],
    ],
    [
      'portions of a dressing, as far as they go',
      {},
      [portions('caesar', 3)],
      'kale 2,sourdough,caesar 2',
      'active',
      ['added', 'group full'],
    ],
    [
      'a portion beyond the included ones',
      upsell,
      [add('tofu'), add('tofu')],
      'tofu,tofu+',
      'active',
      ['added', 'added'],
    ],
    [
      'a paid portion that has run out',
      upsell,
      [add('tofu'), add('egg')],
      'tofu',
      'active',
      ['added', 'not to be had'],
    ],
    [
      'the paid portion goes first',
      upsell,
      [add('tofu'), add('tofu'), remove('tofu')],
      'tofu',
      'active',
      ['added', 'added', 'removed'],
    ],
    [
      'both kinds of portions go',
      upsell,
      [add('tofu'), add('tofu'), removeAll('tofu')],
      '',
      'active',
      ['added', 'added', 'removed'],
    ],
    [
      'past choices beyond the included ones',
      { ...upsell, lineItem: { ingredients: pastChoices } },
      [],
      'tofu+,egg',
      'active',
      [],
    ],
    [
      'a free place that saves the price of a portion',
      { ...upsell, product: testDish(evenGroups, ['corn']) },
      [remove('corn'), add('egg'), add('tofu'), remove('egg')],
      'tofu',
      'active',
      ['removed', 'added', 'added', 'included Tofu', 'removed'],
    ],
    [
      'a free place that saves nothing',
      { ...upsell, product: testDish(evenGroups) },
      [add('egg'), add('tofu'), remove('egg')],
      'tofu',
      'active',
      ['added', 'added', 'removed'],
    ],
    ['the first suggestion', {}, [complete], 'kale 2,sourdough,caesar', 'encourage-more-changes', []],
    [
      'past both suggestions to the details',
      {},
      [complete, complete, complete],
      'kale 2,sourdough,caesar',
      'details',
      ['details'],
    ],
    ['back from a suggestion', {}, [complete, goOn], 'kale 2,sourdough,caesar', 'active', []],
    [
      'without details into the bag',
      { product: quickDish },
      [complete, complete, complete],
      'kale 2,sourdough,caesar',
      'active',
      ['complete'],
    ],
    [
      'a cancelled change',
      {},
      [add('tofu'), { type: 'customization.cancel' }],
      'kale 2,sourdough,caesar',
      'details',
      ['added', 'canceled'],
    ],
  ])('%s', async (_, given, events, chosen, mode, news) => {
    const { actor, told } = await start(given);
    // `send` handles an event to its end, with the internal events that it raises, before it
    // returns. The snapshot below can therefore be read without waiting.
    for (const event of events) actor.send(event);
    const { value, context } = actor.getSnapshot();
    expect(listChosen(context.modifications.active).join()).toBe(chosen);
    // The mode may lie at different depths, as in `{"customization":"active"}` or `"details"`.
    // Searching the serialized state covers both, and the quotation marks make sure that a whole
    // name matches.
    expect(JSON.stringify(value)).toContain(`"${mode}"`);
    expect(told).toEqual(news);
  });
});

describe('dressings on the side or mixed in', () => {
  // A weight saved with an earlier dish. Its presence opens the dish with the dressing mixed in,
  // unless a delivery or an outpost rules that out.
  const light = [{ __typename: 'MixedDressingDetails', ingredientId: 'caesar', weight: 'LIGHT' }] as const;
  const heavy: CustomizationMachineEvent = {
    type: 'customization.dressing.change-weight',
    ingredientId: 'caesar',
    weight: 'HEAVY',
  };

  // The columns end with the weights, the chosen dressings and the calories. Caesar has 50
  // calories: beside the dish a portion counts once, and mixed in, LIGHT counts once, MEDIUM twice
  // and HEAVY three times, hence 50, 100 and 150. Ranch and honey have none, so they leave the sum
  // as it is.
  test.each<[string, Start, CustomizationMachineEvent[], string, string, number]>([
    ['beside at first', {}, [], '', 'caesar', 50],
    ['mixed in', {}, [mixIn], 'caesar MEDIUM', 'caesar', 100],
    ['heavy counts three times', {}, [mixIn, heavy], 'caesar HEAVY', 'caesar', 150],
    [
      'a second one is light, the first stays',
      {},
      [mixIn, add('ranch')],
      'caesar MEDIUM,ranch LIGHT',
      'caesar,ranch',
      100,
    ],
    ['portions become one', {}, [portions('caesar', 2), mixIn], 'caesar MEDIUM', 'caesar', 100],
    [
      'what can’t be mixed keeps its portions',
      { product: testDish(groups, ['kale', 'caesar', 'honey', 'honey']) },
      [mixIn],
      'caesar MEDIUM',
      'caesar,honey 2',
      100,
    ],
    ['without leaves it goes back beside', {}, [mixIn, split('rice'), split('kale')], '', 'caesar', 50],
    ['without a dressing to mix too', {}, [mixIn, add('honey'), remove('caesar')], '', 'honey', 0],
    [
      'an edited dish keeps its weight',
      { lineItem: { mixedDressingDetails: [...light] } },
      [],
      'caesar LIGHT',
      'caesar',
      50,
    ],
    [
      'never mixed in for a delivery',
      { lineItem: { mixedDressingDetails: [...light] }, input: { isDelivery: true } },
      [mixIn],
      '',
      'caesar',
      50,
    ],
    ['nor at an outpost', { isOutpost: true }, [mixIn], '', 'caesar', 50],
  ])('%s', async (_, given, events, details, dressings, calories) => {
    const { actor } = await start(given);
    for (const event of events) actor.send(event);
    const { context, value } = actor.getSnapshot();
    expect(context.mixedDressingDetails.map(({ ingredientId, weight }) => `${ingredientId} ${weight}`).join()).toBe(
      details,
    );
    // The rest of the dish is left out, because some rows change the bases only to allow or
    // prevent mixing.
    const active = context.modifications.active.filter(
      ({ modificationGroupName }) => modificationGroupName === 'dressings',
    );
    expect(listChosen(active).join()).toBe(dressings);
    expect(context.calories).toBe(calories);
    // An empty list of weights must go together with `on-the-side`, and a filled one with
    // `mixed-in`. This catches weights left over after the mode has changed back.
    expect(value).toMatchObject({ ready: { 'dressing-mode': details ? 'mixed-in' : 'on-the-side' } });
  });
});

it('starts with the earlier choices, and names those that are no longer available', async () => {
  // Differs from the recipe in its base and lacks caesar, so the result shows that the earlier
  // choices replace the recipe and aren't added to it.
  const ingredients = testDish(groups, ['rice', 'rice', 'sourdough', 'tofu', 'egg', 'egg']).ingredients;
  const { actor, told } = await start({ lineItem: { ingredients, customName: 'Mine' } });
  const { modifications, quantity, customName, netPrice } = actor.getSnapshot().context;
  expect(listChosen(modifications.active)).toEqual(['rice 2', 'sourdough', 'tofu']);
  // The quantity comes from the line item. The price is that of tofu alone, 300 cents: rice has no
  // cost, and the two portions of egg were dropped.
  expect({ quantity, customName, netPrice }).toEqual({ quantity: 3, customName: 'Mine', netPrice: 300 });
  // Two portions of egg were chosen, but the ingredient is named once.
  expect(told).toEqual(['dropped Egg']);
});

it('reports no missing ingredient for a side, whose recipe offers no choices', async () => {
  const { ingredients } = testDish(groups, ['sourdough', 'sourdough']);
  // The product has ingredients but no groups to choose from. Looking for those ingredients among
  // the choices would find none, and they would wrongly be reported as dropped.
  const { told } = await start({ product: { ...testDish({}), ingredients }, lineItem: {} });
  expect(told).toEqual([]);
});

it('moves the most expensive portion into the included place, and tells the guest', async () => {
  // The included portions are free, and as paid ones tofu costs 200 and egg 400. It therefore
  // matters which of the two takes the single included place.
  const cheap = testDish({
    premiums: { groupRole: 'INCLUDED', maxAggregateQuantity: 1, choices: { tofu: {}, egg: {} } },
    extras: {
      groupRole: 'EXTRAS',
      pairedGroupId: 'group-premiums',
      choices: { 'tofu+': { cost: 200 }, 'egg+': { cost: 400 } },
    },
  });
  const { actor, told } = await start({ ...upsell, product: cheap });
  actor.send(add('tofu'));
  actor.send(add('egg'));
  // Tofu came first and had the included place. With egg as the paid portion the guest would pay
  // 400, so the two change places and 200 remains.
  expect(listChosen(actor.getSnapshot().context.modifications.active)).toEqual(['tofu+', 'egg']);
  expect(actor.getSnapshot().context.netPrice).toBe(200);
  // The swap is reported before the addition, because it happens while the dish is brought up to
  // date, and `onModificationAdded` runs after that.
  expect(told).toEqual(['added', 'included Egg', 'added']);
});

it('tells the guest nothing when two ingredients of the same price change places', async () => {
  const equals = testDish({
    premiums: { groupRole: 'INCLUDED', maxAggregateQuantity: 1, choices: { tofu: {}, egg: {} } },
    extras: {
      groupRole: 'EXTRAS',
      pairedGroupId: 'group-premiums',
      choices: { 'tofu+': { cost: 200 }, 'egg+': { cost: 200 } },
    },
  });
  const { actor, told } = await start({ ...upsell, product: equals });
  actor.send(add('egg'));
  actor.send(add('tofu'));
  // The two still change places, but the price is 200 either way. A message would announce an
  // advantage that doesn't exist.
  expect(listChosen(actor.getSnapshot().context.modifications.active)).toEqual(['egg+', 'tofu']);
  expect(told).toEqual(['added', 'added']);
});

it('keeps the name of a needed ingredient until its dialog has closed', async () => {
  const { actor } = await start();
  // Switched on only after the dish has loaded. The delay begins with `goOn`, so its timer is
  // already a fake one.
  jest.useFakeTimers();
  actor.send(remove('sourdough'));
  actor.send(goOn);
  // One millisecond short of the 500 that the closing state lasts. The name must still be there,
  // and the next millisecond clears it.
  jest.advanceTimersByTime(499);
  expect(actor.getSnapshot().context.requiredIngredientName).toBe('Sourdough');
  jest.advanceTimersByTime(1);
  expect(actor.getSnapshot().context.requiredIngredientName).toBeUndefined();
  expect(actor.getSnapshot().matches({ ready: { mode: { customization: 'active' } } })).toBe(true);
  jest.useRealTimers();
});

it('loads again after a failure, but only on request', async () => {
  // One answer for each attempt. The rejected promise gets its handler in the same tick, since the
  // actor starts its request as soon as it is started.
  const answers = [Promise.reject(new Error('No network')), Promise.resolve({ product: plainDish })];
  const machine = customizationMachine.provide({
    actors: { fetchCustomizationData: fromPromise(() => answers.shift() as Promise<CustomizationData>) },
  });
  const input = { productSlug: '', restaurantSlug: '', ingredientAssetVersion: 'v2' } as CustomizationMachineInput;
  const actor = createActor(machine, { input }).start();
  await waitFor(actor, (state) => state.matches('failed-to-fetch'));
  // The failed state has no handler for this event, so nothing happens until a retry is requested.
  actor.send(add('tofu'));
  actor.send({ type: 'customization.retry-fetch' });
  await waitFor(actor, (state) => state.matches('ready'));
  // Both answers are used up, so the second attempt really asked for the data again.
  expect(answers).toEqual([]);
});

it('counts the paid portions of a dressing with the included ones', async () => {
  const dressings = testDish({
    dressings: { kind: 'DRESSING', groupRole: 'INCLUDED', maxAggregateQuantity: 1, choices: { caesar: {} } },
    extras: { kind: 'DRESSING', groupRole: 'EXTRAS', pairedGroupId: 'group-dressings', choices: { 'caesar+': {} } },
  });
  const { actor } = await start({ ...upsell, product: dressings });
  actor.send(add('caesar'));
  // The total of 3 is spread over both groups: one portion is included and two are paid.
  actor.send(portions('caesar', 3));
  expect(listChosen(actor.getSnapshot().context.modifications.active)).toEqual(['caesar', 'caesar+ 2']);
  // From 3 down to 2, a paid portion has to go. If only the included portion were counted, there
  // would seem to be 1, and the machine would add one instead.
  actor.send(portions('caesar', 2));
  expect(listChosen(actor.getSnapshot().context.modifications.active)).toEqual(['caesar', 'caesar+']);
});
