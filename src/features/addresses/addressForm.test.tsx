/*
 * Tests the address form together with its dialog and its saving, against a faked order API and
 * faked place services. Time is faked as well: the helpers act on the screen and then let a second
 * pass, so that delayed searches and answers arrive before the next step. `AddressPage` covers
 * adding an address and `EditPage` covers changing or removing one. Several tests hold an answer
 * back and release it later, to fix the order in which things happen. Tracked events are collected
 * across the whole app, so they are emptied before each test.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { useState } from 'react';
import { Pressable, Text } from 'react-native';

import { useAddressHandlers } from '@/domain/addresses/saving/useAddressHandlers';
import { useIsRadarUsed } from '@/domain/addresses/useIsRadarUsed';
import { useCart } from '@/domain/cart/useCart';
import { useCustomer } from '@/domain/customer/customer';
import { ann } from '@/domain/session/testing/ann';
import type { AddressFragment } from '@/order-api/documents/CustomerData.generated';
import { fakeOrderApi } from '@/order-api/testing/fakeOrderApi';
import { fetchGeoData, type GeocodingResult, type GeoDataQuery } from '@/services/places/fetchGeoData';
import { fetchPredictions } from '@/services/places/fetchPredictions';
import { fetchRadarPredictions } from '@/services/places/fetchRadarPredictions';
import { NoticeBannersOverlay } from '@/ui/notice-banners/NoticeBannersOverlay';
import { AppProviders } from '@/ui/testing/AppProviders';
import { readTrackedEvents } from '@/ui/testing/readTrackedEvents';
import { renderInApp } from '@/ui/testing/renderInApp';

import { geocode, predict } from '../../../sandbox/places/googleAnswers';
import { autocomplete } from '../../../sandbox/places/radarAnswers';
import { AddressAddModal } from './AddressesScreen';
import { AddressForm } from './form/AddressForm';

// The dialog shows itself only on a focused screen, and these tests render no navigator that could
// give it the focus. The rest of expo-router stays real.
jest.mock('expo-router', () => ({ ...jest.requireActual('expo-router'), useIsFocused: () => true }));
jest.mock('@/domain/addresses/useIsRadarUsed', () => ({ useIsRadarUsed: jest.fn() }));
// Only the hook is replaced; the module's other exports keep working for the code that imports
// them.
jest.mock('@/domain/cart/useCart', () => ({ ...jest.requireActual('@/domain/cart/useCart'), useCart: jest.fn() }));
jest.mock('@/domain/customer/customer', () => ({
  ...jest.requireActual('@/domain/customer/customer'),
  useCustomer: jest.fn(),
}));
// The three place services are mocked without a factory, so their functions return undefined until
// `beforeEach` gives them answers.
jest.mock('@/services/places/fetchGeoData');
jest.mock('@/services/places/fetchPredictions');
jest.mock('@/services/places/fetchRadarPredictions');

/**
 * The one address on file in most tests. Its name and place matter: tests check that the same
 * place is not saved twice, and that unchanged parts survive an edit.
 */
const home: AddressFragment = {
  __typename: 'Address',
  id: '2001',
  name: 'home',
  street: '48 Perry St',
  secondaryStreet: '',
  city: 'New York',
  state: 'NY',
  country: 'United States',
  zipCode: '10014',
  deliveryPreference: 'DOOR',
  googlePlaceId: 'place-perry-street',
  latitude: 40.73573,
  longitude: -74.00247,
  notes: '',
};
/**
 * The API's reply to a saved address. Its id differs from that of `home`, so that the two can be
 * in one list.
 */
const added = { __typename: 'AddAddressSuccess', address: { ...home, id: '7' } };

/** Google's answer about a place, without the component `missing`. */
function lookUp({ placeId }: GeoDataQuery, missing = ''): { results: GeocodingResult[] } {
  // The query is rebuilt as URL parameters because the sandbox answers take those.
  const answer = JSON.stringify(geocode(new URLSearchParams({ place_id: placeId })));
  // Works on the JSON text: for 'street_number', the first `["street_number"]` becomes `[]`. The
  // component is still in the answer, but nothing marks it as a house number any more.
  return JSON.parse(answer.replace(`["${missing}"]`, '[]'));
}

