import { telemetryLocationFromInput, telemetryProductFromInput } from './telemetryFromInput';

it('describes a changed dish in dollars and by its ingredients', () => {
  const product = { id: 'p1', categoryId: 'salads', cost: 995, ingredients: [{ name: 'Kale' }, { name: '' }] };
  const modifications = { additions: [{ ingredientId: 'i1' }, {}], removals: [], substitutions: null };
  expect(telemetryProductFromInput(product, modifications)).toMatchObject({
    category: 'salads',
    cost: 9.95,
    customized: true,
    additions: ['i1', ''],
    removals: [],
    ingredients: ['Kale'],
    isRecommended: false,
    recommendation: null,
  });
});

it('gives every field a value', () => {
  const product = telemetryProductFromInput({ name: 'Personalized Bowl' });
  expect(product).toMatchObject({ cost: 0, quantity: 0, customized: false, isRecommended: true });
  expect(Object.values(product)).not.toContain(undefined);
});

it('uses the place id of a suggested place', () => {
  const place = { googlePlaceId: 'g1', name: 'Mill Lane', zipCode: '10001' };
  expect(telemetryLocationFromInput(place)).toEqual({ id: 'g1', name: 'Mill Lane', city: '', state: '', zip: '10001' });
});
