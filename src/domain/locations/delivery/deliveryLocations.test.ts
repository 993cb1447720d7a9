import { fetchAddresses } from '@/domain/addresses/saving/fetchAddresses';
import {
  addNewDeliveryAddress,
  addNewDeliveryAddressV2,
  getDefaultDeliveryLocation,
} from '../machine/locationSearchActors';
import { openOutsideWorld } from '../testing/openOutsideWorld';
import { convertToAddressDetails, getCustomerDeliveryAddresses } from './existingDeliveryAddress';
import { getDeliveryAddressPredictions, getRadarDeliveryAddressPredictions } from './getDeliveryAddressPredictions';
import { getDeliveryLocationByPlaceId, getDeliveryLocationDetailsByAddress } from './getDeliveryLocation';

/** Opens June's home: one building in which she has saved two flats. */
function openHouse() {
  const world = openOutsideWorld({ signedInAs: 'regular' });
  const { people } = world.sandbox.world;
  const addresses = people.addressesOf(people.sessionFor(world.sandbox.csrf));
  const home = addresses.find(({ name }) => name === 'home');
  if (home) addresses.push({ ...home, id: '2099', name: 'Grandma', secondaryStreet: 'Apt 1' });
  return { ...world, addresses };
}

const radarAddress = {
  street: '48 Perry St.',
  city: 'New York',
  state: 'NY',
  zipCode: '10014',
  country: 'US',
  latitude: 40.7355,
  longitude: -74.0027,
};

afterEach(() => jest.restoreAllMocks());

describe('a delivery', () => {
  it('to a saved flat belongs to this flat, though the neighbor has the same place', async () => {
    const { client } = openHouse();
    const grandma = (await getCustomerDeliveryAddresses(client)).find(({ id }) => id === '2099');
    const addressDetails = grandma && convertToAddressDetails(grandma);
    expect(await getDeliveryLocationByPlaceId({ client, addressDetails })).toMatchObject({
      isDelivery: true,
      addressId: '2099',
      name: 'Grandma',
      address: '48 Perry St, New York, NY 10014',
      estimatedDeliveryTime: '25-35',
      restaurantSlug: 'hudson-square',
    });
  });

  it.each([
    ['a saved place', 'place-perry-street', { addressId: '2001', name: 'home' }],
    ['a new place', 'place-49-perry-st', { addressId: '', name: '', restaurantSlug: 'hudson-square' }],
    ['a street without a house', 'place-ferry-steps', { street: 'Ferry Steps', isStreetIncomplete: true }],
  ])('to %s that Google suggests', async (_, googlePlaceId, expected) => {
    const { client } = openHouse();
    expect(await getDeliveryLocationByPlaceId({ client, googlePlaceId })).toMatchObject(expected);
  });

  it.each([
    ['Apt 2', { addressId: '2098' }],
    ['Apt 1', { addressId: '', secondaryStreet: 'Apt 1' }],
  ])('to %s goes to the saved flat only if it is the same', async (flat, expected) => {
    const { client, addresses } = openHouse();
    const [home] = addresses;
    const house = { street: '34 Ropemaker Ln', city: 'Brooklyn', zipCode: '11201' };
    const place = { ...house, googlePlaceId: 'place-34-ropemaker-ln' };
    if (home) addresses.push({ ...home, ...place, id: '2098', secondaryStreet: '#2' });

    const [google] = await getDeliveryAddressPredictions(client, `34 ropemaker ${flat}`);
    const question = { client, googlePlaceId: google?.id, googlePlaceAddress: google?.description };
    expect(await getDeliveryLocationByPlaceId(question)).toMatchObject(expected);

    const [radar] = await getRadarDeliveryAddressPredictions(client, `34 ropemaker ${flat}`);
    const address = { ...radarAddress, ...house, formattedAddress: radar?.address };
    expect(await getDeliveryLocationDetailsByAddress({ client, address })).toMatchObject(expected);
  });

  it('from a closed kitchen has no estimate', async () => {
    const { client, sandbox } = openHouse();
    for (const restaurant of sandbox.world.restaurants) restaurant.hours = [];
    const location = await getDeliveryLocationByPlaceId({ client, googlePlaceId: 'place-perry-street' });
    expect(location).toMatchObject({ isClosed: true, estimatedDeliveryTime: undefined });
  });

  it('is not possible in some places', async () => {
    const { client } = openHouse();
    const nobody = await getDeliveryLocationByPlaceId({ client, googlePlaceId: 'place-montauk' });
    expect(nobody).toMatchObject({ name: '', restaurantId: '', zipCode: '11954' });
    expect(nobody).not.toHaveProperty('restaurantSlug');
  });

  it.each([
    ['10014', { addressId: '2001', name: 'home' }, 10014],
    ['02116', { addressId: '' }, 2116],
    ['', { addressId: '' }, 0],
    ['W1A 1AA', { addressId: '' }, undefined],
  ])('to an address from Radar with the zip code "%s"', async (zipCode, expected, zipcode) => {
    const { client, questions } = openHouse();
    const address = { ...radarAddress, zipCode };
    expect(await getDeliveryLocationDetailsByAddress({ client, address })).toMatchObject(expected);
    const input = { lat: 40.7355, lon: -74.0027, address1: '48 Perry St.', city: 'New York', state: 'NY', zipcode };
    expect(questions[0]).toEqual({ name: 'DeliveryLocationByAddressV2', variables: { input } });
  });

  it('is unknown while the API fails', async () => {
    const { client, rules } = openHouse();
    rules.add({ operation: 'DeliveryLocationByAddressV2', fail: 'error' });
    await expect(getDeliveryLocationDetailsByAddress({ client, address: radarAddress })).rejects.toThrow(
      'Failed to get delivery location',
    );
  });
});

