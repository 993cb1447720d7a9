import { onPhones, signIn } from './phones.ts';

onPhones('June sees in the bag that her card was declined', async (restart, platform) => {
  let phone = restart();
  await phone.see('Log in or join');
  phone.open('ostrel-order://join-or-sign-in');
  await signIn(phone);
  await phone.see('Three in a month');

  phone = restart({ link: 'ostrel-order://hudson-square/menu' });
  await phone.press(/^Sides/);
  await phone.press('Add 1 Hummus & Flatbread to your bag');
  await phone.press(/^View bag/);
  await phone.press('Continue to bag');
  // The clock of `nativeSide.js` is 37 high. An iPhone's bag begins below it.
  const hasRoomForClock = phone.nodes.some(({ props }) => props.paddingTop === 37);
  if (hasRoomForClock !== (platform === 'android')) throw new Error("The bag's header stands at the wrong height.");
  await phone.press('Continue to checkout');
  await phone.press(/Visa 4242/);
  await phone.press('New card');
  await phone.type('Card number', '4000000000000002');
  await phone.type('Expires (MM / YY)', '1230');
  await phone.type('Security code', '123');
  await phone.press('Use this card');
  await phone.press('Place order');
  await phone.see('Your card was declined.', 20_000);
  // The app reports each refusal.
  phone.troubles.splice(0);
});
