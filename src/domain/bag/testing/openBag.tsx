import { act, renderHook, waitFor } from '@testing-library/react';
import { Fragment, type PropsWithChildren, useRef } from 'react';

import { CartProviders } from '@/domain/cart/testing/CartProviders';
import { openSandboxApi } from '@/domain/cart/testing/openSandboxApi';
import { GiftCardInfoDocument } from '@/domain/gift-cards/GiftCardRedemption.generated';
import {
  BagDefaultPaymentMethodDocument,
  BagPaymentMethodsDocument,
} from '@/domain/payments/SavedPaymentMethods.generated';
import { useNoticeBannersStack } from '@/plinth/notices';

import { ingredients } from '../../../../sandbox/orders/testApi';
import {
  BagCartDocument,
  BagCartPollingDocument,
  BagTimesPollingDocument,
  RemoveLineItemDocument,
  UpdateLineItemDocument,
} from '../BagCart.generated';
import {
  ApplyPromoCodeDocument,
  BagCreditsDocument,
  BagGiftCardBalanceDocument,
  RedeemGiftCardInBagDocument,
} from '../BagCredits.generated';
import { BagPaymentInfoDocument, BagTelemetryDocument } from '../BagCustomer.generated';
import {
  ApplyBagRewardDocument,
  BagAvailablePointsDocument,
  BagLoyaltyRewardsDeferredDocument,
  BagLoyaltyRewardsDocument,
  RemoveBagRewardDocument,
} from '../BagRewards.generated';
import { AddUpsellToBagDocument, BagUpsellItemsDocument } from '../BagUpsells.generated';
import type { OrderingActor } from '../ordering/orderingMachine';
import { useOrderState } from '../useOrderState';

const documents = {
  BagCart: BagCartDocument,
  BagCartPolling: BagCartPollingDocument,
  BagTimesPolling: BagTimesPollingDocument,
  UpdateLineItem: UpdateLineItemDocument,
  RemoveLineItem: RemoveLineItemDocument,
  applyPromoCode: ApplyPromoCodeDocument,
  GiftCardInfo: GiftCardInfoDocument,
  BagCredits: BagCreditsDocument,
  BagGiftCardBalance: BagGiftCardBalanceDocument,
  RedeemGiftCardInBag: RedeemGiftCardInBagDocument,
  BagPaymentInfo: BagPaymentInfoDocument,
  BagPaymentMethods: BagPaymentMethodsDocument,
  BagDefaultPaymentMethod: BagDefaultPaymentMethodDocument,
  BagTelemetry: BagTelemetryDocument,
  applyBagReward: ApplyBagRewardDocument,
  removeBagReward: RemoveBagRewardDocument,
  BagAvailablePoints: BagAvailablePointsDocument,
  BagLoyaltyRewards: BagLoyaltyRewardsDocument,
  BagLoyaltyRewardsDeferred: BagLoyaltyRewardsDeferredDocument,
  BagUpsellItems: BagUpsellItemsDocument,
  AddUpsellToBag: AddUpsellToBagDocument,
};

const noPayment = {
  isPollingPayment: false,
  isPaymentPending: false,
  isPaymentDelayed: false,
  isPaymentFulfilled: false,
  isCancelingPayment: false,
  startPolling: jest.fn(),
  clearPaymentState: jest.fn(),
  failPayment: jest.fn(),
  requestPaymentCancelation: jest.fn(),
};

function useBag() {
  const orderingActorRef = useRef<OrderingActor>(null);
  const stack = useNoticeBannersStack();
  const bag = useOrderState({
    orderSubmissionDelay: 0,
    payments: {
      payment: noPayment,
      orderingActorRef,
      submitOrder: async () => ({ success: false, isTimeslotUnavailable: false }),
    },
  });
  return { ...bag, stack, notices: stack.map(({ text }) => text) };
}

interface Options {
  /** The sandbox's name of the customer to sign in. */
  customer?: string;
  /** Whether the bag has a salad without its radish. */
  isFull?: boolean;
}

/** Opens a bag with the sandbox's rules, on a Wednesday at noon. */
export async function openBag({ customer, isFull = true }: Options = {}) {
  const api = openSandboxApi();
  const { sandbox, answers, answer } = api;
  for (const [name, document] of Object.entries(documents)) answers[name] = answer(document);
  if (customer) sandbox.world.people.signInAs(sandbox.csrf, customer);
  if (isFull) await sandbox.addDish('north-pier-101', { removals: ingredients('radish') });
  let visits = 0;
  const wrapper = ({ children }: PropsWithChildren) => (
    <CartProviders>
      <Fragment key={visits}>{children}</Fragment>
    </CartProviders>
  );
  const { result: bag, unmount, rerender } = renderHook(useBag, { wrapper });

  return {
    ...api,
    bag,
    unmount,
    /** Closes the bag, and opens it again in the same app. */
    reopen() {
      visits += 1;
      rerender();
    },
    /** Brings the bag to the front, and waits until everything has loaded. */
    async start() {
      act(() => bag.current.startOrdering());
      expect(bag.current.isFetchingInitialData).toBe(true);
      await waitFor(() => expect(bag.current.isFetchingInitialData).toBe(false));
    },
  };
}
