import { setStoredText, storage } from '@/device/storage/storage';
import { customerNotes } from '@/domain/customer/customerNotes';
import { CustomerDocument } from '@/domain/session/Session.generated';
import { ann } from '@/domain/session/testing/ann';
import { createClient } from '@/order-api/createClient';
import { CartDocument, type CartQuery } from '@/order-api/documents/Cart.generated';
import { readCache } from '@/order-api/requests';
import type { Rule } from '../../../sandbox/control/rules';
import { ingredients } from '../../../sandbox/orders/testApi';
import {
  AddLineItemToCartDocument,
  EditLineItemInCartDocument,
  RemoveFromCartDocument,
} from './CartMutations.generated';
import { checkIfAdded, checkIfRemoved } from './cartChecks';
import { type CartChange, getCartQueue } from './cartQueue';
import { openSandboxApi } from './testing/openSandboxApi';

beforeEach(() => {
  jest.useFakeTimers();
  storage.clearAll();
});
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

const pass = (seconds: number) => jest.advanceTimersByTimeAsync(seconds * 1000);

function addition(productId: string): CartChange {
  const input = { productId, quantity: 1, additions: [], removals: [], substitutions: [], mixedDressingDetails: [] };
  return { document: AddLineItemToCartDocument, variables: { input }, checkIfHappened: checkIfAdded(input) };
}
const northPier = addition('north-pier-101');
const broccoli = addition('blistered-broccoli-101');

/** A phone with its own order API. `ends` lists the results of its changes, in the order in which they come. */
function start(api = openSandboxApi()) {
  const client = createClient({ errorHandlerReference: {}, logOutHandlerReference: {} });
  const queue = getCartQueue(client);
  const ends: [outcome: string, happened: boolean][] = [];
  const run = (change: CartChange) =>
    void queue.run(change).then(({ outcome, happened }) => ends.push([outcome, happened]));
  /** The dishes that the screens show. */
  const readDishes = async () => {
    const shown = await readCache<CartQuery>(client, CartDocument);
    return shown?.cart?.lineItems.map(({ product }) => product.slug);
  };
  const countAdds = () => api.names().filter((name) => name === 'AddLineItemToCart').length;
  return { ...api, client, queue, ends, run, readDishes, countAdds };
}

it('makes one change after the other, and tells a refusal from a success', async () => {
  const { run, ends, readDishes, rules, names } = start();
  rules.add({ operation: 'AddLineItemToCart', delayMs: 1000, times: 1 });
  for (const change of [northPier, broccoli, addition('quiet-forest-105')]) run(change);
  await pass(0.5);
  expect(names()).toEqual(['Cart', 'AddLineItemToCart']);
  await pass(1);
  expect(ends).toEqual([
    ['answered', true],
    ['answered', true],
    ['refused', false],
  ]);
  expect(await readDishes()).toEqual(['north-pier-101', 'blistered-broccoli-101']);
});

it('reads the cart when an answer got lost', async () => {
  const { run, ends, readDishes, rules, countAdds } = start();
  rules.add({ operation: 'AddLineItemToCart', fail: 'answer-lost', times: 1 });
  run(northPier);
  await pass(1);
  rules.add({ operation: 'AddLineItemToCart', fail: 'network', times: 1 });
  run(northPier);
  await pass(1);
  expect(ends).toEqual([
    ['unknown', true],
    ['unknown', false],
  ]);
  expect(await readDishes()).toEqual(['north-pier-101']);
  expect(countAdds()).toBe(2);
});

it('shows what comes through after all, and tells the open bag and its caller', async () => {
  const { run, ends, queue, readDishes, rules, names } = start();
  const onLateChange = jest.fn();
  const onHappenedLate = jest.fn();
  queue.onLateChange(onLateChange);
  rules.add({ operation: 'AddLineItemToCart', delayMs: 30_000, times: 1 });
  run({ ...northPier, onHappenedLate });
  run({ ...northPier, checkIfWelcome: () => false });
  await pass(20);
  const heldBack = ['held-back', false];
  expect([ends, await readDishes()]).toEqual([[['unknown', false], heldBack], undefined]);
  expect(onLateChange).not.toHaveBeenCalled();

  await pass(15);
  expect(await readDishes()).toEqual(['north-pier-101']);
  expect(onLateChange).toHaveBeenCalledTimes(1);
  expect(onHappenedLate.mock.calls).toMatchObject([[{ lineItems: [{ quantity: 1 }] }]]);
  const reads = names().length;
  await pass(120);
  expect(names()).toHaveLength(reads);
});

