import { setTimeout as wait } from 'node:timers/promises';

import { onPhones, post, signIn } from './phones.ts';

onPhones('a guest signs in on the way, pays with a new card, cancels the order and rates another', async (restart) => {
  const phone = restart();
  await phone.press('Order now');
  await phone.press('Location result for Hudson Square');
  await phone.press(/^Salads/);
  await phone.press('Navigate to "Copper Kettle" customization screen');
  await phone.press('Add Avocado');
  await phone.press(/^Continue/);
  await phone.press('Select dressing mixed in');
  // The next button ignores a double press on the one before it.
  await wait(300);
  await phone.press(/^Add to bag/);
  await phone.press('Add 1 Blistered Broccoli to your bag');
  await phone.press('Continue to bag');
  await phone.press('Continue to checkout');
  await signIn(phone);
  await phone.press('Continue to checkout');

  await phone.press('Select payment option');
  await phone.press('New card');
  await phone.type('Card number', '4000000000003220');
  await phone.type('Expires (MM / YY)', '1230');
  await phone.type('Security code', '123');
  await phone.press('Use this card');
  await phone.press('Place order');
  // The bank asks on a page of its own.
  const page = new URL(await phone.until(() => phone.page, "page of the bank's"));
  await post('/payments/step', { clientSecret: page.searchParams.get('secret'), isApproved: true });
  await phone.tellPage({ type: 'payment-step' });

  await phone.press('View order');
  await phone.see('Order received');
  await phone.press('Cancel order');
  await phone.see('Cancel your order?');
  await phone.press('Cancel order');
  await phone.see('Order canceled');
  phone.open('ostrel-order://feedback/60025');
  await phone.press(/^Rate as 5/);
  await phone.press('Great taste');
  await phone.press('Submit');
  await phone.see('Order canceled');
  phone.open('ostrel-order://feedback/60025');
  await phone.see(/already rated/);
});
