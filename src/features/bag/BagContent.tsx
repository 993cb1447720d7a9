import { useIsFocused, useRouter } from 'expo-router';
import { useEffect } from 'react';
import { useIntl } from 'react-intl';
import { StyleSheet } from 'react-native';

import { useFormatPrice } from '@/common/money/useFormatPrice';
import { useAppState } from '@/device/useAppState';
import type { OrderState } from '@/domain/bag/ordering/useOrderingMachine';
import { useIsUpsellScreenEnabled } from '@/domain/bag/upsellScreen';
import { useUpsells } from '@/domain/bag/upsells';
import { useBagContent } from '@/domain/bag/useBagContent';
import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import { useIsLoggedIn } from '@/domain/session/authState';
import { useNavigateToLastInteractedStore } from '@/domain/store/useNavigateToLastInteractedStore';
import { Button } from '@/plinth/buttons';
import { useKeyboardListener } from '@/plinth/keyboard';
import { FocusScope } from '@/plinth/modals';
import { useNoticeBannersStackContext } from '@/plinth/notices';
import { useResponsive } from '@/plinth/theme';
import { BagContinueToCheckoutCta, BagFloatingCtas } from '@/ui/floating-buttons/BagFloatingCtas';

import { BagUpsellModal, BagUpsellProductGrid } from '../upsells/BagUpsellModal';
import { BagUpsellRail } from '../upsells/BagUpsellRail';
import { CategoryUpsells } from '../upsells/CategoryUpsells';
import { BagBar } from './BagHeader';
import { BagEmptyState, BagLoadFailure, BagLoadingOpacity, BagLoadingState } from './BagStates';
import { BagFutureDateWarning, BagRewardWarning, BagTimeslotUnavailableWarning, BagWarningModal } from './BagWarnings';
import { type AddUpsell, FullBag } from './FullBag';
import { BagFloatingGround } from './ledger/BagFooter';

interface BagContentProps {
  orderState: OrderState;
  closeBag: () => void;
}

/** The bag's content: the dishes, and how, when and where the guest gets the order. */
export function BagContent({ orderState, closeBag }: BagContentProps) {
  const isFocused = useIsFocused();
  const { isKeyboardOpen } = useKeyboardListener();
  const texts = useBagContent();
  const isUpsellScreenEnabled = useIsUpsellScreenEnabled();
  const navigateToLastInteractedStore = useNavigateToLastInteractedStore({ isInsideModal: true });
  const continueToCheckout = useContinueToCheckout(orderState);
  const { cart, isFetchingInitialData, isSubmittingOrder, isShowingModal, isShowingWarning } = orderState;
  const upsells = useUpsells(cart);
  const mayOfferExtrasFirst = !isUpsellScreenEnabled && orderState.placementVariation === 'control';

  const isBusy =
    isFetchingInitialData ||
    orderState.isPollingPayment ||
    (mayOfferExtrasFirst && upsells.isLoadingUpsells) ||
    orderState.isPostOrder ||
    (isSubmittingOrder && !orderState.isShowingOrderPlayback);
  const isPaymentInFlight = orderState.isPaymentPending || orderState.isPaymentDelayed || orderState.isPaymentFulfilled;
  const isFull = orderState.isBagValid && !isBusy;
  // While a sheet covers the bag, the button isn't disabled, so that the focus can come back to it.
  const areActionsAllowed = !orderState.isPerformingBagAction && !orderState.isLineItemQuantityChangePending;

  const addUpsellToBag: AddUpsell = ({ product, quantity = 1 }) =>
    orderState.addUpsell({
      productId: product.id,
      productName: product.name,
      quantity,
      placementVariation: orderState.placementVariation,
    });

  // A guest who comes back from the checkout has already seen the bag, so the extras aren't offered first any more.
  if (isShowingModal && upsells.shouldRenderCategoryUpsells) upsells.hideCategoryUpsells();
  const shouldOfferExtrasFirst =
    mayOfferExtrasFirst && upsells.shouldRenderCategoryUpsells && !isBusy && !isPaymentInFlight;
  if (shouldOfferExtrasFirst) {
    return (
      // The extras have their own key, so that the next page takes the focus.
      <FocusScope key="extras" enabled={isFocused} style={styles.scope}>
        <CategoryUpsells
          categories={upsells.categoryUpsells}
          upsellIdsBeingAdded={orderState.lineItemIdsBeingUpdated}
          isAddingUpsellToBag={orderState.isAddingUpsellToBag}
          addUpsellToBag={addUpsellToBag}
          onClose={closeBag}
          onContinue={upsells.hideCategoryUpsells}
        />
      </FocusScope>
    );
  }

  return (
    <>
      <FocusScope enabled={isFocused && !isShowingModal && !isShowingWarning} style={styles.scope}>
        {!isFull && <BagBar onClose={isSubmittingOrder ? undefined : closeBag} />}
        {isBusy && <Wait orderState={orderState} isPaymentInFlight={isPaymentInFlight} />}
        {!isBusy && orderState.hasFailedToLoadBag && <BagLoadFailure onRetry={orderState.startOrdering} />}
        {!isBusy && orderState.isBagEmpty && <BagEmptyState onViewMenu={navigateToLastInteractedStore} />}
        {isFull && <FullBag orderState={orderState} closeBag={closeBag} addUpsellToBag={addUpsellToBag} />}
        {isFull && !isKeyboardOpen && <BagFloatingGround isDisabled={orderState.isPerformingBagAction} />}
        <BagLoadingOpacity isLoading={orderState.isPerformingBagAction && !isBusy && !isSubmittingOrder} />
        {isFull && !isKeyboardOpen && (
          <BagFloatingCtas>
            <BagContinueToCheckoutCta
              cta={texts.continueToCheckoutCta}
              isLoading={orderState.isPreparingCheckout}
              isDisabled={!areActionsAllowed && !orderState.isPreparingCheckout}
              onPress={() => {
                if (!isShowingModal) continueToCheckout();
              }}
            />
          </BagFloatingCtas>
        )}
      </FocusScope>
      <Warnings orderState={orderState} viewMenu={navigateToLastInteractedStore} />
      {orderState.placementVariation === 'bag-to-checkout-modal' && (
        <UpsellInterstitial orderState={orderState} addUpsellToBag={addUpsellToBag} />
      )}
    </>
  );
}

