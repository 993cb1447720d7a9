import { fireEvent, screen } from '@testing-library/react-native';

import { setStoredText } from '@/device/storage/storage';

import { tellSandbox } from '../e2e/sandbox';
import { open, press, see, signIn } from './phone';

beforeEach(() => tellSandbox({ reset: true, clock: '2026-03-04T12:00:00-05:00' }));

it('claims the points of a forgotten scan', async () => {
  await signIn();
  await open('/forgot-to-scan');
  await press('button', 'Get started');
  const facts = { 'Zip code': '60607', 'Order ID': '62003', 'Purchase date': '03032026', 'Order total': '1999' };
  for (const [label, text] of Object.entries(facts)) {
    await fireEvent.changeText(await screen.findByLabelText(label), text);
  }
  await press('button', 'Requests points for this order');
  await see('Points were added to your account.');
});

it('shows a receipt, and claims its points', async () => {
  setStoredText('FEATURE_FLAG_OVERRIDES', JSON.stringify({ 'dezo-4664-enable-receipt-screen': true }));
  await signIn();
  await open('/receipt/r1');
  await see('Sunday Chicken');
  await press('button', 'Claim order');
  await see('Points were awarded to your account');
});