describe('the default address', () => {
  it.each([
    ['that of the last store', '2099', [], '2099'],
    ['that of the last order', 'deleted', [], '2001'],
    ['that of an order before, when the last one’s is deleted', undefined, ['2001'], '2003'],
    ['the first', undefined, ['2001', '2003'], '2002'],
  ])('is %s', async (_, lastInteractedStoreAddressId, deletedIds, addressId) => {
    const { client, addresses } = openHouse();
    for (const id of deletedIds)
      addresses.splice(
        addresses.findIndex((address) => address.id === id),
        1,
      );
    expect(await getDefaultDeliveryLocation({ client, lastInteractedStoreAddressId })).toMatchObject({ addressId });
  });

  it('is the one of the cart, if there is one', async () => {
    const { client, sandbox } = openHouse();
    const delivery = { addressId: '2002', vendor: '', vendorRestaurantId: '', tip: 0 };
    await sandbox.addDish('north-pier-101', { deliveryOrderDetails: delivery });
    expect(await getDefaultDeliveryLocation({ client, lastInteractedStoreAddressId: '2099' })).toMatchObject({
      addressId: '2002',
      name: 'work',
    });
  });

  it('is undefined for a guest, whose orders are not read', async () => {
    const { client, questions } = openOutsideWorld();
    expect(await getDefaultDeliveryLocation({ client })).toBeUndefined();
    expect(questions.map(({ name }) => name)).toEqual(['ActiveCartDeliveryDetails', 'CustomerAddresses']);
  });
});

