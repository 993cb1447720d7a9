/*
 * Shows the checkout sheet and picks its pages from flags on the order state, while the Stripe
 * form stays mounted beside them. One order state and one payment element are shared by the pages
 * and by the function that places the order, so a method chosen in the form is the one that the
 * checkout page shows and the submission uses. A press on the order button clears the notices,
 * checks the wanted time and tracks the start. Then it either confirms the payment directly, for
 * Cash App, or asks the order state for the playback. Closing a page goes through the order
 * state's cancelRequest, which brings the next set of flags.
 */
import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';

import { getCheckoutTelemetryData } from '@/domain/bag/bagTracking';
import type { OrderState } from '@/domain/bag/ordering/useOrderingMachine';
import { useBagConfirmation } from '@/domain/bag/submission/useBagConfirmation';
import type { PayableBag } from '@/domain/bag/submission/useBagPayments';
import { useBagContent } from '@/domain/bag/useBagContent';
import { getOrderPlaybackConfig } from '@/domain/bag/useFetchInitialData';
import { adjustWantedTime } from '@/domain/bag/wantedTimes';
import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import { useFormatLineItemName } from '@/domain/orders/lineItemTexts';
import { useTelemetry, useTrackEventEffect } from '@/domain/telemetry/telemetry';
import { DoublePressGuard } from '@/plinth/buttons/DoublePressGuard';
import { CUSTOM_NAVIGATION_HEADER_HEIGHT } from '@/plinth/headers';
import { FocusScope } from '@/plinth/modals';
import { AnimatedDialog, AnimatedDialogView } from '@/plinth/modals/animated-dialog';
import { useNoticeBannersStackContext } from '@/plinth/notices';
import { theme, useResponsive } from '@/plinth/theme';
import { useBraze } from '@/services/messaging/BrazeProvider';
import { StripePaymentElement, useStripePaymentElement } from '@/ui/payments/paymentElement';

import { BagNextDayOrderWarning } from '../BagWarnings';
import { BagLoyaltyBenefits, BagRewardTerms } from '../loyalty/BagLoyaltyLayers';
import { BagOrderPlayback } from '../playback/BagOrderPlayback';
import { BagCheckout, METHOD_MISSING_ID } from './BagCheckout';
import { BagDeliveryPreferencesForm } from './BagDeliveryPreferencesForm';
import { BagGiftCardForm, BagPaymentMethodGiftCardCta } from './BagGiftCardForm';
import { BagAnimatedDialogHeader, BagSheetPage } from './BagSheetPage';
import { BagTimePicker } from './BagTimePicker';

interface BagAnimatedDialogProps {
  orderState: OrderState;
  payments: PayableBag;
}

/**
 * The page with a reward's terms has no entry here, because it takes the reward's own name as its
 * title.
 */
const titles = {
  time: { id: 'UgGz3h', defaultMessage: 'Time' },
  delivery: { id: 'FegqeB', defaultMessage: 'Delivery' },
  payments: { id: 'OiROSt', defaultMessage: 'Payments' },
  redeem: { id: '+rc8a0', defaultMessage: 'Redeem gift card' },
  benefits: { id: 'OV4LnF', defaultMessage: 'Benefits' },
} as const;