// Sets the usual case, which a test can override before it renders: Google finds the places, the
// bag is empty, and `home` is on file.
beforeEach(() => {
  jest.useFakeTimers();
  jest.mocked(useIsRadarUsed).mockReturnValue(false);
  // The cast allows an object with just the parts that these tests need.
  jest.mocked(useCart).mockReturnValue({ isCartEmpty: true } as never);
  jest.mocked(useCustomer).mockReturnValue({ customer: { addresses: [home] } } as never);
  jest.mocked(fetchPredictions).mockImplementation(async ({ input }) => predict(new URLSearchParams({ input })));
  jest.mocked(fetchGeoData).mockImplementation(async (query) => lookUp(query));
  jest
    .mocked(fetchRadarPredictions)
    .mockImplementation(async ({ query }) => autocomplete(new URLSearchParams({ query })) as never);
  // Discards events left over from an earlier test, since many tests compare the full list.
  readTrackedEvents();
});
afterEach(() => jest.useRealTimers());

/**
 * Moves the fake clock on by a second and lets promises settle between the timers. `act` makes
 * React apply the resulting updates before the test goes on.
 */
const settle = () => act(() => jest.advanceTimersByTimeAsync(1000));
/**
 * Fails unless exactly one element matches, so a test also notices a control that is missing or
 * shown twice.
 */
const press = async (role: string, name: string | RegExp) => {
  fireEvent.click(screen.getByRole(role, { name }));
  await settle();
};
/**
 * Types without picking anything. The pause afterwards gives the suggestions time to arrive.
 */
const search = async (text: string) => {
  fireEvent.change(screen.getByLabelText('Delivery address'), { target: { value: text } });
  await settle();
};
/**
 * Types a text and then presses a suggestion. The default pattern works only when the text yields
 * a single suggestion; otherwise a test must pass a narrower name.
 */
const pick = async (text: string, name: string | RegExp = /^Select/) => {
  await search(text);
  await press('button', name);
};
const save = () => press('button', 'Submit address form');
/**
 * Reads the ARIA state of the button. If the button isn't on the screen, this throws instead of
 * returning false.
 */
const canSave = () => screen.getByRole('button', { name: 'Submit address form' }).ariaDisabled !== 'true';
const getField = () => (screen.getByLabelText('Delivery address') as HTMLInputElement).value;

/**
 * Keeps the dialog's open state as a real screen would, so that tests can see it close and can
 * open it again.
 */
function AddressPage() {
  const [isOpen, setIsOpen] = useState(true);
  return (
    <>
      <Pressable role="button" onPress={() => setIsOpen(true)}>
        <Text>Add new address</Text>
      </Pressable>
      <AddressAddModal visible={isOpen} onRequestClose={() => setIsOpen(false)} />
      <NoticeBannersOverlay />
    </>
  );
}

/**
 * Shows the form without a dialog around it and removes it on success. A test can therefore tell
 * success by the missing address field.
 */
function EditPage() {
  const [isOpen, setIsOpen] = useState(true);
  const { handleOnEdit, handleOnDelete } = useAddressHandlers({
    isOpen,
    editingAddressId: home.id,
    onSuccess: () => setIsOpen(false),
  });
  return (
    <>
      {isOpen && (
        <AddressForm
          address={home}
          editingAddressId={home.id}
          customerAddresses={[home]}
          onSubmit={handleOnEdit}
          onDelete={handleOnDelete}
        />
      )}
      <NoticeBannersOverlay />
    </>
  );
}