const MINIMUM_NOTICE_ID = 'bag.delivery-minimum';

/** Gives the function of "Continue to checkout". It opens the sheet or the sign-in, or names what is missing. */
function useContinueToCheckout({ cart, bagTracking, requestCheckoutLedger }: OrderState): () => void {
  const router = useRouter();
  const { formatMessage } = useIntl();
  const formatPrice = useFormatPrice();
  const { replace, remove } = useNoticeBannersStackContext();
  const isLoggedIn = useIsLoggedIn();
  const isMinimumEnforced = useFeatureFlag('DEZO-5341-order-delivery-minimum-block-enabled');

  const minimum = cart.orderChannel === 'delivery' ? cart.deliveryMinSubtotal : 0;
  const missing = cart.ledger ? minimum - cart.ledger.subtotal : 0;
  // The notice names the missing amount.
  // biome-ignore lint/correctness/useExhaustiveDependencies: the notice must go when the amount changes
  useEffect(() => () => remove(MINIMUM_NOTICE_ID), [missing, remove]);

  return () => {
    bagTracking.trackContinuePressed();
    if (isMinimumEnforced && minimum > 0 && missing > 0) {
      const values = { amount_needed: formatPrice(missing), minimum: formatPrice(minimum) };
      const text = {
        id: 'vmoE7L',
        defaultMessage: 'Delivery minimum not met. Add {amount_needed} more to meet the {minimum} delivery minimum.',
      };
      bagTracking.trackContinueDeliveryMinimumBlocked(values.minimum, values.amount_needed);
      replace({ id: MINIMUM_NOTICE_ID, palette: 'neutral', text: formatMessage(text, values) });
    } else if (isLoggedIn) {
      requestCheckoutLedger();
    } else {
      router.dismissTo({ pathname: '/(auth)/join-or-sign-in', params: { redirect: '/bag' } });
    }
  };
}

