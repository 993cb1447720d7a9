/*
 * Checks the path from typed text to a found place, its Google answers and the restaurant that
 * delivers there. The tests share one world and read the real lists of streets and regions, so a
 * change to those lists can change the results expected here.
 */
import { deliveryTo } from '../restaurants/deliveryTo.ts';
import { createWorld } from '../world.ts';
import { findPlaceById, findPlaces } from './findPlaces.ts';
import { geocode, predict } from './googleAnswers.ts';
import { lineOf } from './place.ts';

const { restaurants, people } = createWorld();
const streetsOf = (text: string) => findPlaces(text, 'houses').map(lineOf);

// 31 isn't listed for Tinker St but lies between 5 and 300, so a house is made for it. 900 lies
// beyond the end, and none of the listed houses has a word that begins with it. 10013 has five
// digits, too many for a house number, and so matches as a zip code.
test.each([
  ['31 tink', ['31 Tinker St']],
  ['Tinker Street, Brooklyn', ['5 Tinker St', '112 Tinker St', '300 Tinker St']],
  ['900 tinker', []],
  ['10013', ['1 Lamplighter St', '27 Lamplighter St', '90 Lamplighter St']],
  ['34 ropemaker', ['34 Ropemaker Ln Apt 1', '34 Ropemaker Ln Apt 2']],
  ['ferry', ['Ferry Steps']],
  ['', []],
])('"%s" finds %j', (text, streets) => {
  expect(streetsOf(text)).toEqual(streets);
});

// Undefined means that no restaurant's couriers reach the house.
test.each([
  ['48 Perry', 'Hudson Square'],
  ['58 Larkspur', 'Back Bay'],
  ['820 Freight', 'West Loop'],
  ['73 Old Montauk', undefined],
  ['84 Ice Pond', undefined],
  ['1 Lighthouse', undefined],
])('to %s delivers %s', (text, name) => {
  const [house] = findPlaces(text, 'houses');
  expect(house && deliveryTo(house, restaurants)?.name).toBe(name);
});

test('each suggestion leads to its place, also that of a saved address', () => {
  const { predictions } = predict(new URLSearchParams({ input: '49 perry st' }));
  const [house] = predictions;
  expect(house).toMatchObject({
    description: '49 Perry St, New York, NY, USA',
    matched_substrings: [{ offset: 0 }, { offset: 3 }, { offset: 9 }],
  });
  const { results } = geocode(new URLSearchParams({ place_id: house?.place_id ?? '' }));
  expect(results[0]).toMatchObject({
    formatted_address: '49 Perry St, New York, NY 10014, USA',
    types: ['street_address'],
  });

  // The two flats have ids of their own, but the lookup cuts off the ending "-apt-1" or "-apt-2".
  const flats = predict(new URLSearchParams({ input: '34 ropemaker' })).predictions;
  const houses = flats.map(({ place_id }) => geocode(new URLSearchParams({ place_id })).results[0]?.place_id);
  expect(houses).toEqual(['place-34-ropemaker-ln', 'place-34-ropemaker-ln']);

  const saved = people.customers.flatMap(({ addresses }) => addresses);
  // Two digits allow a difference of less than 0.005 degrees. An id that finds no place gives
  // undefined and fails.
  expect(saved.map(({ googlePlaceId }) => findPlaceById(googlePlaceId ?? '')?.latitude)).toEqual(
    saved.map(({ latitude }) => expect.closeTo(latitude, 2)),
  );
});
