import { act, fireEvent, screen } from '@testing-library/react';
import { useState } from 'react';

import { useSendLogoutToAuthMachine } from '@/domain/session/authState';
import { ann } from '@/domain/session/testing/ann';
import { sessionAnswer } from '@/domain/session/testing/sessionAnswer';
import { useSession } from '@/domain/session/useSession';
import { fakeOrderApi } from '@/order-api/testing/fakeOrderApi';
import { NoticeBannersOverlay } from '@/ui/notice-banners/NoticeBannersOverlay';
import { readTrackedEvents } from '@/ui/testing/readTrackedEvents';
import { renderInApp } from '@/ui/testing/renderInApp';

import { OrderCancellationModal } from './OrderCancellationModal';
import { readCancellation } from './useCancelOrderV2';

/** An app with one page that can be closed. */
function Example() {
  useSession();
  const logOut = useSendLogoutToAuthMachine();
  const [isOpen, setIsOpen] = useState(true);
  const [isVisible, setIsVisible] = useState(true);
  return (
    <>
      <NoticeBannersOverlay />
      <button type="button" onClick={() => setIsOpen(false)}>
        Leave
      </button>
      <button type="button" onClick={() => logOut()}>
        Sign out
      </button>
      {isOpen && (
        <OrderCancellationModal
          isVisible={isVisible}
          orderId="9"
          restaurantId="101"
          onSuccess={() => calls.push('success')}
          onAsyncCancelation={() => calls.push('asked')}
          onOutcomeUnknown={() => calls.push('unknown')}
          onRequestClose={() => {
            calls.push('close');
            setIsVisible(false);
          }}
        />
      )}
    </>
  );
}

let calls: string[];
let api: ReturnType<typeof fakeOrderApi>;

const member = (__typename: string, fields: object = { errorMessage: 'No' }) => ({
  data: { cancelOrderV2: { __typename, ...fields } },
});
const statusOf = (canceledStatus: string | null) => ({
  data: { orderStatus: { __typename: 'OrderStatus', canceledStatus } },
});
const asked = member('CancelOrderSuccessAsync', { success: true, reason: null });

const press = (name: string) => act(async () => fireEvent.click(screen.getByText(name)));
const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
const readEventNames = () => readTrackedEvents().map(([name]) => name);

async function start(answers: Parameters<typeof fakeOrderApi>[0]) {
  calls = [];
  api = fakeOrderApi({
    getSession: sessionAnswer(true, 'old'),
    customer: { data: { currentCustomer: ann } },
    ...answers,
  });
  await renderInApp(<Example />);
  await wait(100);
  readTrackedEvents();
}

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(console, 'info').mockImplementation();
});
afterEach(() => jest.useRealTimers());

it('sends one cancellation, and stays open until its outcome', async () => {
  let answer = (_: object) => {};
  const pending = new Promise<object>((resolve) => {
    answer = resolve;
  });
  await start({ CancelOrderV2: () => pending });
  const button = screen.getByRole('button', { name: 'Cancel order' });
  await act(async () => {
    fireEvent.click(button);
    fireEvent.click(button);
  });
  await press('Go back');
  await act(async () => fireEvent.click(screen.getByRole('button', { name: 'Close dialog' })));
  expect(calls).toEqual([]);

  await act(async () => answer(member('CancelOrderSuccess', { success: true, reason: null })));
  await wait(100);
  expect(calls).toEqual(['success', 'close']);
  expect(screen.getByText(/^Your order has been successfully canceled. Your refund/)).toBeTruthy();
  expect(api.requests.filter(({ name }) => name === 'CancelOrderV2').map(({ variables }) => variables)).toEqual([
    {
      input: {
        orderId: '9',
        customerId: ann.id,
        restaurantId: '101',
        reason: 'customer initiated cancel',
        origin: 'customer cancel',
        refund: true,
      },
    },
  ]);
});