it('shows what was under way when the app was closed', async () => {
  const closed = start();
  closed.rules.add({ operation: 'AddLineItemToCart', delayMs: 6_000, times: 1 });
  closed.run(northPier);
  await pass(1);
  const { queue, readDishes } = start(closed);
  const onLateChange = jest.fn();
  queue.onLateChange(onLateChange);
  queue.refresh();
  await pass(4);
  expect(await readDishes()).toBeUndefined();
  await pass(8);
  expect(await readDishes()).toEqual(['north-pier-101']);
  expect(onLateChange).toHaveBeenCalledTimes(1);
});

it('tells the open bag of a late change also when another read has found it first', async () => {
  const closed = start();
  closed.rules.add({ operation: 'AddLineItemToCart', delayMs: 2_000, times: 1 });
  closed.run(northPier);
  await pass(1);
  const { queue, readDishes } = start(closed);
  const onLateChange = jest.fn();
  queue.onLateChange(onLateChange);
  await pass(2);
  await queue.refresh();
  expect(await readDishes()).toEqual(['north-pier-101']);
  await pass(10);
  expect(onLateChange).toHaveBeenCalledTimes(1);
});

it('sends the next change when one is stuck, and does not repeat that one when it has arrived late', async () => {
  const { run, ends, readDishes, rules, countAdds } = start();
  rules.add({ operation: 'AddLineItemToCart', delayMs: 30_000, times: 1 });
  run(northPier);
  await pass(7);
  expect(ends).toEqual([]);
  await pass(2);
  expect(ends).toEqual([['unknown', false]]);
  // The change arrives only now.
  await pass(30);
  run(northPier);
  await pass(1);
  expect(ends.slice(1)).toEqual([['unknown', true]]);
  expect([countAdds(), await readDishes()]).toEqual([1, ['north-pier-101']]);

  run(northPier);
  await pass(1);
  expect([countAdds(), await readDishes()]).toEqual([2, ['north-pier-101', 'north-pier-101']]);
});

it('ignores an answer that is too old', async () => {
  const { run, readDishes, answers, answer, client, rules } = start();
  /** The order API's current answer, delivered 10 seconds later. */
  const answerLate = (document: typeof CartDocument) => async (request: Parameters<ReturnType<typeof answer>>[0]) => {
    const old = await answer(document)(request);
    await new Promise((resolve) => setTimeout(resolve, 10_000));
    return old;
  };
  run(northPier);
  await pass(1);

  answers.Cart = answerLate(CartDocument);
  client.query(CartDocument, {}, { requestPolicy: 'network-only' }).subscribe(() => {});
  await pass(1);
  run(broccoli);
  await pass(15);
  expect(await readDishes()).toEqual(['north-pier-101', 'blistered-broccoli-101']);

  rules.add({ operation: 'AddLineItemToCart', delayMs: 2000, times: 1 });
  run(northPier);
  await pass(1);
  client.query(CartDocument, {}, { requestPolicy: 'network-only' }).subscribe(() => {});
  await pass(15);
  expect(await readDishes()).toHaveLength(3);

  answers.Cart = answer(CartDocument);
  answers.AddLineItemToCart = answerLate(AddLineItemToCartDocument);
  run(northPier);
  await pass(8);
  answers.AddLineItemToCart = answer(AddLineItemToCartDocument);
  run(northPier);
  await pass(15);
  expect(await readDishes()).toHaveLength(5);
});

it('reads an unknown cart before the first change, and after a failure no waiting change reads it again', async () => {
  const { run, ends, rules, names } = start();
  rules.add({ operation: 'Cart', delayMs: 30_000 });
  for (const change of [northPier, broccoli]) run(change);
  await pass(9);
  expect(ends).toEqual([
    ['not-sent', false],
    ['not-sent', false],
  ]);
  expect(names()).toEqual(['Cart']);
  rules.clear();
  await pass(30);
  run(northPier);
  await pass(1);
  expect(ends.at(-1)).toEqual(['answered', true]);
});

it('adds a first dish where an error tells that there is no cart', async () => {
  const { run, ends, readDishes, rules } = start();
  rules.answersOtherwise = true;
  run(northPier);
  await pass(1);
  expect([ends, await readDishes()]).toEqual([[['answered', true]], ['north-pier-101']]);
});

it('does not take a failed read for "no cart", as another phone may have filled one', async () => {
  const { queue, rules } = start();
  rules.add({ operation: 'Cart', fail: 'error' });
  expect([await queue.refresh(), await queue.refresh()]).toEqual([false, false]);
});

