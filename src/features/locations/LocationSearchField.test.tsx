/*
 * Tests the field and the type picker together on one started search, without the rest of the
 * screen. Events sent to the search are recorded by a spy, and fake timers decide when a typing
 * pause is over.
 */
import { act, fireEvent, screen } from '@testing-library/react';

import type { LocationSearchContext } from '@/domain/locations/machine/LocationSearchContext';
import { startLocationSearch } from '@/domain/locations/testing/startLocationSearch';
import { fakeOrderApi } from '@/order-api/testing/fakeOrderApi';
import { renderInApp } from '@/ui/testing/renderInApp';

import { LocationSearchFieldForSearchType, LocationSearchTypePicker } from './LocationSearchField';

const getField = () => screen.getByRole<HTMLInputElement>('textbox', { name: 'Search store, city, state, or zip' });
const type = (text: string) => fireEvent.change(getField(), { target: { value: text } });
const press = (role: string, name: RegExp) => act(async () => fireEvent.click(screen.getByRole(role, { name })));
const pause = (ms: number) => act(() => jest.advanceTimersByTime(ms));

afterEach(() => jest.useRealTimers());

/**
 * The spy is in place before the render, so that the components can't pick up the unspied `send`.
 * Timers become fake only after the render, which may have to wait for real ones.
 */
async function open(context: Partial<LocationSearchContext>) {
  fakeOrderApi({});
  const { search } = startLocationSearch({ context });
  const send = jest.spyOn(search, 'send');
  await renderInApp(
    <>
      <LocationSearchTypePicker locationSearchActorRef={search} />
      <LocationSearchFieldForSearchType locationSearchActorRef={search} />
    </>,
  );
  jest.useFakeTimers();
  // `splice(0)` empties the record, so each read returns just the events since the previous one.
  return { search, readEvents: () => send.mock.calls.splice(0).map(([event]) => event) };
}

it('searches restaurants with every key, and shows nearby places when the text is cleared', async () => {
  const { readEvents } = await open({});
  type('B');
  type('Bo');
  await press('button', /^Clear/);
  // Clearing first reports an empty text, like any other change, and then asks for the nearby
  // places.
  expect(readEvents()).toEqual([
    { type: 'SEARCH_FOR_PREDICTIONS', searchString: 'B' },
    { type: 'SEARCH_FOR_PREDICTIONS', searchString: 'Bo' },
    { type: 'SEARCH_FOR_PREDICTIONS', searchString: '' },
    { type: 'SHOW_RECENT_AND_NEARBY_LOCATIONS' },
  ]);
  expect(getField().value).toBe('');
});

it('searches an address when the customer pauses, and keeps the newest text whatever the search sends meanwhile', async () => {
  const { search, readEvents } = await open({ locationSearchType: 'delivery', deliverySearchString: '9 Elm' });
  type('4');
  act(() => search.send({ type: 'SET_DELIVERY_SEARCH_STRING', searchString: '' }));
  type('48');
  expect(getField().value).toBe('48');
  // Drops what was recorded so far, including the event that the test itself sent.
  readEvents();
  pause(200);
  expect(readEvents()).toEqual([{ type: 'SET_DELIVERY_SEARCH_STRING', searchString: '48' }]);

  // With the 200 ms before, this makes 250: the field forgets the typed text and shows the
  // search's own again. That is why the empty string now gets through, while the earlier one
  // didn't replace '4'.
  pause(50);
  act(() => search.send({ type: 'SET_DELIVERY_SEARCH_STRING', searchString: '' }));
  expect(getField().value).toBe('');
});

it('has a field for each kind of search', async () => {
  const { search } = await open({ locationSearchType: 'delivery', deliverySearchString: '48' });
  type('48 Perry');
  await press('radio', /^Pickup/);
  expect(getField()).toMatchObject({ value: '', placeholder: 'Search store, city, state, or zip' });
  await press('radio', /^Delivery/);
  // The typed text is held above the two keyed fields, so it outlives the visit to pickup. After
  // 200 ms of the 250, it is still the typed text that shows.
  pause(200);
  expect(getField()).toMatchObject({ value: '48 Perry', placeholder: 'Enter delivery address' });

  // Choosing a prediction starts loading, which locks the field and the chips until the result is
  // there.
  act(() => search.send({ type: 'SET_DELIVERY_PREDICTION_PLACE_ID', placeId: 'p1' }));
  expect(getField().readOnly || getField().disabled).toBe(true);
  expect(screen.queryByRole('button', { name: /^Clear/ })).toBeNull();
  for (const chip of screen.getAllByRole('radio')) expect(chip.getAttribute('aria-disabled')).toBe('true');
});

it('changes to delivery at once, while the default address is still loading', async () => {
  const { search } = await open({ locationSearchType: 'pickup' });
  await press('radio', /^Delivery/);
  // Proves that the default address is still being looked up, so the placeholder is checked during
  // the load and not after it.
  expect(search.getSnapshot().matches({ delivery: { searching: 'findingDefault' } })).toBe(true);
  expect(getField().placeholder).toBe('Enter delivery address');
});
