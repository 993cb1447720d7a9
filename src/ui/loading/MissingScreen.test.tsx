import { act, cleanup, fireEvent, screen } from '@testing-library/react';

import { checkIfScriptIsMissing, tryScriptsAgain } from '@/domain/app-updates/loadScriptsPatiently';
import { otaService } from '@/domain/app-updates/otaService';
import { fakeOrderApi } from '@/order-api/testing/fakeOrderApi';

import { renderInApp } from '../testing/renderInApp';
import { MissingScreen } from './MissingScreen';

jest.mock('@/domain/app-updates/otaService', () => ({ otaService: { fetchUpdate: jest.fn(), restart: jest.fn() } }));
jest.mock('@/domain/app-updates/loadScriptsPatiently', () => ({
  checkIfScriptIsMissing: jest.fn(),
  tryScriptsAgain: jest.fn(),
}));
const { fetchUpdate, restart } = jest.mocked(otaService);

const update = { id: '/_expo/index-2b.js' };
const pass = (seconds: number) => act(() => jest.advanceTimersByTimeAsync(seconds * 1000));

/** The guest waits for a screen whose script the host doesn't give. */
async function waitForScreen(navigation: string): Promise<void> {
  Object.assign(performance, { getEntriesByType: () => [{ type: navigation }] });
  await renderInApp(<MissingScreen />);
  await pass(6);
}

const getText = () => screen.queryByText(/^We can't load this screen/);

async function tryAgain(): Promise<void> {
  fireEvent.click(screen.getByRole('button', { name: 'Try again' }));
  await pass(0);
}

beforeEach(() => {
  jest.useFakeTimers();
  fakeOrderApi({});
  jest.mocked(checkIfScriptIsMissing).mockReturnValue(true);
  restart.mockClear();
  fetchUpdate.mockReset().mockResolvedValue(update);
});
afterEach(() => jest.useRealTimers());

it('loads the page anew for a newer version, and not twice without being asked', async () => {
  await waitForScreen('navigate');
  expect(restart).toHaveBeenCalledTimes(1);
  cleanup();

  restart.mockClear();
  await waitForScreen('reload');
  expect(restart).not.toHaveBeenCalled();
  await tryAgain();
  expect(restart).toHaveBeenCalled();
});

it.each([
  ['the host has no newer one', async () => undefined],
  ['there is no connection, or not all of the newer version', () => Promise.reject(new Error('Failed to fetch'))],
])('keeps the page while %s, and looks again by itself', async (_, answer) => {
  fetchUpdate.mockImplementation(answer);
  await waitForScreen('navigate');
  await tryAgain();
  expect(tryScriptsAgain).toHaveBeenLastCalledWith({ isAsked: true });
  expect(restart).not.toHaveBeenCalled();

  fetchUpdate.mockResolvedValue(update);
  await pass(3);
  expect(restart).toHaveBeenCalled();
});

it('keeps the page when the screen has come after all', async () => {
  let answer = (_: typeof update) => {};
  fetchUpdate.mockImplementation(() => new Promise((resolve) => (answer = resolve)));
  await waitForScreen('navigate');
  cleanup();
  answer(update);
  await pass(1);
  expect(restart).not.toHaveBeenCalled();
});

it('keeps the page when only the data of the screen is late', async () => {
  jest.mocked(checkIfScriptIsMissing).mockReturnValue(false);
  await waitForScreen('navigate');
  expect(restart).not.toHaveBeenCalled();
  expect(getText()).toBeNull();
});

it('says that the screen is out of reach until its script has come', async () => {
  fetchUpdate.mockRejectedValue(new Error('Failed to fetch'));
  await waitForScreen('navigate');
  expect(getText()).toBeTruthy();
  jest.mocked(checkIfScriptIsMissing).mockReturnValue(false);
  await pass(2);
  expect(getText()).toBeNull();
});