it.each<[string, CartChange[], Partial<Rule>]>([
  ['a known cart, which an error may hide', [broccoli], { failField: 'cart' }],
  ['an empty cart, which can not be read', [], { fail: 'error' }],
  ['an empty cart, whose own error may only hide a dish', [], { failField: 'cart' }],
])('adds no dish twice to %s', async (_, earlier, failure) => {
  const { run, ends, queue, rules, countAdds } = start();
  queue.refresh();
  earlier.forEach(run);
  await pass(1);
  rules.add({ operation: 'AddLineItemToCart', fail: 'answer-lost', times: 1 });
  rules.add({ operation: 'Cart', ...failure });
  run(northPier);
  run(northPier);
  await pass(1);
  expect(ends.slice(earlier.length)).toEqual([
    ['unknown', false],
    ['not-sent', false],
  ]);

  rules.clear();
  await pass(10);
  run(northPier);
  await pass(1);
  expect([ends.at(-1), countAdds()]).toEqual([['unknown', true], earlier.length + 1]);
});

it('makes a change although the window gets the focus while the cart is read for it', async () => {
  const { run, ends, queue, rules } = start();
  rules.add({ operation: 'Cart', delayMs: 1000 });
  run(northPier);
  await pass(0.5);
  queue.refresh();
  await pass(10);
  expect(ends).toEqual([['answered', true]]);
});

it('notices the changes of another phone when it reads the cart again', async () => {
  const { run, ends, queue, sandbox, readDishes } = start();
  run(northPier);
  await pass(1);
  await sandbox.addDish('blistered-broccoli-101');
  queue.refresh();
  const lineItemId = (await sandbox.cart())?.lineItems[0]?.id ?? '';
  const input = { lineItemId };
  run({ ...northPier, checkIfWelcome: (cart) => cart?.lineItems.length === 1 });
  run({ document: RemoveFromCartDocument, variables: { input }, checkIfHappened: checkIfRemoved(input) });
  await pass(1);
  expect(ends.slice(1)).toEqual([
    ['held-back', false],
    ['answered', true],
  ]);
  expect(await readDishes()).toEqual(['blistered-broccoli-101']);
});

it.each([
  ['a customer, who may have filled the cart on another phone', ann, ['held-back', false], ['Cart']],
  ['a guest, who needn’t wait for a read', null, ['answered', true], ['AddLineItemToCart']],
])('judges the cart again before each addition of %s', async (_, currentCustomer, end, requests) => {
  const { run, ends, sandbox, client, answers, names } = start();
  answers.customer = { data: { currentCustomer } };
  await client.query(CustomerDocument, {});
  run(northPier);
  await pass(1);
  await sandbox.addDish('north-pier-102');
  const before = names().length;
  run({ ...northPier, checkIfWelcome: (cart) => cart?.restaurant.slug === 'hudson-square' });
  await pass(1);
  expect([ends[1], names().slice(before)]).toEqual([end, requests]);
});