// Both the saving and the later look at the customer's addresses fail at first, so the app can't
// find out whether the address was stored.
it('saves an address once, even when it is unknown for a while whether it is saved', async () => {
  jest.mocked(useIsRadarUsed).mockReturnValue(false);
  const api = fakeOrderApi({ addAddress: new Error('Lost'), currentCustomer: new Error('Lost') });
  await renderInApp(<AddressPage />);
  await settle();
  await pick('112 tin');
  await save();
  // With the second that passes inside `save`, this gives the app three seconds to look for the
  // address before the message is expected.
  await settle();
  await settle();
  expect(screen.getAllByText(/We have not heard back about your address/)).not.toHaveLength(0);
  // The form must stay open while the outcome is unknown.
  expect(screen.getByLabelText('Delivery address')).toBeTruthy();

  // These values equal what the form has sent, so the address can be recognised in the customer's
  // list although its id is new.
  const place = { name: 'work', street: '112 Tinker St', zipCode: '11217', deliveryPreference: 'LEAVE_AT_DOOR' };
  const addresses = [{ ...home, ...place, id: '7' }];
  // Changes the fake's answer while the page is open: from now on the list contains the address.
  api.answers.currentCustomer = { data: { currentCustomer: { ...ann, addresses } } };
  await save();
  expect(screen.queryByLabelText('Delivery address')).toBeNull();
  // The second press closed the dialog, yet only the first one sent the address.
  expect(api.names().filter((name) => name === 'addAddress')).toHaveLength(1);
});

/**
 * The event expected for a saved address in the tests below. The API's 'LEAVE_AT_DOOR' appears in
 * lower case here.
 */
const savedEvent = ['addresses.save', { dropoffMethod: 'leave_at_door', type: 'work' }];

// Each row names the service, whether Radar is used, the field of the answer that holds the
// result, and what the input has in addition. Only Google's places have a `googlePlaceId`.
it.each([
  ['Google', false, 'addAddress', { googlePlaceId: 'place-112-tinker-st' }],
  ['Radar', true, 'addAddressV2', {}],
])('saves an address that %s found, and closes', async (_, isRadarUsed, field, place) => {
  jest.mocked(useIsRadarUsed).mockReturnValue(isRadarUsed);
  const api = fakeOrderApi({ addAddress: { data: { [field]: added } } });
  await renderInApp(<AddressPage />);
  await settle();
  await pick('112 tin');
  await save();
  expect(screen.queryByLabelText('Delivery address')).toBeNull();
  // `toEqual` ignores properties that are undefined, so for Radar this also passes if
  // `googlePlaceId` is present without a value.
  expect(api.requests.find(({ name }) => name === 'addAddress')?.variables).toEqual({
    input: {
      ...{ name: 'work', street: '112 Tinker St', secondaryStreet: '', city: 'Brooklyn', state: 'NY' },
      ...{ zipCode: '11217', country: 'United States', latitude: 40.685635, longitude: -73.976665 },
      ...{ notes: '', deliveryPreference: 'LEAVE_AT_DOOR', ...place },
    },
  });
  expect(readTrackedEvents()).toEqual([['addresses.add'], savedEvent]);
});

// The expected events differ: with Google, the event for saving precedes the failure even though
// the API refuses; with Radar, only the failure follows.
it.each([
  ['Google', false, [['addresses.add'], savedEvent]],
  ['Radar', true, [['addresses.add']]],
])('keeps the form when the API refuses what %s found', async (_, isRadarUsed, events) => {
  jest.mocked(useIsRadarUsed).mockReturnValue(isRadarUsed);
  const refusal = { __typename: 'InvalidAddress', message: 'Nobody lives there', status: '400' };
  // The refusal arrives as ordinary data with its own type name, not as a GraphQL error, and in a
  // different field for each service.
  fakeOrderApi({ addAddress: { data: { [isRadarUsed ? 'addAddressV2' : 'addAddress']: refusal } } });
  await renderInApp(<AddressPage />);
  await settle();
  await pick('112 tin');
  await save();
  const userError = "Oops, we couldn't save your address, please try again.";
  expect(screen.getAllByText(userError)).not.toHaveLength(0);
  expect(getField()).toContain('112 Tinker St');
  // The customer's message is a general one, while the tracked event also carries the type and the
  // text of the refusal, as '[InvalidAddress] Nobody lives there'.
  const failure = ['addresses.save_failed', { userError, systemError: '[InvalidAddress] Nobody lives there' }];
  expect(readTrackedEvents()).toEqual([...events, failure]);
});

