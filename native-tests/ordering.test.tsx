import { fireEvent, screen, waitFor } from '@testing-library/react-native';

import { open, press, see, signIn } from './phone';

it('puts a dish together and into the bag', async () => {
  await open('/hudson-square/copper-kettle-101');
  await press('button', 'Add Avocado');
  await see('$18.20');
  await press('button', /^Continue/);
  await press('radio', 'Select dressing mixed in');
  await see('Heavy');
  await press('button', /^Add to bag/);
  await waitFor(() => expect(screen.queryByText('Dressing details')).toBeNull());
});

it('adds an extra on the way to the bag', async () => {
  await open('/hudson-square/menu?category=sides');
  await press('button', 'Add 1 Blistered Broccoli to your bag');
  await press('button', /^View bag/);
  await see('Anything else?');
  await press('button', 'Continue to bag');
  await see('Complete your order + earn');
});

it('rates the last order', async () => {
  await signIn();
  await open('/');
  await press('button', 'Rate order');
  await press('radio', /^Rate as 5/);
  await see('Perfection');
  await press('button', 'Great taste');
  await press('button', 'Submit');
  await see(/^Thank you! Your feedback means a lot/);
});

it('pays for the bag with a new card', async () => {
  await signIn();
  await open('/hudson-square/menu?category=sides');
  await press('button', 'Add 1 Blistered Broccoli to your bag');
  await press('button', /^View bag/);
  await press('button', 'Continue to bag');
  await press('button', 'Continue to checkout');
  await press('button', /^Select payment option/);
  await press('button', 'New card');
  const card = { 'Card number': '4242424242424242', 'Expires (MM / YY)': '1230', 'Security code': '123' };
  for (const [label, text] of Object.entries(card)) {
    await fireEvent.changeText(await screen.findByLabelText(label), text);
  }
  await press('button', 'Use this card');
  await see('Visa 4242');
  await press('button', 'Place order');
  await see('Placing your order now');
  await see('Order now');
});

it('shows how an order is getting on, and has a dish of it again', async () => {
  await signIn();
  await open('/order-status/60024');
  await see('Order completed');
  await see('Delivery location');
  await press('button', 'Adds line item to bag');
  await see('1x Copper Kettle added to your bag!');
});

it('has a dish from before again, and finds the order that it came from', async () => {
  await signIn();
  await open('/reorder-tab');
  await press('button', 'Add Copper Kettle to bag');
  await press('button', /^View bag, 1/);
  await see('Anything else?');
  await open('/account/orders');
  await press('button', 'Open the 60024 order status screen.');
  await see('Order completed');
});

it('leads from a link to a dish to the place of the last order, and to that dish there', async () => {
  await signIn();
  await open('/order-product/north-pier');
  await see('Salads');
  // The home below has a button of the same name.
  const orderNow = screen.getByTestId('order-product.confirm-product-continue');
  // The button does nothing until the last orders have arrived, so the test presses it again.
  await waitFor(async () => {
    await fireEvent.press(orderNow);
    screen.getByText('Confirm pickup location');
  });
  await press('button', 'Continue');
  await see('Seared Salmon');
});
