/**
 * Runs the bundles that phones get; only the native side is replaced. This finds what breaks on phones alone, such as a
 * `Headers` or `Intl` that differs from the browser's.
 *
 * For a new screen, add its address and a text that it shows to the table. For a new feature, add its main path to one
 * of the files here. If the app calls a native function that is missing, add it to `phone/nativeSide.js`.
 */
import { onPhones, signIn, startAsJune } from './phones.ts';

/** Links, with a text that June sees after opening each. */
const screens = [
  ['/rewards', '1,240 points'],
  ['/reorder-tab', 'Order again'],
  ['/gift', 'Send a gift'],
  ['/account/menu', 'June'],
  ['/account/info', 'Zip code'],
  ['/account/addresses', 'Add new address'],
  ['/account/credit-and-promo-codes', '$11.50'],
  ['/account/dietary-restrictions', 'Peanuts'],
  ['/account/favorites', 'Green Monday'],
  ['/account/gift-cards', 'Redeem gift card'],
  ['/account/orders', 'See more orders'],
  ['/account/payment-and-gift-cards', 'Visa ending in 4242'],
  ['/locations', 'Gramercy'],
  ['/hudson-square/menu', 'Salads'],
  ['/delivery/2001/menu', 'Delivery to home'],
  ['/hudson-square/north-pier-101', 'Add ingredients'],
  ['/order-status/60025', 'Order completed'],
  ['/feedback/60025', 'How was your order?'],
  ['/forgot-to-scan', 'Get started'],
  ['/redeem-gift-card', 'Registration code'],
  ['/scan-at-checkout', 'Scan Only'],
  ['/credit/add', 'Apply'],
  ['/bag', 'Your bag'],
] as const;

onPhones('June signs in, and every screen opens from a link', async (restart) => {
  let phone = restart();
  await phone.see('Log in or join');
  phone.open('ostrel-order://join-or-sign-in');
  await signIn(phone);
  await phone.see('Three in a month');

  // June is still signed in after a restart, and the slide show turns on the thread that draws.
  phone = restart();
  await phone.press('Go to slide 2');
  await phone.press('Close modal');
  for (const [address, text] of screens) {
    phone.open(`ostrel-order:/${address}`);
    await phone.see(text);
  }

  phone = restart({ link: 'ostrel-order://account/info' });
  await phone.press('Delete account');
  await phone.see('Delete your data & account');
  phone.goBack();
  await phone.type('First name', 'Juniper');
  await phone.press('Save');
  phone.open('ostrel-order://account/menu');
  await phone.see('Juniper');

  phone.setOnline(false);
  phone.open('ostrel-order://account/orders');
  await phone.see('Try again');
  phone.setOnline(true);
  await phone.see('See more orders');
  phone.leave();
  phone.comeBack();

  phone = restart({ link: 'ostrel-order://account/menu' });
  await phone.press('Sign out');
  await phone.tellPage({ type: 'LOGOUT_SUCCESS' });
  await phone.see('Join or sign in');
});

onPhones(
  "the payment vendor's sheet with the saved cards opens at once, and stays closed when it is",
  async (restart) => {
    const phone = await startAsJune(restart, { settings: { STRIPE_PUBLIC_KEY: 'pk_test' } });
    phone.open('ostrel-order://account/payment-and-gift-cards');
    const closeSheet = await phone.until(() => phone.side.closeSheet, 'sheet with the cards');
    closeSheet();
    await phone.see('See the menu');
    await phone.settle();
    if (phone.side.closeSheet) throw new Error('The sheet with the cards is back.');
  },
);

onPhones('the app opens on a phone that can no longer read its secrets', async (restart) => {
  const phone = restart();
  await phone.see('Log in or join');
  phone.kept.secrets.get = () => {
    throw new Error('Could not decrypt the value');
  };
  await restart().see('Log in or join');
});
