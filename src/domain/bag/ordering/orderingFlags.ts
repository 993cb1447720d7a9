import type { SnapshotFrom } from 'xstate';

import type { orderingMachine } from './orderingMachine';

/** Tells the screens in which state the bag is. */
export function getOrderingFlags({ context, value }: SnapshotFrom<typeof orderingMachine>) {
  const { ordering, rewards } = value;
  const resting = typeof ordering === 'object' && 'idle' in ordering ? ordering.idle : undefined;
  const loading = typeof ordering === 'object' && 'loading' in ordering ? ordering.loading : undefined;
  /** The state of a dialog with substates is an object, whose key is the dialog's name. */
  const place = typeof resting === 'object' ? Object.keys(resting)[0] : resting;

  return {
    isFetchingInitialData:
      loading === 'fetchingInitialData' ||
      loading === 'retrievingInitialWantedTime' ||
      (rewards === 'fetchingRewardsDeferred' && context.areRewardsAwaited),
    /** Whether the first load failed. `startOrdering` tries again. */
    hasFailedToLoadBag: place === 'loadFailure',
    isFetchingRewards: rewards === 'fetchingRewards' || rewards === 'fetchingRewardsDeferred',
    hasFailedToLoadRewards: rewards === 'error',
    isChangingLineItemQuantity: loading === 'changingLineItemQuantity',
    isApplyingPromoCode: loading === 'applyingPromoCode',
    isApplyingGiftCard: loading === 'applyingGiftCard',
    isPreparingCheckout: loading === 'preparingCheckout',
    isAddingUpsellToBag: loading === 'addingUpsellToBag',
    isLineItemQuantityChangePending: context.lineItemIdsBeingUpdated.length > 0,
    /** Whether no dialog is open and no request runs. */
    isAtRest: place === 'idle',
    isPerformingBagAction:
      loading !== undefined ||
      context.rewardIdBeingUpdated !== undefined ||
      (context.rewards.length > 0 && context.areRewardsAwaited),

    /** Whether the order is being paid or placed, or was just placed. Payments followed beside the bag don't count. */
    isBeingOrdered:
      loading === 'confirmingStripe' ||
      loading === 'submittingOrder' ||
      loading === 'fetchingStatePostOrder' ||
      place === 'postOrder',
    isPostOrder: place === 'postOrder',
    isPlayingBack: place === 'orderPlayback',

    isChangingTime: place === 'changingTime',
    isChangingDeliveryPreferences: place === 'changingDeliveryPreferences',
    isShowingFutureDateWarning: place === 'showingFutureDateWarning',
    isShowingRewardWarning: place === 'showingRewardWarning',
    isShowingTimeslotAdjustedNotice: place === 'timeslotAdjustedNotice',
    isShowingNextDayOrderNotice: place === 'nextDayOrderNotice',
    isShowingCheckoutLedger: place === 'checkoutLedger',
    isChangingPaymentMethod: place === 'changingPaymentMethod',
    isShowingGiftCardForm: place === 'giftCardForm' || loading === 'applyingGiftCard',
    isShowingLoyaltyInfo: place === 'loyaltyInfo',
    isShowingLoyaltyTerms: place === 'loyaltyTerms',
    isShowingUpsellInterstitial: place === 'upsellInterstitial',
    isAddingUpsellFromInterstitial:
      typeof resting === 'object' && 'upsellInterstitial' in resting && resting.upsellInterstitial === 'addingUpsell',
  };
}