/** The sheet over the bag. It shows the current step of the checkout. */
export function BagAnimatedDialog({ orderState, payments }: BagAnimatedDialogProps) {
  const { formatMessage } = useIntl();
  const { remove } = useNoticeBannersStackContext();
  // The element is created here, above all pages, because the payment form, the checkout page and
  // the submission need the same selection. Choosing a method removes the notice that
  // BagCheckoutCta raises under the same ID, and only then ends the selection step.
  const element = useStripePaymentElement({
    onChoose() {
      remove(METHOD_MISSING_ID);
      orderState.finishPaymentSelection();
    },
  });
  const placeOrder = usePlaceOrder({ orderState, payments, element });
  const { currentBreakpoint, currentHeight } = useResponsive();

  const { cart, cancelRequest, goBack, isShowingOrderPlayback, isChangingPaymentMethod } = orderState;
  // Only the playback fills the screen, and only on a narrow or low one. With isXS true, the
  // playback gets the filling and square styles, but the time page on the same screen does not,
  // since the first operand is false.
  const isFilling = isShowingOrderPlayback && (currentBreakpoint.isXS || currentHeight.isSM);
  // Stays undefined when no reward has the ID. The terms page then has an empty title and no body,
  // but the guest can still close it.
  const terms = orderState.rewards.find(({ id }) => id === orderState.rewardTermsBeingShown);
  // Ends the time step first and then asks for another channel or location, so keep the two calls
  // in this order.
  const requestLocationChange = () => {
    cancelRequest();
    orderState.requestChannelOrLocationChange();
  };

  // The pages have separate conditions instead of one switch, so that the payment form can stay in
  // the tree next to whichever page is showing. For that form, the flag changes only the focus
  // scope, the header and the styles. cancelRequest takes an optional argument, which is why some
  // handlers wrap it in a function that passes none. BagSheetPage can take it as it is, because
  // its header calls onClose without arguments.
  return (
    <AnimatedDialog
      show={orderState.isShowingModal}
      accessibilityLabel={formatMessage({ id: 'iOxUPt', defaultMessage: 'Checkout' })}
      dismissOverlayAccessibilityLabel={formatMessage({ id: 'qnDvay', defaultMessage: 'Dismiss modal' })}
      dismissModal={() => cancelRequest()}
      style={isFilling && styles.filling}
      backgroundStyle={isFilling && styles.square}
    >
      {orderState.isChangingTime && (
        <BagSheetPage
          title={formatMessage(titles.time)}
          closeA11yLabel={formatMessage({ id: '+Jv9hI', defaultMessage: 'Dismiss time selection modal' })}
          onClose={cancelRequest}
        >
          <BagTimePicker
            wantedTime={orderState.wantedTime}
            wantedTimes={cart.wantedTimes}
            utcOffset={cart.utcOffset}
            changeTime={orderState.changeTime}
            requestLocationChange={requestLocationChange}
          />
        </BagSheetPage>
      )}
      {orderState.isChangingDeliveryPreferences && (
        <BagSheetPage title={formatMessage(titles.delivery)} onClose={cancelRequest}>
          <BagDeliveryPreferencesForm
            cart={cart}
            onSaved={orderState.changeDeliveryPreferences}
            onClose={() => cancelRequest()}
          />
        </BagSheetPage>
      )}
      {/* The payment form stays mounted while it is hidden, so that it keeps the guest's input. */}
      <FocusScope enabled={isChangingPaymentMethod} style={!isChangingPaymentMethod && styles.waiting}>
        {isChangingPaymentMethod && (
          <BagAnimatedDialogHeader title={formatMessage(titles.payments)} goBack={goBack} onClose={cancelRequest} />
        )}
        <View style={isChangingPaymentMethod && styles.payment}>
          <StripePaymentElement
            show={isChangingPaymentMethod}
            embeddedPaymentElementView={element.embeddedPaymentElementView}
          >
            <BagPaymentMethodGiftCardCta onPress={orderState.requestGiftCardForm} />
          </StripePaymentElement>
        </View>
      </FocusScope>
      {orderState.isShowingGiftCardForm && (
        <BagSheetPage title={formatMessage(titles.redeem)} isTitleFixed goBack={goBack} onClose={cancelRequest}>
          <BagGiftCardForm
            generateAwsWafTokenRef={orderState.generateAwsWafTokenRef}
            isLoading={orderState.isApplyingGiftCard}
            onSubmit={orderState.submitGiftCardForm}
          />
        </BagSheetPage>
      )}
      {orderState.isShowingLoyaltyInfo && (
        <BagSheetPage title={formatMessage(titles.benefits)} isTitleFixed onClose={cancelRequest}>
          <BagLoyaltyBenefits />
        </BagSheetPage>
      )}
      {orderState.isShowingLoyaltyTerms && (
        <BagSheetPage title={terms?.name ?? ''} onClose={cancelRequest}>
          {terms && <BagRewardTerms reward={terms} />}
        </BagSheetPage>
      )}
      {orderState.isShowingNextDayOrderNotice && (
        <AnimatedDialogView>
          <NextDayOrderNotice orderChannel={cart.orderChannel} onClose={cancelRequest} />
        </AnimatedDialogView>
      )}
      {isShowingOrderPlayback && (
        <AnimatedDialogView style={isFilling ? styles.filling : styles.tall}>
          <OrderPlayback orderState={orderState} isCashApp={element.isCashApp} />
          <DoublePressGuard />
        </AnimatedDialogView>
      )}
      {orderState.isShowingCheckoutLedger && (
        <BagCheckout orderState={orderState} element={element} placeOrder={placeOrder} />
      )}
    </AnimatedDialog>
  );
}

/**
 * The hook takes the dialog's own props and the element, so that it works on the same order and
 * the same payment selection as the pages.
 */
type PlacedOrder = BagAnimatedDialogProps & { element: ReturnType<typeof useStripePaymentElement> };

