/*
 * Renders the pieces of the checkout one at a time inside the app's providers and works them as a
 * guest would, by role, label and text. The order API is replaced by a fake before each test, and
 * the test of the delivery form installs its own handler to decide when an answer arrives. Small
 * harness components supply what the real parents do: `Tipping` holds the tip, and `Sheet`
 * remounts its content as a reopened sheet would.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { Fragment, type PropsWithChildren, useState } from 'react';

import { prepareCart } from '@/domain/bag/preparedCart';
import type { WantedTime } from '@/domain/bag/wantedTimes';
import { cartMock } from '@/domain/cart/testing/cartMock';
import { CardExpirationState, CardType } from '@/order-api/schemaTypes.generated';
import { fakeOrderApi } from '@/order-api/testing/fakeOrderApi';
import { NoticeBannersOverlay } from '@/ui/notice-banners/NoticeBannersOverlay';
import { StripePaymentMethod } from '@/ui/payments/StripePaymentMethod';
import { renderInApp } from '@/ui/testing/renderInApp';

import { BagCheckoutCta } from './BagCheckout';
import { BagDeliveryPreferencesForm } from './BagDeliveryPreferencesForm';
import { BagGiftCardForm } from './BagGiftCardForm';
import { BagTimePicker } from './BagTimePicker';
import { BagTipping } from './BagTipping';

// Keeps the rest of the router real and replaces just the navigation object, so the pieces can ask
// for focus without a navigator around them.
jest.mock('expo-router', () => ({
  ...jest.requireActual('expo-router'),
  useNavigation: () => ({ isFocused: () => true }),
}));

beforeEach(() => {
  fakeOrderApi({});
});

/**
 * The async `act` lets promises and state updates that the click starts settle before the test
 * goes on. `getByRole` throws unless exactly one element matches.
 */
const press = (role: string, name: string) => act(async () => fireEvent.click(screen.getByRole(role, { name })));

const changeTip = jest.fn();

/**
 * Plays the parent that holds the tip. The mock records each call and also passes it to `setTip`,
 * so the new amount returns as `selectedTip`. With two of these rendered, the mock drives the one
 * that rendered last.
 */
function Tipping({ orderChannel = 'pickup', firstTip = 300, maxTipAmount = 2000 }) {
  const [tip, setTip] = useState(firstTip);
  changeTip.mockImplementation(setTip);
  return (
    <BagTipping
      restaurantId="101"
      selectedTip={tip}
      availableTips={[15, 18, 0, 'CUSTOM']}
      isDisabled={false}
      onTipChange={changeTip}
      {...{ orderChannel, maxTipAmount }}
    />
  );
}

describe('tipping', () => {
  const getChecked = () => screen.getAllByRole('radio', { checked: true }).map(({ textContent }) => textContent);

  it('accepts a typed tip in whole cents, and tells when it is too high', async () => {
    await renderInApp(<Tipping />);
    // 300 cents match the 15% option, and further down 18% gives 360: both fit a base of 2000
    // cents.
    expect(getChecked()).toEqual(['15%']);

    await press('radio', 'Custom');
    expect(changeTip).toHaveBeenLastCalledWith(0);
    const field = screen.getByLabelText('Enter custom tip');
    // In floating point, 4.35 * 100 is 434.99999999999994, so a conversion that just cut off the
    // fraction would give 434 here.
    fireEvent.change(field, { target: { value: '4.35' } });
    expect(changeTip).toHaveBeenLastCalledWith(435);
    expect(screen.queryByText(/maximum tip/)).toBeNull();
    // 2500 cents exceed the maximum of 2000, which brings up the notice.
    fireEvent.change(field, { target: { value: '25' } });
    screen.getByText('The maximum tip for this order is $20.00, but our team appreciates your generosity!');

    await press('radio', '18%');
    expect(changeTip).toHaveBeenLastCalledWith(360);
    expect(screen.queryByLabelText('Enter custom tip')).toBeNull();
  });

  it.each([
    [500, '5'],
    [350, '3.50'],
  ])('shows the field for a tip that is not on offer, and nothing where guests cannot tip', async (firstTip, text) => {
    await renderInApp(<Tipping orderChannel="delivery" firstTip={firstTip} />);
    expect(getChecked()).toEqual(['Custom']);
    expect(screen.getByLabelText('Enter custom tip')).toHaveProperty('value', text);
    screen.getByText('Thank your driver with a tip');
    // The first rendering stays in the document, so the one radio group counted below belongs to
    // it and the second rendering added none.
    await renderInApp(<Tipping maxTipAmount={0} firstTip={0} />);
    expect(screen.getAllByRole('radiogroup')).toHaveLength(1);
  });
});

describe('the choice of a time', () => {
  const changeTime = jest.fn();
  const times: WantedTime[] = ['04 12:00', '04 12:15', '05 11:00'].map((time) => ({
    time: `2026-03-${time}:00 -0500`,
    offset: 0,
  }));
  // One mock serves both callbacks. The arguments tell them apart: a chosen time comes with the
  // time, a change of location with nothing.
  const draw = (wantedTime: WantedTime | undefined, wantedTimes: WantedTime[]) =>
    renderInApp(<BagTimePicker {...{ wantedTime, wantedTimes, changeTime }} requestLocationChange={changeTime} />);

  // Months count from 0, so this is 4 March at 11:50, between the outdated 11:45 and the first
  // offer at 12:00. `advanceTimers` lets the fake clock run along with real time, so that waiting
  // code still finishes.
  beforeEach(() => jest.useFakeTimers({ now: new Date(2026, 2, 4, 11, 50), advanceTimers: true }));
  afterEach(() => jest.useRealTimers());

  it('saves the selected time, also when the earlier one is no longer on offer', async () => {
    await draw({ time: '2026-03-04 11:45:00 -0500', offset: 0 }, times);
    // 11:45 is not among the offers, so the picker falls back to the first of them, and confirming
    // saves that one.
    await press('button', 'Confirm selected time ASAP - Today, 12:00PM');
    expect(changeTime).toHaveBeenLastCalledWith(times[0]);
  });

  it('tells when there are none, and leads to other places', async () => {
    await draw(undefined, []);
    await press('button', 'Change location');
    expect(changeTime).toHaveBeenLastCalledWith();
  });
});

