import { deepEqual, match } from 'node:assert/strict';
import { setTimeout as wait } from 'node:timers/promises';

import type { Phone } from './phone/Phone.ts';
import { onPhones, post, signIn, startAsJune } from './phones.ts';

async function seeDecline(phone: Phone): Promise<void> {
  await phone.see('Your card was declined.');
  // The app's log has it as an error.
  for (const trouble of phone.troubles.splice(0)) match(trouble, /declined/);
}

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

  const payWith = async (number: string) => {
    await phone.press(/^Select payment option/);
    await phone.press('New card');
    await phone.type('Card number', number);
    await phone.type('Expires (MM / YY)', '1230');
    await phone.type('Security code', '123');
    await phone.press('Use this card');
    await phone.press('Place order');
  };
  await payWith('4000000000000002');
  await seeDecline(phone);
  await phone.press('Continue to checkout');
  await payWith('4000000000003220');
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

onPhones(
  "the real vendor's form loads once its servers can be reached, and its bank's reason is told",
  async (restart, platform) => {
    const phone = await startAsJune(restart, { settings: { STRIPE_PUBLIC_KEY: 'pk_test' } });
    phone.vendor.setReachable(false);
    phone.open('ostrel-order://reorder-tab');
    await phone.press('Add Copper Kettle to bag');
    await phone.press(/^View bag, 1/);
    await phone.press('Continue to bag');

    await phone.press('Continue to checkout');
    await phone.press(/^Select payment option/);
    await phone.see('The payment options could not be loaded.');
    phone.troubles.length = 0;
    phone.setOnline(false);
    await phone.settle();
    phone.vendor.setReachable(true);
    phone.setOnline(true);

    const payWith = async (number: string) => {
      await phone.settle();
      phone.vendor.pick(number);
      await phone.see(`•••• ${number.slice(-4)}`);
      await phone.press('Place order');
    };
    await payWith('4000000000000002');
    await seeDecline(phone);
    await phone.press('Continue to checkout');
    await payWith('4242424242424242');
    // She could think again, and the order API is asked every few seconds.
    await phone.see('View order', 20_000);
    await phone.press('View order');
    await phone.see('Order received');

    const attempt =
      platform === 'ios'
        ? ['updateEmbeddedPaymentElement', 'confirmEmbeddedPaymentElement', 'intentCreationCallback']
        : ['intentCreationCallback'];
    // The first form could not load. On a slow machine, another begins without the customer's payment data.
    const givenUp =
      /createEmbeddedPaymentElement( updateEmbeddedPaymentElement)?( |$)(?=createEmbeddedPaymentElement)/g;
    const calls = phone.vendor.calls.join(' ').replace(givenUp, '').split(' ');
    deepEqual(calls, [
      ...['getConstants', 'initialise'],
      ...['createEmbeddedPaymentElement', ...attempt, 'retrievePaymentIntent'],
      ...['createEmbeddedPaymentElement', ...attempt],
    ]);
  },
);
