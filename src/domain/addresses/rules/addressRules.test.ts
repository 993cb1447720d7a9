/*
 * Checks the rules for duplicate places, for names and for the form's first values, as tables of
 * plain inputs and results. These functions need no client and no rendering, so nothing is mocked.
 * For places, each row overlays a few fields on one base address.
 */
import { checkAddressNames } from './checkAddressNames';
import { getAddressDuplicateByLocation } from './getAddressDuplicateByLocation';
import { getAddressStartValues } from './getAddressStartValues';

/**
 * The cast widens `secondaryStreet`, so that rows may replace the empty text with null.
 */
const saved = {
  id: '1',
  name: 'home',
  googlePlaceId: 'place-1',
  street: '48 Perry St',
  secondaryStreet: '' as string | null,
  zipCode: '10014',
};

describe('a place that is saved already', () => {
  // Without an id and with a name of its own, this address is exempt by neither rule, so a row has
  // to bring the exemption itself.
  const other = { ...saved, id: undefined, name: 'Gym' };

  // The columns are the changes to the checked address, the changes to the saved one, and whether
  // the two count as duplicates. With a shared Google id only the flats are compared, loosely:
  // "#3B" equals "Apt 3b". Without one, street, flat and zip code must be strictly equal, so an
  // empty flat and null differ.
  it.each([
    ['the same place', {}, {}, true],
    ['the address that is being edited', { id: '1' }, {}, false],
    ['the same name', { name: 'home' }, {}, false],
    ['the same name in capitals', { name: 'HOME' }, {}, true],
    ['no names', { name: '' }, { name: '' }, true],
    ['one place, written differently', { street: '48 Perry Street' }, {}, true],
    ['places that Radar found, written alike', { googlePlaceId: '' }, { googlePlaceId: '' }, true],
    ['places that Radar found, written differently', { googlePlaceId: '', street: '48 perry st' }, {}, false],
    ['another apartment', { googlePlaceId: '', secondaryStreet: '3B' }, {}, false],
    ['another apartment of one place', { secondaryStreet: '3B' }, {}, false],
    [
      'one apartment of one place, written differently',
      { secondaryStreet: '#3B' },
      { secondaryStreet: 'Apt 3b' },
      true,
    ],
    ['an empty apartment and none', { googlePlaceId: '' }, { secondaryStreet: null }, false],
    ['no apartments', { googlePlaceId: '', secondaryStreet: null }, { secondaryStreet: null }, true],
    ['another zip code', { googlePlaceId: '', zipCode: '10013' }, {}, false],
  ])('%s', (_, checked, known, isDuplicate) => {
    // The first address must never be the match. Its Google id is empty, and two empty ids don't
    // count as one place, so the rows without an id also show that the search goes on to the
    // second address.
    const addresses = [
      { ...saved, id: '2', googlePlaceId: '', street: 'Elsewhere' },
      { ...saved, ...known },
    ];
    const duplicate = getAddressDuplicateByLocation({ addresses, addressToCheck: { ...other, ...checked } });
    expect(duplicate).toBe(isDuplicate ? addresses[1] : undefined);
  });
});

// An empty name that another address also has is a duplicate, since that check runs before the one
// for a missing name. A saved name of null equals no text, not even the empty one.
it.each([
  ['Gym', [], undefined],
  ['WORK', ['work'], 'duplicate'],
  ['', ['work', null], 'missing'],
  ['', [''], 'duplicate'],
])('finds the errors of the name "%s" beside %j', (addressName, names, nameProblem) => {
  const addresses = names.map((name, index) => ({ id: String(index), name }));
  const question = { addressName, isCustomNameTouched: true, addresses };
  expect(checkAddressNames(question).nameProblem).toBe(nameProblem);
  expect(checkAddressNames({ ...question, isCustomNameTouched: false }).nameProblem).toBeUndefined();
});

it('lets only one address be called "Home", but the edited one may keep its name', () => {
  // Without an `addressId` the form holds a new address, so "Home" counts as taken, whatever its
  // capitals.
  const question = { addressName: '', isCustomNameTouched: false, addresses: [{ id: '1', name: 'Home' }] };
  expect(checkAddressNames(question)).toMatchObject({ hasHomeAddress: true, hasWorkAddress: false });
  expect(checkAddressNames({ ...question, addressId: '1' })).toMatchObject({ hasHomeAddress: false });
});

// Here names are compared exactly, unlike in `checkAddressNames`: a saved "Home" leaves "home"
// free, and opening it gives the custom type. An address whose name is null gets the next free
// name, like a new one.
it.each([
  [undefined, [], 'home', 'home'],
  [undefined, ['Home', 'work'], 'home', 'home'],
  [undefined, ['home'], 'work', 'work'],
  [undefined, ['home', 'work'], 'custom', ''],
  [{ name: 'Home' }, [], 'custom', 'Home'],
  [{ name: 'work' }, ['work'], 'work', 'work'],
  [{ name: null }, ['home'], 'work', 'work'],
])('opens the address %j beside %j with the type "%s"', (address, names, addressType, name) => {
  const addresses = names.map((each) => ({ name: each }));
  expect(getAddressStartValues(address, addresses)).toMatchObject({ addressType, name, secondaryStreet: '' });
});
