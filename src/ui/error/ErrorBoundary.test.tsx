import { act, fireEvent, render, screen } from '@testing-library/react';
import { reloadAppAsync } from 'expo';
import type { ComponentProps } from 'react';

import { entryStore } from '@/order-api/cache/storage/entryStore';
import { fakeOrderApi } from '@/order-api/testing/fakeOrderApi';
import { contentCache } from '@/services/content/contentCache';
import { datadog } from '@/services/monitoring/datadog';

import { readTrackedEvents } from '../testing/readTrackedEvents';
import { ErrorBoundary } from './ErrorBoundary';
import { getUserId } from './getUserId';

jest.mock('expo', () => ({ ...jest.requireActual('expo'), reloadAppAsync: jest.fn() }));
jest.mock('@/order-api/cache/storage/entryStore', () => jest.requireActual('@/order-api/cache/storage/entryStore.ts'));
jest.mock('./getUserId', () => ({ getUserId: jest.fn() }));

function Broken({ thrown }: { thrown: unknown }): null {
  throw thrown;
}

const renderBroken = (thrown: unknown, props?: ComponentProps<typeof ErrorBoundary>) =>
  act(async () =>
    render(
      <ErrorBoundary {...props}>
        <Broken thrown={thrown} />
      </ErrorBoundary>,
    ),
  );

beforeEach(() => {
  fakeOrderApi({});
  jest.spyOn(console, 'error').mockImplementation();
  readTrackedEvents();
});

afterEach(() => jest.restoreAllMocks());

it.each([
  ['a known customer', async () => 'c7', new Error('Bang'), 'c7'],
  ['an unknown customer', () => Promise.reject(new Error('No storage')), 'Bang', undefined],
])('reports a crash of %s, above all providers', async (_, findUser, thrown, userId) => {
  jest.mocked(getUserId).mockImplementation(findUser);
  const logError = jest.spyOn(datadog, 'logError');
  contentCache.write('entry', [], 60_000);
  await renderBroken(thrown);

  expect(contentCache.read('entry', 60_000)).toBeUndefined();
  expect(screen.getByRole('alert').textContent).not.toContain('Bang');
  expect(logError).toHaveBeenCalledWith('App crash', expect.objectContaining({ message: 'Bang', userId }));
  expect(readTrackedEvents()).toEqual([['app.error-boundary.crash', expect.objectContaining({ error: 'Bang' })]]);
});

it.each([
  ['begins anew after a crash of the whole app', {}, false],
  ['keeps what it knows after a crash of a part', { FallbackComponent: () => null }, true],
])('%s', async (_, props, isKept) => {
  await entryStore.write({ 'Query.cart': 'null' });
  await renderBroken(new Error('Bang'), props);
  expect('Query.cart' in (await entryStore.read())).toBe(isKept);
});

it('restarts the app once, and can be asked again when that failed', async () => {
  let fail = () => {};
  jest.mocked(reloadAppAsync).mockImplementation(() => new Promise((_, reject) => (fail = () => reject(new Error()))));
  await renderBroken(new Error('Bang'));

  const button = screen.getByRole('button', { name: 'Restart application' });
  fireEvent.click(button);
  fireEvent.click(button);
  expect(reloadAppAsync).toHaveBeenCalledTimes(1);

  await act(async () => fail());
  fireEvent.click(screen.getByRole('button', { name: 'Restart application' }));
  expect(reloadAppAsync).toHaveBeenCalledTimes(2);
});
