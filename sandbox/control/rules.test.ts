import { executeApiRequest } from '../order-api/execute.ts';
import { TestApi } from '../orders/testApi.ts';
import { Rules } from './rules.ts';

test.each([
  ['cart.lineItems.1.product.asset', [{ url: expect.any(String) }, null]],
  ['cart.lineItems.1.product.name', undefined],
])('fails %s alone, and the records that need it', async (failField, assets) => {
  const api = new TestApi();
  await api.addDish('north-pier-101');
  await api.addDish('copper-kettle-101');
  const rules = new Rules();
  rules.add({ operation: 'Cart', failField });
  const { data, errors } = await executeApiRequest(
    { query: 'query Cart { cart { lineItems { product { name asset { url } } } } }' },
    { world: api.world, session: api.world.people.sessionFor(api.csrf), identityToken: '', origin: 'http://sandbox' },
    rules,
  );
  const cart = data?.cart as { lineItems: { product: { asset: unknown } }[] } | null;
  expect(cart?.lineItems.map(({ product }) => product.asset)).toEqual(assets);
  expect(errors?.map(({ path }) => path?.join('.'))).toEqual([failField]);
});

test('tells "none" as another order API might', async () => {
  const api = new TestApi();
  const rules = new Rules();
  rules.answersOtherwise = true;
  const ask = (query: string) => {
    const session = api.world.people.sessionFor(api.csrf);
    return executeApiRequest({ query }, { world: api.world, session, identityToken: '', origin: '' }, rules);
  };
  expect(await ask('{ cart { id } }')).toMatchObject({ data: { cart: null }, errors: [{ path: ['cart'] }] });
  await api.addDish('north-pier-101');
  const cart = await api.cart();
  expect(await ask(`{ cart { id } orderStatus(orderId: "${cart?.id}") { __typename } }`)).toEqual({
    data: { cart: { id: cart?.id }, orderStatus: { __typename: 'OrderStatus' } },
  });
  api.world.people.signInAs(api.csrf, 'new');
  expect(await ask('{ giftCardPurchaseHistory { __typename } }')).toEqual({ data: { giftCardPurchaseHistory: null } });
});