it('says so when the session has ended', async () => {
  // Here the answer is a GraphQL error, and its message is what tells the app that the customer
  // must sign in again.
  fakeOrderApi({ addAddress: { errors: [{ message: 'Please login to continue' }] } });
  await renderInApp(<AddressPage />);
  await settle();
  await pick('112 tin');
  await save();
  expect(screen.getAllByText(/^You have been signed out/)).not.toHaveLength(0);
});

// The flat from a suggestion is replaced by the next pick, but a typed one outlasts a suggestion
// that has no flat.
it.each([false, true])(
  'fills in the flat of a suggestion, but keeps what was typed (Radar: %s)',
  async (isRadarUsed) => {
    jest.mocked(useIsRadarUsed).mockReturnValue(isRadarUsed);
    fakeOrderApi({});
    await renderInApp(<AddressPage />);
    await settle();
    const field = screen.getByLabelText<HTMLInputElement>('Secondary street');
    const flats: string[] = [];
    for (const text of ['34 rope', '112 tin', 'Floor 2', '112 tin', '34 rope']) {
      // 'Floor 2' goes into the second field by hand; the other texts are searched for and picked.
      if (text === 'Floor 2') fireEvent.change(field, { target: { value: text } });
      else await pick(text, /Apt 1|112 Tinker/);
      flats.push(field.value);
    }
    // Step by step: '34 rope' brings 'Apt 1', and '112 tin' has no flat and clears it. Then 'Floor
    // 2' is typed and survives '112 tin', until '34 rope' brings its own 'Apt 1' again.
    expect(flats).toEqual(['Apt 1', '', 'Floor 2', 'Floor 2', 'Apt 1']);
  },
);

it('keeps a flat that was typed while the picked place was looked up', async () => {
  // Replaced when the lookup starts. Calling it then releases the answer, so the test decides when
  // the place is found.
  let answer = () => {};
  jest
    .mocked(fetchGeoData)
    .mockImplementation((query) => new Promise((resolve) => (answer = () => resolve(lookUp(query)))));
  fakeOrderApi({});
  await renderInApp(<AddressPage />);
  await settle();
  await pick('34 rope', /Apt 1/);
  const field = screen.getByLabelText<HTMLInputElement>('Secondary street');
  // Typed while the lookup is still open. It begins like the suggestion's flat, so a late answer
  // that wrote 'Apt 1' would cut it short.
  fireEvent.change(field, { target: { value: 'Apt 1, back door' } });
  answer();
  await settle();
  // The late answer fills in the address, but leaves the flat alone.
  expect([getField(), field.value]).toEqual(['34 Ropemaker Ln, Brooklyn, NY 11201, USA', 'Apt 1, back door']);
});

// '48 perry' finds the place of `home`, which is on file already. The form must say so without
// asking the API.
it('does not save a place twice', async () => {
  const api = fakeOrderApi({});
  await renderInApp(<AddressPage />);
  await settle();
  await pick('48 perry');
  await save();
  expect(screen.getAllByText('You already have this address on file')).not.toHaveLength(0);
  expect(api.names()).not.toContain('addAddress');
  expect(readTrackedEvents()).toEqual([['addresses.add']]);
});

// Both services are made to answer without a number: Google's component loses its type, and
// Radar's addresses lose their `number`.
it.each([false, true])('saves no address without a house number (found by Radar: %s)', async (isRadarUsed) => {
  jest.mocked(useIsRadarUsed).mockReturnValue(isRadarUsed);
  jest.mocked(fetchGeoData).mockImplementation(async (query) => lookUp(query, 'street_number'));
  jest.mocked(fetchRadarPredictions).mockImplementation(async ({ query }) => {
    const { addresses } = autocomplete(new URLSearchParams({ query }));
    return { addresses: addresses.map((address) => ({ ...address, number: undefined })) } as never;
  });
  const api = fakeOrderApi({});
  await renderInApp(<AddressPage />);
  await settle();
  await pick('112 tin');
  await save();
  const userError = 'This address is not valid, please provide a street number.';
  expect(screen.getAllByText(userError)).not.toHaveLength(0);
  expect(api.names()).not.toContain('addAddress');
  // Checks for this one event among the others, not for the full list.
  expect(readTrackedEvents()).toContainEqual(['addresses.save_failed', { userError }]);
});