it.each([
  ['CancelOrderFailed', 'refused', 'failed'],
  ['CancellationLimitExceeded', 'refused', 'askSupport'],
  ['OrderAlreadySentToKitchen', 'refused', 'alreadyPreparing'],
  ['CancelSuccessRefundFailed', 'canceled-without-refund', 'refundFailed'],
] as const)('reads %s', (__typename, result, message) => {
  expect(readCancellation({ __typename, errorMessage: 'No' })).toEqual({ result, message, reason: 'No' });
});

it('takes an order without a refund for canceled', async () => {
  await start({ CancelOrderV2: member('CancelSuccessRefundFailed') });
  await press('Cancel order');
  await wait(100);
  expect(screen.getByText(/but your refund did not process correctly/)).toBeTruthy();
  expect(calls).toEqual(['close', 'success', 'close']);
  // The cache has to learn that the delivery has ended. Otherwise the guest couldn't order another one.
  expect(api.names()).toContain('InFlightDeliveryOrder');
  expect(readTrackedEvents()).toEqual([['order_cancel.confirmed'], ['order_cancel.failure', { reason: 'No' }]]);
});

it.each([
  ['CANCELED_SUCCESS', /^Your order has been successfully canceled/, 'order_cancel.success'],
  ['ORDER_ALREADY_STARTED', /^Unfortunately, we were unable/, 'order_cancel.async-cancelation.failure'],
])('brings the late word %s to wherever the guest is by then', async (status, text, event) => {
  await start({ CancelOrderV2: asked, OrderCancelationStatus: statusOf(status) });
  await press('Cancel order');
  await wait(100);
  expect(calls).toEqual(['asked', 'close']);
  await press('Leave');
  await wait(9_000);
  expect(api.names()).not.toContain('OrderCancelationStatus');
  await wait(1_500);
  expect(screen.getByText(text)).toBeTruthy();
  expect(readEventNames()).toEqual(['order_cancel.confirmed', 'order_cancel.async-cancelation.start', event]);
});

it('tells a guest nothing after they have signed out', async () => {
  await start({ CancelOrderV2: asked, OrderCancelationStatus: statusOf('CANCELED_SUCCESS') });
  await press('Cancel order');
  await wait(100);
  await press('Sign out');
  await wait(12_000);
  expect(api.names()).not.toContain('OrderCancelationStatus');
});

const lost = new Error('Lost');
const canceled = /^Your order has been successfully canceled/;

it.each([
  ['nothing', lost, 'CANCELED_SUCCESS', canceled],
  ['of an error', { errors: [{ message: 'No' }] }, 'CANCELED_SUCCESS', canceled],
  ['that it was done before', member('OrderAlreadyCanceled'), 'CANCELED_SUCCESS', canceled],
  ['that it was done before', member('OrderAlreadyCanceled'), null, /Please reach out to customer support.$/],
])('asks how the order stands when it hears %s: %#', async (_, answer, status, text) => {
  await start({ CancelOrderV2: answer, OrderCancelationStatus: statusOf(status) });
  await press('Cancel order');
  await wait(100);
  expect(screen.getByText(text)).toBeTruthy();
});

it.each([
  ['it is canceled', 'CANCELED_SUCCESS', canceled],
  ['it was too late', 'ORDER_ALREADY_STARTED', /^Unfortunately, we were unable/],
  ['nobody knows', null, /^We have not heard back about your cancellation\. Please look/],
])('lets the guest go while it asks on, and tells them in the end that %s', async (_, status, text) => {
  await start({ CancelOrderV2: lost, OrderCancelationStatus: statusOf(null) });
  await press('Cancel order');
  await wait(100);
  expect(screen.getByText(/^We have not heard back about your cancellation yet/)).toBeTruthy();
  expect(calls).toEqual(['asked', 'close']);
  await press('Leave');
  await wait(20_000);
  api.answers.OrderCancelationStatus = statusOf(status);
  await wait(45_000);
  expect(screen.getByText(text)).toBeTruthy();
  expect(calls.includes('unknown')).toBe(status === null);
});
