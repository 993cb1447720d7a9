/*
 * Checks where the keyboard's focus goes when the guest moves between the pages of a stack whose
 * layout calls `usePageFocus`. Small pages play the cases: a heading that comes late, a field that
 * focuses itself, and buttons that are mounted anew. Each test starts on the account page at `/`,
 * moves on with `press` and then reads `document.activeElement`.
 */
import { act, fireEvent, screen } from '@testing-library/react';
import { router, Stack, useFocusEffect } from 'expo-router';
import { useCallback, useEffect, useRef, useState } from 'react';

import { fakeOrderApi } from '@/order-api/testing/fakeOrderApi';
import { renderRoutes } from '@/ui/testing/renderRoutes';

import { usePageFocus } from './usePageFocus';

function Layout() {
  usePageFocus();
  return <Stack screenOptions={{ headerShown: false }} />;
}

function Account() {
  return (
    <main>
      <h1>Account</h1>
      <button type="button" onClick={() => router.push('/account/addresses')}>
        Addresses
      </button>
      <button type="button" onClick={() => router.push('/locations')}>
        Search
      </button>
      <button type="button" onClick={() => router.push('/bag')}>
        Bag
      </button>
    </main>
  );
}

/** Its heading comes with its data. */
function Addresses() {
  // The page opens without a heading, and its Load button plays the arrival of the data.
  const [isLoading, setIsLoading] = useState(true);
  return (
    <main>
      {isLoading || <h1>Your addresses</h1>}
      <button type="button" onClick={() => setIsLoading(false)}>
        Load
      </button>
      <button type="button" onClick={() => router.back()}>
        Go back
      </button>
    </main>
  );
}

function Search() {
  const field = useRef<HTMLInputElement>(null);
  useEffect(() => field.current?.focus(), []);
  return (
    <main>
      <h1>Search</h1>
      <input ref={field} aria-label="Street" />
    </main>
  );
}

/** It loads anew each time that it comes to the front. */
function Bag() {
  // As the key of `main`, a new number makes React replace all the buttons, so the one that had
  // the focus is gone when the guest returns.
  const [visit, setVisit] = useState(0);
  // Without `useCallback`, each render would pass a new function, which would run, set the state
  // and render again without end.
  useFocusEffect(useCallback(() => setVisit((last) => last + 1), []));
  return (
    <main key={visit}>
      <h1>Your bag</h1>
      {[1, 2].map((id) => (
        <button key={id} id={`dish-${id}`} type="button" onClick={() => router.push('/account/addresses')}>
          North Pier
        </button>
      ))}
    </main>
  );
}

const press = (name: string, index = 0) =>
  act(async () => {
    // The index tells buttons with the same name apart.
    const button = screen.getAllByRole('button', { name })[index];
    if (!button) throw new Error(`No button "${name}"`);
    // `fireEvent.click` only sends the event and doesn't move the focus as a real press would.
    button.focus();
    fireEvent.click(button);
  });

beforeEach(async () => {
  fakeOrderApi({});
  const routes = { _layout: Layout, index: Account, 'account/addresses': Addresses, locations: Search, bag: Bag };
  await renderRoutes(routes, '/');
});

it('follows the guest into a page and back to the button that opened it', async () => {
  // The first page leaves the focus where it was; only a later move changes it.
  expect(document.activeElement).toBe(document.body);
  await press('Addresses');
  // There is no heading yet, so the page's `main` has the focus until one comes.
  expect(document.activeElement?.tagName).toBe('MAIN');
  // The data may come while nothing but the page itself has the focus.
  await act(async () => fireEvent(screen.getByText('Load'), new MouseEvent('click', { bubbles: true })));
  expect(document.activeElement?.textContent).toBe('Your addresses');
  await press('Go back');
  expect(document.activeElement?.textContent).toBe('Addresses');
});

it('leaves the focus in a field that takes it', async () => {
  await press('Search');
  expect(document.activeElement).toBe(screen.getByLabelText('Street'));
});

it('finds the control of a page that has loaded anew', async () => {
  await press('Bag');
  await press('North Pier', 1);
  await press('Go back');
  // Index 1 is the second button, `dish-2`. Both have the same text, so a search by text alone
  // could end at `dish-1`.
  expect(document.activeElement?.id).toBe('dish-2');
});

it.each([
  ['touches the page', () => fireEvent.pointerDown(document.body)],
  ['has read for long', () => jest.advanceTimersByTime(30_000)],
])('leaves the focus alone once the guest %s', async (_, goOn) => {
  // The clock is replaced before the page opens, so that timers started by the move follow it too.
  // `queueMicrotask` stays real, or callbacks queued with it would wait for the fake clock.
  jest.useFakeTimers({ doNotFake: ['queueMicrotask'] });
  await press('Addresses');
  act(() => void goOn());
  // `press` would put the focus on the button itself and spoil the check.
  await act(async () => fireEvent(screen.getByText('Load'), new MouseEvent('click', { bubbles: true })));
  jest.useRealTimers();
  // The heading is there by now, but the focus must not jump to it.
  expect(document.activeElement?.tagName).toBe('MAIN');
});