/** Gives the function of "Place order". */
function usePlaceOrder({ orderState, payments, element }: PlacedOrder) {
  const { track } = useTelemetry();
  const { logCustomEvent } = useBraze();
  // This is the direct way to the payment. The returned function uses it for Cash App only; with
  // other methods it asks for the playback and leaves the payment unconfirmed at this point.
  const { confirmPayment } = useBagConfirmation({ orderState, payments, element });
  const { clear } = useNoticeBannersStackContext();

  return () => {
    // The notices are about the last attempt, or about dishes that the guest has seen in the bag since.
    clear();
    // This check comes before the tracking, so an attempt that fails here is not counted as a
    // started checkout and reaches neither the payment nor the playback. Unlike the close buttons,
    // this cancellation passes true.
    if (!payments.checkWantedTime()) {
      orderState.cancelRequest(true);
      return;
    }
    const { isCashApp, selectedPaymentMethodType } = element;
    track('checkout.start', getCheckoutTelemetryData(orderState, selectedPaymentMethodType));
    logCustomEvent('bag.place-order.selected');
    // The event must name the route taken below, so both depend on isCashApp. When it is true,
    // 'confirm_with_cash_app' is tracked and confirmPayment runs at once. When it is false,
    // 'confirm_with_playback' is tracked and the playback is requested.
    const event = isCashApp ? 'confirm_with_cash_app' : 'confirm_with_playback';
    track('checkout.stripe-usage', { event, selectedPaymentMethodType });
    // The Cash App itself asks for confirmation, so the guest needs no extra time to cancel.
    if (isCashApp) confirmPayment();
    else orderState.requestOrderPlayback();
  };
}

/**
 * Only the 'outpost' channel has its own text. Another value, such as 'delivery', falls through to
 * the regular one.
 */
function NextDayOrderNotice({ orderChannel, onClose }: { orderChannel: string; onClose: () => void }) {
  const { nextDayOrderWarningOutpost, nextDayOrderWarningRegular } = useBagContent();
  const message = orderChannel === 'outpost' ? nextDayOrderWarningOutpost : nextDayOrderWarningRegular;
  return <BagNextDayOrderWarning message={message} onClose={onClose} />;
}

/**
 * Translates the order state into the plain props of BagOrderPlayback. With Cash App, the title
 * and the loading text change, while the footer's title and button text stay the same.
 */
function OrderPlayback({ orderState, isCashApp }: { orderState: OrderState; isCashApp: boolean }) {
  const { track } = useTelemetry();
  const texts = useBagContent();
  const formatLineItemName = useFormatLineItemName();
  // The flag's value is turned into a config once, and the playback and both tracking events use
  // that result. This way the events describe the playback that the guest really saw.
  const orderPlaybackConfig = getOrderPlaybackConfig(useFeatureFlag('DEZO-4127-order-playback-config'));
  const { cart, isSubmittingOrder, isPostOrder } = orderState;

  // The view is not to be counted while the order is being submitted or after it is placed,
  // although the playback can still be on the screen then.
  useTrackEventEffect({
    name: 'bag.order-playback.view',
    payload: { orderPlaybackConfig },
    skip: isSubmittingOrder || isPostOrder,
  });

  // A product without an asset gets no image URL, so the playback has to cope with undefined
  // there. The wanted time passes through adjustWantedTime first, while the ASAP flag comes
  // straight from the order state.
  return (
    <BagOrderPlayback
      products={cart.lineItems.map((lineItem) => ({
        id: lineItem.id,
        name: formatLineItemName(lineItem.product, lineItem),
        quantity: lineItem.quantity,
        imageUrl: lineItem.product.asset?.url,
      }))}
      wantedTime={adjustWantedTime(orderState.wantedTime)}
      utcOffset={cart.utcOffset}
      isWantedTimeAsap={orderState.isWantedTimeAsap}
      orderChannel={cart.orderChannel}
      locationName={cart.destination}
      orderPlaybackTitle={isCashApp ? texts.orderPlaybackTitleNonCard : texts.orderPlaybackTitle}
      orderPlaybackFooterTitle={texts.orderPlaybackFooterTitle}
      orderPlaybackFooterLoading={
        isCashApp ? texts.orderPlaybackFooterLoadingNonCard : texts.orderPlaybackFooterLoading
      }
      orderPlaybackFooterCta={texts.orderPlaybackFooterCta}
      orderPlaybackConfig={orderPlaybackConfig}
      isLoading={isSubmittingOrder}
      isPostOrder={isPostOrder}
      goBack={() => {
        // Going back from the playback cancels the request, whereas the payment and gift card
        // pages use the order state's goBack.
        track('bag.order-playback.go-back', { orderPlaybackConfig });
        orderState.cancelRequest();
      }}
    />
  );
}

/**
 * The header of a page has a negative bottom margin as large as its height, so what follows it
 * starts underneath. The top padding in "payment" moves the form down again. "tall" asks for a
 * height of 640 but may shrink on a lower screen, and "filling" drops the top margin so that the
 * playback reaches the upper edge.
 */
const styles = StyleSheet.create({
  filling: { flexGrow: 1, flexShrink: 1, marginTop: 0 },
  square: { borderTopLeftRadius: 0, borderTopRightRadius: 0 },
  tall: { flexShrink: 1, height: 640 },
  payment: { flexShrink: 1, paddingTop: CUSTOM_NAVIGATION_HEADER_HEIGHT - theme.spacing[4] },
  // Without this, the hidden form would take space from a page that fills the screen.
  waiting: { flexGrow: 0, flexShrink: 0 },
});
