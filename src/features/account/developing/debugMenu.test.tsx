/*
 * Taps the debug menu trigger until the flag switcher shows, turns on one flag and then clears the
 * overrides. After each of the two changes it reads the device's stored text back, so it covers
 * the way from the switch to the storage.
 */
import { screen } from '@testing-library/react';

import { getStoredText, setStoredText } from '@/device/storage/storage';
import { CONFIG, OrderLaunchDarklyProvider } from '@/domain/flags/OrderLaunchDarklyProvider';

import { openAccountPage, press } from '../testing/openAccountPage';
import { DebugMenuTrigger } from './DebugMenuTrigger';

jest.mock('@/order-api/cache/storage/entryStore', () => jest.requireActual('@/order-api/cache/storage/entryStore.ts'));

const Page = () => (
  <OrderLaunchDarklyProvider>
    <DebugMenuTrigger />
  </OrderLaunchDarklyProvider>
);

const allowed = { 'permanent-debug-menu-enabled': true, 'permanent-feature-flag-overrides-enabled': true };
const readOverrides = () => JSON.parse(getStoredText(CONFIG.FEATURE_FLAG_OVERRIDES_STORAGE_KEY) ?? '');

it('opens at the fifth tap on the version, and saves the changed flags on the device', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  // Stored before the page opens, so that the provider can find these flags from the start. They
  // must also still be there after another flag is changed.
  setStoredText(CONFIG.FEATURE_FLAG_OVERRIDES_STORAGE_KEY, JSON.stringify(allowed));
  await openAccountPage({ 'account/menu/index': Page }, '/account/menu');

  // Taps 1 to 4 must leave the switcher hidden; the next press is the fifth.
  for (let tap = 1; tap < 5; tap += 1) await press('button', 'Debug Menu');
  expect(screen.queryByText('Feature flag switcher')).toBeNull();
  await press('button', 'Debug Menu');
  expect(await screen.findByText('Feature flag switcher')).toBeTruthy();

  // Picks the first switch that is off and has a name, so that the test depends on no particular
  // flag.
  const [flag] = screen
    .getAllByRole('switch', { checked: false })
    .map(({ ariaLabel }) => ariaLabel)
    .filter((name) => name !== null);
  await press('switch', flag ?? '');
  expect(readOverrides()).toEqual({ ...allowed, [String(flag)]: true });
  await press('button', 'Clear feature flag overrides');
  expect(readOverrides()).toEqual({});
});
