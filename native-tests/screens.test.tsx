/**
 * Runs the app's source on React Native, against a sandbox of its own. Within seconds, and without a build, it finds
 * what breaks on phones alone. `bundles/screens.test.ts` opens every screen, on the bundles that phones get.
 *
 * For a new feature, add its main path to a file here, from the first press to the last, with `open`, `press` and
 * `see`; call `signIn` first if it needs a customer. If the app calls a native function that is missing, add it to
 * `setup/nativeModules.js`.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';

import { setStoredText } from '@/device/storage/storage';

import { open, press, see, signIn } from './phone';

it('leads from the first screen to the menu of a restaurant', async () => {
  await open('/');
  await press('link', 'Order now');
  await press('button', 'Location result for Gramercy');
  await see('Orchard Frost');
});

it("leads from a dish's card to the page about it, and from there into the bag", async () => {
  setStoredText('FEATURE_FLAG_OVERRIDES', JSON.stringify({ 'DEZO-4497-order-product-details-page-enabled': true }));
  await open('/hudson-square/menu?category=sides');
  await press('button', 'Navigate to "Blistered Broccoli" details screen');
  await see('What makes it good');
  await press('button', 'Add to bag');
  await see('1x Blistered Broccoli added to your bag!');
});

it('signs in up to the code', async () => {
  await open('/join-or-sign-in');
  const page = await screen.findByTestId('azure-auth-frame');
  const url = `http://localhost:${process.env.SANDBOX_PORT}/identity/embedded`;
  for (const message of ['EMAIL_ADDRESS_LOADED', 'LOG_IN', 'VERIFICATION_CODE_LOADED']) {
    const data = JSON.stringify({ type: message, email: 'regular@example.com' });
    await act(async () => fireEvent(page, 'message', { nativeEvent: { url, data } }));
  }
  await see('Resend');
});

it("shows a customer's delivery menu", async () => {
  await signIn();
  await open('/delivery/2001/menu');
  await see('Orchard Frost');
});

it('signs out from the account menu', async () => {
  await signIn();
  await open('/account/menu');
  await see('June');
  await press('link', 'Sign out');
  const page = await screen.findByTestId('azure-auth-sign-out-frame');
  const url = `http://localhost:${process.env.SANDBOX_PORT}/identity/sign-out`;
  await act(async () =>
    fireEvent(page, 'message', { nativeEvent: { url, data: JSON.stringify({ type: 'LOGOUT_SUCCESS' }) } }),
  );
  await see('Join or sign in');
});