// A dialog is closed while its address is still being saved, and a new one is opened. The late
// success belongs to the first and must leave the second open.
it('closes no dialog that was opened after the one with the saved address', async () => {
  let answer = (_: object) => {};
  fakeOrderApi({
    addAddress: () =>
      new Promise((resolve) => {
        // Keeps the request pending until the test calls `answer`.
        answer = resolve;
      }),
  });
  await renderInApp(<AddressPage />);
  await settle();
  await pick('112 tin');
  await save();
  await press('button', 'Close dialog');
  expect(screen.queryByLabelText('Delivery address')).toBeNull();
  await press('button', 'Add new address');
  answer({ data: { addAddress: added } });
  await settle();
  // Also proves that the dialog is open, since `getField` throws when the field is missing. The
  // empty text shows that it is a fresh form.
  expect(getField()).toBe('');
});

// The same address is submitted from two screens, one after the other, while the first request is
// still pending. The second must wait for that request instead of sending its own.
it('takes over the success of the same address that another screen has sent', async () => {
  let answer = (_: object) => {};
  const api = fakeOrderApi({ addAddress: () => new Promise((resolve) => (answer = resolve)) });
  // The providers wrap every rerender and stay mounted, so what they hold outlives the single
  // page.
  const { rerender } = render(null, { wrapper: AppProviders });
  for (const visit of ['first', 'second']) {
    // A new key makes React discard the first page with its state and mount a second one.
    rerender(<AddressPage key={visit} />);
    await settle();
    await pick('112 tin');
    await save();
  }
  // One answer is enough to close the second page's dialog, although the request came from the
  // first.
  answer({ data: { addAddress: added } });
  await settle();
  expect(screen.queryByLabelText('Delivery address')).toBeNull();
  expect(api.names().filter((name) => name === 'addAddress')).toHaveLength(1);
});

