import { act, cleanup, fireEvent, screen } from '@testing-library/react';

import { otaService } from '@/domain/app-updates/otaService';
import { fakeOrderApi } from '@/order-api/testing/fakeOrderApi';
import { renderInApp } from '@/ui/testing/renderInApp';

import { loadScriptsPatiently } from '../loadScriptsPatiently.web';
import { MissingScreen } from './renderScreen.web';

jest.mock('@/domain/app-updates/otaService', () => ({ otaService: { fetchUpdate: jest.fn(), restart: jest.fn() } }));
const { fetchUpdate, restart } = jest.mocked(otaService);

const load = jest.fn();
const pass = (seconds: number) => act(() => jest.advanceTimersByTimeAsync(seconds * 1000));

/** The guest waits for a screen whose script the host doesn't give. */
async function waitForScreen(navigation: string): Promise<void> {
  Object.assign(performance, { getEntriesByType: () => [{ type: navigation }] });
  load.mockRejectedValue(new Error('Loading module failed'));
  Reflect.set(globalThis, '__loadBundleAsync', load);
  loadScriptsPatiently();
  await renderInApp(<MissingScreen />);
  Reflect.get(globalThis, '__loadBundleAsync')('/bag.js');
  await pass(6);
}

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(console, 'warn').mockImplementation();
  fakeOrderApi({});
  restart.mockClear();
  fetchUpdate.mockReset().mockResolvedValue({ id: '/_expo/index-2b.js' });
});
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

it('loads the page anew for a newer version, and not twice without being asked', async () => {
  await waitForScreen('navigate');
  expect(restart).toHaveBeenCalledTimes(1);
  cleanup();

  restart.mockClear();
  await waitForScreen('reload');
  expect(restart).not.toHaveBeenCalled();
  fireEvent.click(screen.getByRole('button', { name: 'Try again' }));
  await pass(0);
  expect(restart).toHaveBeenCalled();
});

it.each([
  ['the host has no newer one', async () => undefined],
  ['there is no connection', () => Promise.reject(new Error('Failed to fetch'))],
])('keeps the page while %s, and tries again when asked', async (_, answer) => {
  fetchUpdate.mockImplementation(answer);
  await waitForScreen('navigate');
  load.mockClear();
  fireEvent.click(screen.getByRole('button', { name: 'Try again' }));
  await pass(0);
  expect(load).toHaveBeenCalled();
  expect(restart).not.toHaveBeenCalled();
});

it('keeps the page when the guest has meanwhile gone elsewhere', async () => {
  let answer = (_: { id: string }) => {};
  fetchUpdate.mockImplementation(() => new Promise((resolve) => (answer = resolve)));
  await waitForScreen('navigate');
  cleanup();
  answer({ id: '/_expo/index-2b.js' });
  await pass(1);
  expect(restart).not.toHaveBeenCalled();
});