/**
 * A new key makes React discard the children and mount them afresh, so whatever a form kept in its
 * own state is lost, as when a sheet closes and opens.
 */
function Sheet({ children }: PropsWithChildren) {
  const [visit, setVisit] = useState(0);
  return (
    <>
      <button type="button" onClick={() => setVisit(visit + 1)}>
        Close and open
      </button>
      <Fragment key={visit}>{children}</Fragment>
    </>
  );
}

it("starts from the courier's note that is being saved, and is not closed by an earlier form's answer", async () => {
  // Holds the resolver of the latest request. The request stays pending until `succeed` calls it,
  // which leaves room to reopen the form in between.
  let answer = (_: object) => {};
  const { requests } = fakeOrderApi({
    updateBagDeliveryPreferences: () =>
      new Promise<object>((resolve) => {
        answer = resolve;
      }),
  });
  const onSaved = jest.fn();
  const onClose = jest.fn();
  const cart = prepareCart({ ...cartMock, orderType: 'DELIVERY' });
  // Looked up anew each time, because reopening replaces the field's element.
  const getNote = () => screen.getByLabelText('Add a note for the courier');
  const type = (notes: string) => fireEvent.change(getNote(), { target: { value: notes } });
  const save = () => press('button', 'Save Delivery Preferences');
  const succeed = () =>
    act(async () => {
      const address = { __typename: 'Address', ...cart.deliveryOrderDetail?.address };
      answer({ data: { updateAddress: { __typename: 'UpdateAddressSuccess', address } } });
    });
  await renderInApp(
    <Sheet>
      <BagDeliveryPreferencesForm cart={cart} onSaved={onSaved} onClose={onClose} />
    </Sheet>,
  );

  type('Ring twice');
  await save();
  await press('button', 'Close and open');
  // The request is still pending, so this text can't come from an answer, and the remount has
  // dropped the first form's state.
  expect(getNote()).toHaveProperty('value', 'Ring twice');
  type('Ring once');
  // While a save is pending the button bears this name, and pressing it sends no second request.
  await press('button', 'loading...');
  expect(requests).toHaveLength(1);

  // This answers the first form's request. The saved note is reported, but the second form stays
  // open, since it holds a newer text that the guest has not saved.
  await succeed();
  expect(onSaved).toHaveBeenLastCalledWith({
    addressId: '2001',
    deliveryPreferences: expect.objectContaining({ notes: 'Ring twice' }),
  });
  expect(onClose).not.toHaveBeenCalled();
  // Now the open form's own request succeeds, and that closes it, once.
  await save();
  expect(requests[1]?.variables).toMatchObject({ input: { notes: 'Ring once' } });
  await succeed();
  expect(onClose).toHaveBeenCalledTimes(1);
});

it('redeems a gift card only with both its numbers', async () => {
  const submit = jest.fn();
  const draw = (isLoading: boolean) => (
    <BagGiftCardForm generateAwsWafTokenRef={{ current: async () => '' }} isLoading={isLoading} onSubmit={submit} />
  );
  await renderInApp(draw(false));
  const number = screen.getByLabelText('Gift card number');
  fireEvent.blur(number);
  await waitFor(() => screen.getByText('Gift card number is required'));
  // The spaces and the Persian digits are deliberate: the number is submitted as sixteen plain
  // ASCII digits.
  fireEvent.change(number, { target: { value: '7000 2500 1111 ۲۲۲۲' } });
  await waitFor(() => expect(screen.queryByText('Gift card number is required')).toBeNull());
  await press('button', 'Apply gift card');
  // Enter is tried as well as the button, and neither may submit while the registration code is
  // empty.
  fireEvent.keyDown(number, { key: 'Enter' });
  await waitFor(() => screen.getByText('Registration code is required'));
  expect(submit).not.toHaveBeenCalled();
  fireEvent.change(screen.getByLabelText('Registration code'), { target: { value: '1234' } });
  await press('button', 'Apply gift card');
  expect(submit).toHaveBeenCalledWith('7000250011112222', '1234');
});

it('tells screen readers which card pays', async () => {
  const card = { id: '3001', description: 'Visa ending in 4242', nickname: null, isDefault: true } as const;
  const states = { cardType: CardType.Visa, expirationState: CardExpirationState.Ok };
  await renderInApp(<StripePaymentMethod paymentMethods={[{ ...card, ...states }]} onPress={jest.fn()} />);
  // The spoken name is shorter than the card's description: "Visa 4242" instead of "Visa ending in
  // 4242".
  expect(screen.getByRole('button', { name: 'Select payment option: Visa 4242' })).toBeTruthy();
});

it('asks once for a missing payment method, however often the guest presses', async () => {
  await renderInApp(
    <>
      <BagCheckoutCta cta="Place order" isLoading={false} isDisabled={false} onCheckout={jest.fn()} />
      <NoticeBannersOverlay />
    </>,
  );
  // No payment method is set up, so both presses ask for one. `getByText` would throw on two
  // banners, and the last check rules out a counter on a single one.
  await press('button', 'Place order');
  await press('button', 'Place order');
  screen.getByText('Please add a payment method to place your order');
  expect(screen.queryByText('+1')).toBeNull();
});