describe('a saved address', () => {
  // Returns the input of the first update that was sent, or undefined if there was none.
  const getSent = (api: ReturnType<typeof fakeOrderApi>) =>
    api.requests.find(({ name }) => name === 'updateAddress')?.variables.input;
  // Unlike `search`, this lets no time pass, so the next check sees the form right after the
  // change.
  const type = (label: RegExp, text: string) =>
    fireEvent.change(screen.getByLabelText(label), { target: { value: text } });
  // The answer repeats `home` whatever was sent. The tests look at the request instead.
  const updated = { data: { updateAddress: { __typename: 'UpdateAddressSuccess', address: home } } };

  it('can be saved once something has changed, but not while the customer is still typing a new address', async () => {
    const api = fakeOrderApi({ updateAddress: updated });
    await renderInApp(<EditPage />);
    await settle();
    const steps = [canSave()];
    type(/^Delivery notes/, 'Ring twice');
    steps.push(canSave());
    for (const text of ['4', '112 tin', '']) {
      await search(text);
      steps.push(canSave());
    }
    // In order: untouched, notes changed, '4' typed, '112 tin' typed but not picked, and the
    // search text emptied. An emptied field counts as no new address, so the changed notes can be
    // saved again.
    expect(steps).toEqual([false, true, false, false, true]);
    await save();
    // The street is still the old one, because none of the searched places was picked.
    expect(getSent(api)).toMatchObject({ id: '2001', street: '48 Perry St', notes: 'Ring twice' });
  });

  // The saved place is looked up anew, and the service now says 50 Perry St. If the answer lacks
  // the house number or the zip code, the old street and zip code are both expected to stay.
  it.each([
    ['takes over what has changed about the place', undefined, '50 Perry St', '10014'],
    ['keeps its house number when the place has none', 'street_number', '48 Perry St', '10014'],
    ['keeps its zip code when the place has none', 'postal_code', '48 Perry St', '10014'],
  ])('%s', async (_, missing, street, zipCode) => {
    jest.mocked(fetchGeoData).mockImplementation(async () => lookUp({ placeId: 'place-50-perry-st' }, missing));
    const api = fakeOrderApi({ updateAddress: updated });
    await renderInApp(<EditPage />);
    await settle();
    // Without a change of its own, the form couldn't be saved at all.
    type(/^Delivery notes/, 'Ring twice');
    await save();
    expect(getSent(api)).toMatchObject({ street, zipCode, notes: 'Ring twice' });
  });

  // Two places are picked before either lookup has been answered. The answers then come in reverse
  // order, so the outdated one arrives last.
  it('moves to the place that was picked last, whichever is found first', async () => {
    // Each lookup adds a function that releases its answer, in the order in which the lookups
    // began.
    const answers: (() => void)[] = [];
    jest
      .mocked(fetchGeoData)
      .mockImplementation((query) => new Promise((resolve) => answers.push(() => resolve(lookUp(query)))));
    const api = fakeOrderApi({ updateAddress: updated });
    await renderInApp(<EditPage />);
    await settle();
    await pick('112 tin');
    await pick('5 tin');
    // Saving must wait, since the details of the picked place aren't known yet.
    expect(canSave()).toBe(false);
    // `toReversed` returns a copy. '5 tin' is answered before '112 tin', whose answer must no
    // longer change anything.
    for (const answer of answers.toReversed()) {
      answer();
      await settle();
    }
    expect(getField()).toContain('5 Tinker St');
    await save();
    expect(getSent(api)).toMatchObject({ street: '5 Tinker St', googlePlaceId: 'place-5-tinker-st' });
  });

  it('offers the suggestions again when the details of the place cannot be read', async () => {
    // Keeps the errors that this test provokes out of the output.
    jest.spyOn(console, 'error').mockImplementation();
    jest.mocked(fetchGeoData).mockRejectedValue(new Error('Lost'));
    fakeOrderApi({});
    await renderInApp(<EditPage />);
    await settle();
    await pick('112 tin');
    expect(screen.getByRole('alert').textContent).toBe('Oh no! Please try again. We’re having a connection issue.');
    // The field shows the typed text again, not the picked suggestion, and a place without details
    // can't be saved.
    expect([getField(), canSave()]).toEqual(['112 tin', false]);
    jest.mocked(fetchGeoData).mockImplementation(async (query) => lookUp(query));
    // The suggestion is pressed again without typing, which works only if the list is still on
    // offer.
    await press('button', /^Select/);
    expect([getField(), canSave()]).toEqual(['112 Tinker St, Brooklyn, NY 11217, USA', true]);
  });

  // The last column is how often the cart must be fetched again: once if a bag that isn't empty
  // goes to the removed address, and otherwise not at all. '2002' stands for an address other than
  // `home`.
  it.each([
    ['under the bag that goes there', false, home.id, false, 1],
    ['under the bag that goes elsewhere', false, '2002', false, 0],
    ['while the bag that went there is empty', false, home.id, true, 0],
    ['under the bag, with Radar', true, home.id, false, 1],
  ])('is removed %s', async (_, isRadarUsed, bagAddressId, isCartEmpty, fetches) => {
    jest.mocked(useIsRadarUsed).mockReturnValue(isRadarUsed);
    const fetchCart = jest.fn();
    const cart = { deliveryOrderDetail: { address: { id: bagAddressId } } };
    jest.mocked(useCart).mockReturnValue({ cart, isCartEmpty, fetchCart } as never);
    fakeOrderApi({ deleteAddress: { data: { deleteAddress: { __typename: 'DeleteAddressSuccess', success: true } } } });
    await renderInApp(<EditPage />);
    await settle();
    await press('button', 'Remove address');
    expect(screen.queryByLabelText('Delivery address')).toBeNull();
    expect(fetchCart).toHaveBeenCalledTimes(fetches);
    expect(readTrackedEvents()).toEqual([['addresses.view'], ['addresses.remove']]);
  });

  // The answer to the deletion gets lost, but the customer's list no longer has the address, so
  // the removal counts as done.
  it('has its restaurant looked up anew when the answer to a change got lost', async () => {
    const currentCustomer = { data: { currentCustomer: { ...ann, addresses: [] } } };
    const api = fakeOrderApi({ deleteAddress: new Error('Lost'), currentCustomer });
    await renderInApp(<EditPage />);
    await settle();
    await press('button', 'Remove address');
    expect(screen.queryByLabelText('Delivery address')).toBeNull();
    // A lost answer must still lead to a new question about which restaurant delivers to this
    // address.
    const question = {
      name: 'DeliveryLocationByAddressWithDisclosureFields',
      variables: { input: { addressId: home.id } },
    };
    expect(api.requests).toContainEqual(expect.objectContaining(question));
  });

  // The answer has the type of a success, but says `success: false`, so the type alone must not
  // count as a removal. With Google, the event for removing comes before the failure; with Radar,
  // it is missing.
  it.each([
    [false, [['addresses.view'], ['addresses.remove']]],
    [true, [['addresses.view']]],
  ])('stays when the API refuses to delete it (Radar: %s)', async (isRadarUsed, events) => {
    jest.mocked(useIsRadarUsed).mockReturnValue(isRadarUsed);
    fakeOrderApi({
      deleteAddress: { data: { deleteAddress: { __typename: 'DeleteAddressSuccess', success: false } } },
    });
    await renderInApp(<EditPage />);
    await settle();
    await press('button', 'Remove address');
    const userError = "Oops, we couldn't remove your address, please try again.";
    expect(screen.getAllByText(userError)).not.toHaveLength(0);
    expect(readTrackedEvents()).toEqual([...events, ['addresses.save_failed', { userError }]]);
  });
});

