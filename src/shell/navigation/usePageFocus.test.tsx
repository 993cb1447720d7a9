import { act, fireEvent, screen } from '@testing-library/react';
import { router, Stack } from 'expo-router';
import { useEffect, useRef, useState } from 'react';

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
    </main>
  );
}

/** Its heading comes with its data. */
function Addresses() {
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

const press = (name: string) =>
  act(async () => {
    const button = screen.getByRole('button', { name });
    button.focus();
    fireEvent.click(button);
  });

beforeEach(async () => {
  fakeOrderApi({});
  await renderRoutes({ _layout: Layout, index: Account, 'account/addresses': Addresses, locations: Search }, '/');
});

it('follows the guest into a page and back to the button that opened it', async () => {
  expect(document.activeElement).toBe(document.body);
  await press('Addresses');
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