describe('a new address', () => {
  it.each([
    ['Google', addNewDeliveryAddress],
    ['Radar', addNewDeliveryAddressV2],
  ])('from %s is immediately in the list of saved ones', async (_, addAddress) => {
    const { client } = openHouse();
    const known = await getCustomerDeliveryAddresses(client);
    const location = await getDeliveryLocationByPlaceId({ client, googlePlaceId: 'place-49-perry-st' });
    const id = await addAddress(client, location && { ...location, name: 'Gym' });
    const listed = await getCustomerDeliveryAddresses(client);
    expect(listed).toHaveLength(known.length + 1);
    expect(listed).toContainEqual(
      expect.objectContaining({ id, name: 'Gym', street: '49 Perry St', deliveryPreference: 'LEAVE_AT_DOOR' }),
    );
  });

  it.each([
    ['the answer got lost', /addDeliveryAddress/],
    ['the customer tries again after a while without a network', /./],
  ])('is saved once when %s', async (_, lost) => {
    const { client } = openHouse();
    const known = await getCustomerDeliveryAddresses(client);
    const location = await getDeliveryLocationByPlaceId({ client, googlePlaceId: 'place-49-perry-st' });
    const { fetch } = globalThis;
    globalThis.fetch = async (...request) => {
      const answer = await fetch(...request);
      if (lost.test(String(request[1]?.body))) throw new Error('Connection reset');
      return answer;
    };
    const save = () => addNewDeliveryAddressV2(client, location && { ...location, name: 'Gym' });
    const firstTry = await save().catch(() => undefined);
    globalThis.fetch = fetch;
    const id = firstTry ?? (await save());
    const listed = (await fetchAddresses(client))?.map((address) => address.id);
    expect(listed?.filter((each) => !known.some((address) => address.id === each))).toEqual([id]);
  });

  it('is saved once when it is sent again before the answer', async () => {
    const { client } = openHouse();
    const known = await getCustomerDeliveryAddresses(client);
    const location = await getDeliveryLocationByPlaceId({ client, googlePlaceId: 'place-49-perry-st' });
    const save = () => addNewDeliveryAddress(client, location && { ...location, name: 'Gym' });
    const [id, sameId] = await Promise.all([save(), save()]);
    expect(sameId).toBe(id);
    expect(await getCustomerDeliveryAddresses(client)).toHaveLength(known.length + 1);
  });

  const served = { id: 'p', name: 'Gym', address: '', restaurantId: '1', restaurantName: '', restaurantSlug: 'soho' };
  it.each([
    [{ ...served, restaurantSlug: '' }, 'Delivery location was not provided'],
    [served, 'Delivery location does not have a zip code'],
    [{ ...served, zipCode: '10014' }, 'Delivery location is missing required address fields'],
  ])('needs everything that a courier needs: %#', async (location, message) => {
    const { client, questions } = openHouse();
    await expect(addNewDeliveryAddressV2(client, location)).rejects.toThrow(message);
    expect(questions).toEqual([]);
  });

  it.each([
    ['refused', { member: { __typename: 'InvalidAddress' } }],
    ['signed-out', { fail: 'signed-out' }],
    // The API didn't get it. The app can't know that.
    ['unanswered', { fail: 'network' }],
  ] as const)('tells why it isn’t saved: %s', async (reason, answer) => {
    const { client, rules } = openHouse();
    const location = await getDeliveryLocationByPlaceId({ client, googlePlaceId: 'place-49-perry-st' });
    rules.add({ operation: 'addDeliveryAddress', ...answer });
    await expect(addNewDeliveryAddress(client, location)).rejects.toMatchObject({ reason });
  });
});

it('shows the names that the customer gave to suggested addresses', async () => {
  const { client } = openHouse();
  expect(await getDeliveryAddressPredictions(client, '48 perry')).toEqual([
    {
      id: 'place-perry-street',
      name: 'home',
      address: '48 Perry St, New York, NY',
      description: '48 Perry St, New York, NY, USA',
      matchedSubstrings: expect.any(Array),
    },
  ]);
  expect(await getRadarDeliveryAddressPredictions(client, 'perry', '40.7,-74')).toMatchObject([
    { id: '2-perry-st-new-york-ny-10014-usa', name: '', address: '2 Perry St, New York, NY 10014' },
    { id: '2001', name: 'home', zipCode: '10014' },
    { name: '' },
  ]);
  // The search result tells that the house number is missing.
  expect(await getRadarDeliveryAddressPredictions(client, 'ferry steps')).toMatchObject([
    { street: 'Ferry Steps', isStreetIncomplete: true },
  ]);
});