// Choosing 'custom' moves the focus to the name field and shows at once that a name is needed,
// before anything is typed.
it('asks for a name as soon as an address is neither home nor work', async () => {
  fakeOrderApi({});
  await renderInApp(<AddressPage />);
  await settle();
  await pick('112 tin');
  await press('radio', 'Address type, custom');
  expect(document.activeElement).toBe(screen.getByLabelText('Custom Name'));
  expect(screen.getByText('Please inform a custom name for this address')).toBeTruthy();
  const steps = [canSave()];
  for (const name of ['Home', 'Gym']) {
    fireEvent.change(screen.getByLabelText('Custom Name'), { target: { value: name } });
    steps.push(canSave());
  }
  // No name and 'Home' both keep the form from being saved, while 'Gym' is accepted.
  expect(steps).toEqual([false, false, true]);
});

// A saved address needs a change before it can be saved again. This one has no id yet, so it must
// be possible to save it untouched.
it('can save an address that was named before, but never saved', async () => {
  jest.mocked(useIsRadarUsed).mockReturnValue(true);
  fakeOrderApi({});
  const address = { ...home, id: '' };
  await renderInApp(<AddressForm address={address} customerAddresses={[]} onSubmit={jest.fn()} disableAddress />);
  expect(canSave()).toBe(true);
});

/** The new address is in the list while its dialog is still fading out. */
function FadingForm() {
  const [addresses, setAddresses] = useState([home]);
  return (
    <AddressForm
      customerAddresses={addresses}
      onSubmit={({ name }) => setAddresses([home, { ...home, id: '7', name }])}
    />
  );
}

it('does not call a saved address a duplicate of itself', async () => {
  fakeOrderApi({});
  await renderInApp(<FadingForm />);
  await pick('112 tin');
  await press('radio', 'Address type, custom');
  fireEvent.change(screen.getByLabelText('Custom Name'), { target: { value: 'Gym' } });
  await save();
  // 'Gym' is now both in the form and in the list. The check for duplicate names must not hold
  // that against the address just saved.
  expect(canSave()).toBe(true);
  expect(screen.queryByText('You already have an address with this name')).toBeNull();
});
