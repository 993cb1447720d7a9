import type { SnapshotFrom } from 'xstate';

import type { orderingMachine } from './orderingMachine';

/** Where the bag is, as the screens ask for it. */
export function getOrderingFlags({ context, value }: SnapshotFrom<typeof orderingMachine>) {
  const { ordering, rewards } = value;
  const resting = typeof ordering === 'object' && 'idle' in ordering ? ordering.idle : undefined;
  const loading = typeof ordering === 'object' && 'loading' in ordering ? ordering.loading : undefined;
  /** A dialog with parts of its own is an object under its name. */
  const place = typeof resting === 'object' ? Object.keys(resting)[0] : resting;

  return {
    isFetchingInitialData:
      loading === 'fetchingInitialData' ||
      loading === 'retrievingInitialWantedTime' ||
      (rewards === 'fetchingRewardsDeferred' && context.areRewardsAwaited),
    /** There is no telling what is in the bag; `startOrdering` tries again. */
    hasFailedToLoadBag: place === 'loadFailure',
    isFetchingRewards: rewards === 'fetchingRewards' || rewards === 'fetchingRewardsDeferred',
    hasFailedToLoadRewards: rewards === 'error',
    isChangingLineItemQuantity: loading === 'changingLineItemQuantity',
    isApplyingPromoCode: loading === 'applyingPromoCode',
    isApplyingGiftCard: loading === 'applyingGiftCard',
    isPreparingCheckout: loading === 'preparingCheckout',
    isAddingUpsellToBag: loading === 'addingUpsellToBag',
    isLineItemQuantityChangePending: context.lineItemIdsBeingUpdated.length > 0,
    /** No dialog is open, and nothing under way. */
    isAtRest: place === 'idle',
    isPerformingBagAction:
      loading !== undefined ||
      context.rewardIdBeingUpdated !== undefined ||
      (context.rewards.length > 0 && context.areRewardsAwaited),

    /** Being paid or placed, or just placed. A payment that is still being followed counts as well, but not here. */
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
