/*
 * Walks through the gate with both permissions still undecided: first the question for
 * notifications, then the one for the location, and at last the children. The device's
 * permissions, the feature flag and the loader of the primer are mocked, while the gate and the
 * primer are the real ones.
 */
import { act, fireEvent, screen } from '@testing-library/react';

import { pushNotificationPermission } from '@/device/permissions/pushNotificationPermission';
import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import { fakeOrderApi } from '@/order-api/testing/fakeOrderApi';
import { readTrackedEvents } from '@/ui/testing/readTrackedEvents';
import { renderInApp } from '@/ui/testing/renderInApp';

import { PermissionsGate } from './PermissionsGate';

/**
 * Jest moves the mocks above the imports and lets their factories use outer names only if these
 * begin with "mock", so keep that prefix.
 */
function mockDevice() {
  const response = { status: 'undetermined', canAskAgain: true };
  return { isAvailable: true, read: async () => response, request: jest.fn() };
}
jest.mock('@/device/permissions/locationPermission', () => ({ locationPermission: mockDevice() }));
jest.mock('@/device/permissions/pushNotificationPermission', () => ({ pushNotificationPermission: mockDevice() }));
jest.mock('@/domain/flags/useFeatureFlag', () => ({ useFeatureFlag: jest.fn() }));
// Skips the real loader, but still answers with a promise, as the lazy component expects.
jest.mock('./loadPermissionsPrimer', () => ({
  loadPermissionsPrimer: async () => jest.requireActual('./PermissionsPrimer'),
}));

it('asks for notifications, then for the location, and then opens the app', async () => {
  fakeOrderApi({});
  // Has to be one of the variants that the gate accepts.
  jest.mocked(useFeatureFlag).mockReturnValue('A');
  // Replaced by the promise's resolver below, so the test decides when the device's prompt is
  // answered.
  let refuse = () => {};
  jest.mocked(pushNotificationPermission.request).mockReturnValue(
    new Promise((resolve) => {
      refuse = () => resolve({ status: 'denied', canAskAgain: false });
    }),
  );
  await renderInApp(<PermissionsGate>Menu</PermissionsGate>);
  const press = (name: string) => act(async () => fireEvent.click(screen.getByRole('button', { name })));

  expect((await screen.findByRole('heading')).textContent).toBe('Get the most out of our app…');
  await press('Turn on notifications');
  // The request is still open, so this button is disabled and the press must not change the
  // question.
  await press('Not now');
  expect(screen.getByRole('heading').textContent).toBe('Get the most out of our app…');

  // A refusal also ends the first question and leads to the second.
  await act(async () => refuse());
  expect(screen.getByRole('heading').textContent).toContain('faster ordering.');
  expect(screen.queryByText('Menu')).toBeNull();
  await press('Not now');
  expect(screen.getByText('Menu')).toBeTruthy();
  expect(readTrackedEvents().at(-1)).toEqual([
    'location_primer_dismissed',
    { entry_point: 'onboarding', variant: 'A', action: 'not_now' },
  ]);
});
