/*
 * Renders the whole locations screen at a phone's width, opens a location's details, then turns
 * the phone and turns it back.
 */
import { act, fireEvent, screen } from '@testing-library/react';

import { openOutsideWorld } from '@/domain/locations/testing/openOutsideWorld';
import { useSession } from '@/domain/session/useSession';
import { setWindowSize } from '@/plinth/theme/setWindowSize';
import { renderRoutes } from '@/ui/testing/renderRoutes';

import { LocationsScreen } from './LocationsScreen';

function Locations() {
  return useSession().sessionReady && <LocationsScreen />;
}

it('keeps the field and an open dialog when the phone is turned', async () => {
  setWindowSize(390);
  openOutsideWorld({ signedInAs: 'regular' });
  await renderRoutes({ 'locations/index': Locations }, '/locations');
  const field = await screen.findByRole('textbox');
  const [details] = await screen.findAllByRole('button', { name: /^Open location details/ });
  await act(async () => fireEvent.click(details as Element));
  for (const width of [844, 390]) {
    setWindowSize(width);
    expect(screen.getByRole('dialog', { name: /^Location details/ })).toBeTruthy();
    // `toBe` compares the element itself, so a remounted field fails even if it looks the same.
    // The open dialog hides the field from the accessibility tree, hence `hidden`.
    expect(screen.getByRole('textbox', { hidden: true })).toBe(field);
  }
});