describe('the edit of a dish', () => {
  /** Puts a dish with avocado into the cart. Gives its edits, and a function that tells how it is on the server. */
  async function startWithAvocado() {
    const api = start();
    await api.sandbox.addDish('north-pier-101', { additions: ingredients('avocado', 'mint') });
    api.queue.refresh();
    await pass(1);
    const lineItemId = (await api.sandbox.cart())?.lineItems[0]?.id ?? '';
    const edit = (change: { quantity?: number; additions?: string[] }): CartChange => ({
      document: EditLineItemInCartDocument,
      variables(cart) {
        const { quantity = 1, addedIngredients = [] } = cart?.lineItems[0] ?? {};
        const kept = addedIngredients.map(({ id }) => ({ ingredientId: id }));
        const additions = change.additions ? ingredients(...change.additions) : kept;
        const unchanged = { removals: [], substitutions: [], mixedDressingDetails: [] };
        const input = { productId: 'north-pier-101', lineItemId, quantity: change.quantity ?? quantity, additions };
        return { input: { ...input, ...unchanged } };
      },
    });
    const readDish = () =>
      api.sandbox.ask<{ lineItems: unknown[] }>('{ cart { lineItems { quantity addedIngredients { name } } } }');
    return { ...api, edit, readDish };
  }
  const dish = (quantity: number, ...names: string[]) => ({
    lineItems: [{ quantity, addedIngredients: names.map((name) => ({ name })) }],
  });

  it.each([
    ['a quantity, then the ingredients', [{ quantity: 3 }, { additions: ['mint'] }], dish(3, 'Fresh Mint')],
    ['the ingredients, then a quantity', [{ additions: ['mint'] }, { quantity: 3 }], dish(3, 'Fresh Mint')],
    ['the ingredients twice', [{ additions: ['avocado'] }, { additions: [] }], dish(1)],
  ])('is not undone by an older one that arrives late: %s', async (_, [old = {}, newer = {}], wanted) => {
    const { run, edit, readDish, rules } = await startWithAvocado();
    rules.add({ operation: 'EditLineItemInCart', delayMs: 20_000, times: 1 });
    run(edit(old));
    await pass(9);
    run(edit(newer));
    await pass(30);
    expect(await readDish()).toEqual(wanted);
  });

  it('does not count as done when an older one arrives in its place', async () => {
    const { run, edit, ends, rules } = await startWithAvocado();
    for (const [quantity, delayMs] of [
      [2, 12_000],
      [3, 30_000],
    ] as const) {
      rules.add({ operation: 'EditLineItemInCart', delayMs, times: 1 });
      run(edit({ quantity }));
      await pass(9);
    }
    expect(ends).toEqual([
      ['unknown', false],
      ['unknown', false],
    ]);
  });

  it('is repeated before a later one, not over it', async () => {
    const { run, edit, readDish, rules } = await startWithAvocado();
    rules.add({ operation: 'EditLineItemInCart', delayMs: 20_000, times: 1 });
    run(edit({ quantity: 3 }));
    await pass(9);
    run(edit({ additions: ['mint'] }));
    await pass(11.5);
    rules.add({ operation: 'Cart', delayMs: 3000 });
    await pass(5);
    run(edit({ additions: [] }));
    await pass(40);
    expect(await readDish()).toEqual(dish(3));
  });

  it.each([
    ['got lost', { fail: 'network' as const }],
    ['arrives late', { delayMs: 20_000 }],
  ])('counts as the newest when it comes from another window, also after one that %s', async (_, old) => {
    const { run, edit, readDish, rules, ...api } = await startWithAvocado();
    rules.add({ operation: 'EditLineItemInCart', times: 1, ...old });
    run(edit({ additions: ['avocado'] }));
    await pass(9);
    run(edit({ additions: [] }));
    await pass(1);
    start({ ...api, rules }).run(edit({ additions: ['mint'] }));
    await pass(30);
    expect(await readDish()).toEqual(dish(1, 'Fresh Mint'));
  });

  it.each([
    ['before', dish(3, 'Fresh Mint')],
    ['after', dish(1, 'Fresh Mint')],
  ])('is not undone by a late one when the page is loaded anew %s it', async (moment, wanted) => {
    const { run, edit, readDish, rules, answer, ...api } = await startWithAvocado();
    rules.add({ operation: 'EditLineItemInCart', delayMs: 20_000, times: 1 });
    run(edit({ quantity: 3 }));
    await pass(9);
    const old = api.requests.find(({ name }) => name === 'EditLineItemInCart');
    const newer = edit({ additions: ['mint'] });
    if (moment === 'after') run(newer);
    await pass(1);

    jest.clearAllTimers();
    const page = start({ ...api, rules, answer });
    if (moment === 'before') page.run(newer);
    await pass(1);
    await answer(EditLineItemInCartDocument)({ variables: old?.variables ?? {} });
    await pass(10);
    expect(await readDish()).toEqual(wanted);
  });

  it.each(['{', 'null', '[null]'])('needs no notes that can be read: %s', async (text) => {
    setStoredText(customerNotes.cartEdits, text);
    const { run, edit, readDish } = await startWithAvocado();
    run(edit({ additions: ['mint'] }));
    await pass(1);
    expect(await readDish()).toEqual(dish(1, 'Fresh Mint'));
  });

  it.each([
    ['during a read', { delayMs: 5000 }],
    ['which cuts off a read', { delayMs: 1000, fail: 'network' as const }],
  ])('is sent at once when the app is left, %s', async (_, read) => {
    const { run, edit, readDish, rules } = await startWithAvocado();
    rules.add({ operation: 'Cart', ...read });
    run(edit({ additions: ['mint'] }));
    await pass(1);
    jest.spyOn(document, 'visibilityState', 'get').mockReturnValue('hidden');
    document.dispatchEvent(new Event('visibilitychange'));
    await pass(0.1);
    expect(await readDish()).toEqual(dish(1, 'Fresh Mint'));
  });
});
