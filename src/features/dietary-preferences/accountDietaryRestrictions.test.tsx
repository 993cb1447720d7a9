/*
 * Checks that the account screen forgets unconfirmed ticks when the customer navigates away and
 * returns. Two routes are opened, the screen and a plain page, and the router moves between them.
 * A wrapper around the screen exposes the machine's start, so that the test can begin the editing
 * while the screen is out of focus.
 */
import { act, screen } from '@testing-library/react';
import { router } from 'expo-router';
import { Text } from 'react-native';

import { storage } from '@/device/storage/storage';
import { useContentfulContentTypeEntry } from '@/domain/content/contentEntries';
import { DietaryPreferencesProvider } from '@/domain/dietary-preferences/testing/DietaryPreferencesProvider';
import { useDietaryPreferencesMachine } from '@/domain/dietary-preferences/useDietaryPreferencesMachine';
import { openAccountPage, press } from '@/features/account/testing/openAccountPage';
import { setWindowSize } from '@/plinth/theme/setWindowSize';

import { AccountDietaryRestrictionsScreen } from './AccountDietaryRestrictionsScreen';

jest.mock('@/order-api/cache/storage/entryStore', () => jest.requireActual('@/order-api/cache/storage/entryStore.ts'));
jest.mock('@/domain/content/contentEntries', () => ({
  ...jest.requireActual('@/domain/content/contentEntries'),
  useContentfulContentTypeEntry: jest.fn(),
}));

/** Tests can't load the animation of the header's title. */
function MockPage(props: object) {
  // requireActual gets past the mock below. A plain import would give this very component, which
  // would then render itself without end.
  const { PageWrapper } = jest.requireActual('@/ui/page/PageWrapper');
  return <PageWrapper {...props} withHeaderTitle={false} />;
}
jest.mock('@/ui/page/PageWrapper', () => ({ ...jest.requireActual('@/ui/page/PageWrapper'), PageWrapper: MockPage }));

/**
 * Set on each render of Restrictions, and called by the test after the screen has lost focus.
 */
let startElsewhere: () => void;

/** Another part of the app may have started the editing, and be gone by now. */
function Restrictions() {
  startElsewhere = useDietaryPreferencesMachine().start;
  return <AccountDietaryRestrictionsScreen />;
}

const Page = () => (
  <DietaryPreferencesProvider>
    <Restrictions />
  </DietaryPreferencesProvider>
);

const Other = () => <Text>Elsewhere</Text>;

it('drops unconfirmed changes when the customer leaves, also when another screen began the editing', async () => {
  storage.clearAll();
  setWindowSize(390);
  // No entry and nothing under way, so the app's own texts appear without a loading placeholder.
  jest.mocked(useContentfulContentTypeEntry).mockReturnValue({ data: undefined, error: undefined, fetching: false });
  await openAccountPage({ 'diet/index': Page, 'bag/index': Other }, '/diet');

  await press('checkbox', 'Select Peanuts');
  expect(screen.getByRole('checkbox', { name: 'Deselect Peanuts' })).toBeTruthy();
  await act(async () => router.push('/bag'));
  // Leaving has ended the first editing, and this begins another without the screen. On return the
  // machine isn't idle, so the screen doesn't start it itself.
  await act(async () => startElsewhere());
  await act(async () => router.back());
  expect(await screen.findByRole('checkbox', { name: 'Select Peanuts' })).toBeTruthy();

  // The second round ticks a box within the editing begun elsewhere, which leaving has to drop
  // just the same.
  await press('checkbox', 'Select Milk');
  await act(async () => router.push('/bag'));
  await act(async () => router.back());
  expect(await screen.findByRole('checkbox', { name: 'Select Milk' })).toBeTruthy();
});