/** Tells the guest what they are waiting for. They can cancel a payment that takes too long. */
function Wait({ orderState, isPaymentInFlight }: { orderState: OrderState; isPaymentInFlight: boolean }) {
  const texts = useBagContent();
  const isPollingEnabled = useFeatureFlag('DEZO-4828-order-payment-state-polling-enabled');
  useAppState({ onVisible: () => isPollingEnabled && orderState.startPostRedirectDelay() });
  const isDelayed = isPaymentInFlight && orderState.isPaymentDelayed;
  const paymentTitle = isDelayed ? texts.postRedirectDelayedTitle : texts.postRedirectTitle;
  const paymentBody = isDelayed ? texts.postRedirectDelayedBody : texts.postRedirectBody;
  const title = isPaymentInFlight ? paymentTitle : texts.loadingTitle;
  return (
    <BagLoadingState
      title={isPollingEnabled || isPaymentInFlight ? title : undefined}
      body={isPaymentInFlight ? paymentBody : undefined}
      cta={isDelayed ? texts.postRedirectDelayedCta : undefined}
      isLoading={orderState.isCancelingPayment}
      onPress={orderState.cancelPreviousIntent}
    />
  );
}

function Warnings({ orderState, viewMenu }: { orderState: OrderState; viewMenu: () => void }) {
  const texts = useBagContent();
  const { cancelRequest } = orderState;
  return (
    <BagWarningModal visible={orderState.isShowingWarning} onClose={cancelRequest}>
      {orderState.isShowingFutureDateWarning && <BagFutureDateWarning onClose={cancelRequest} />}
      {orderState.isShowingRewardWarning && (
        <BagRewardWarning
          message={orderState.rewardError ?? ''}
          isRewardMissingSku={orderState.isRewardMissingSku}
          onViewMenu={viewMenu}
          onClose={cancelRequest}
        />
      )}
      {orderState.isShowingTimeslotAdjustedNotice && (
        <BagTimeslotUnavailableWarning
          message={texts.timeslotUnavailableWarning}
          wantedTime={orderState.wantedTime}
          previousWantedTime={orderState.previousWantedTime}
          continueCta={texts.timeslotUnavailableWarningContinueCta}
          backCta={texts.timeslotUnavailableWarningBackCta}
          onContinue={() => orderState.requestOrderSubmission()}
          onBack={orderState.requestTimeChange}
        />
      )}
    </BagWarningModal>
  );
}

/** Offers extras between the bag and the checkout. */
function UpsellInterstitial({ orderState, addUpsellToBag }: { orderState: OrderState; addUpsellToBag: AddUpsell }) {
  const { formatMessage } = useIntl();
  const { isXS } = useResponsive().currentBreakpoint;
  const { areUpsellInteractionsDisabled, bagTracking } = orderState;

  const proceed = () => {
    if (areUpsellInteractionsDisabled) return;
    bagTracking.trackUpsellModalContinuePressed();
    orderState.requestCheckoutLedger();
  };
  const cancel = () => {
    if (areUpsellInteractionsDisabled) return;
    bagTracking.trackUpsellModalClosePressed();
    orderState.cancelRequest();
  };
  const offer = {
    upsellProducts: orderState.upsellItems,
    upsellIdsBeingAdded: orderState.lineItemIdsBeingUpdated,
    addUpsellToBag,
    startChangingLineItemQuantity: orderState.startChangingLineItemQuantity,
    stopChangingLineItemQuantity: orderState.stopChangingLineItemQuantity,
    isAddingUpsellToBag: orderState.isAddingUpsellFromInterstitial,
    isDisabled: orderState.isPerformingBagAction,
  };
  return (
    <BagUpsellModal isModalVisible={orderState.isShowingUpsellInterstitial} onCancel={cancel}>
      {isXS ? (
        <>
          <BagUpsellRail {...offer} withoutHeader withoutBorder />
          <Button size="large-wide" disabled={areUpsellInteractionsDisabled} onPress={proceed}>
            {formatMessage({ id: 'KFbUpA', defaultMessage: 'Continue' })}
          </Button>
        </>
      ) : (
        <BagUpsellProductGrid {...offer} isContinueDisabled={areUpsellInteractionsDisabled} onContinue={proceed} />
      )}
    </BagUpsellModal>
  );
}

const styles = StyleSheet.create({ scope: { flex: 1 } });
