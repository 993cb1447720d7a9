import { useFocusEffect, useNavigation, usePreventRemove } from 'expo-router';
import { useCallback, useEffect, useEffectEvent, useState } from 'react';
import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';

import { useBrowserEventListener } from '@/device/useBrowserEventListener';
import { useNavigatePostOrder } from '@/domain/bag/postOrder';
import { useBagPayments } from '@/domain/bag/submission/useBagPayments';
import { getOrderPlaybackConfig } from '@/domain/bag/useFetchInitialData';
import { useOrderState } from '@/domain/bag/useOrderState';
import {
  useBagCartPollingControl,
  useCartOfElsewhere,
  useWantedTimePollingControl,
} from '@/domain/bag/usePollingControls';
import { useAddedNoticeRemoval } from '@/domain/cart/useChangeCart';
import { useDeliveryOrderInFlight } from '@/domain/cart/useDeliveryOrderInFlight';
import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import { useNavigateBack } from '@/domain/navigation/navigationReset';
import { getStripeKeyPrefix } from '@/domain/payments/paymentRules';
import { useIsLoggedIn } from '@/domain/session/authState';
import { TransparentModal } from '@/plinth/modals';
import { useResponsive } from '@/plinth/theme';
import { StripeElementsProvider } from '@/ui/payments/paymentElement';

import { BagContent } from './BagContent';
import { BagAnimatedDialog } from './checkout/BagAnimatedDialog';

/** The bag, with the sheet for the checkout above it. */
export function BagScreen() {
  const { formatMessage } = useIntl();
  const isLoggedIn = useIsLoggedIn();
  const { match } = useResponsive();
  const { orderSubmissionDelay } = getOrderPlaybackConfig(useFeatureFlag('DEZO-4127-order-playback-config'));
  const payments = useBagPayments();
  const orderState = useOrderState({ orderSubmissionDelay, payments });
  const { cart, isFetchingInitialData, isShowingUpsellInterstitial } = orderState;

  useAddedNoticeRemoval();
  // The button to the menu reads from the cache whether a delivery is on its way. This fills the cache.
  useDeliveryOrderInFlight();
  useWantedTimePollingControl(orderState);
  useBagCartPollingControl(orderState);
  useCartOfElsewhere(orderState);
  const start = useEffectEvent(orderState.startOrdering);
  useFocusEffect(
    // The hook runs again whenever the function changes, so it must stay the same.
    useCallback(() => start(), []),
  );
  const closeBag = useCloseBag(orderState);

  const canCheckOut = isLoggedIn && !isFetchingInitialData && cart.orderId !== '' && !isShowingUpsellInterstitial;
  return (
    <TransparentModal
      accessibilityLabel={formatMessage({ id: '2tfMZ0', defaultMessage: 'Your bag' })}
      size={match(['full', 'drawer'])}
      mobileEdges={['right', 'left']}
      onClose={closeBag}
    >
      <View style={styles.layers}>
        <BagContent orderState={orderState} closeBag={closeBag} />
        {canCheckOut && (
          <StripeElementsProvider
            amount={orderState.total}
            stripeCustomerId={orderState.stripeCustomerId}
            stripeCustomerKey={orderState.stripeCustomerKey}
            sessionId={orderState.stripeSession}
            returnPath="/bag"
            isPollingEnabled={orderState.isPaymentStatePollingEnabled}
            keepsNewCards
          >
            <BagAnimatedDialog
              // After a failed payment the form starts anew, and also when the customer's data has only now loaded.
              key={`${getStripeKeyPrefix(orderState.purchaseAttempt)}-${orderState.stripeCustomerId}`}
              orderState={orderState}
              payments={payments}
            />
          </StripeElementsProvider>
        )}
      </View>
    </TransparentModal>
  );
}

interface Occupation {
  isSubmittingOrder: boolean;
  isPostOrder: boolean;
  isShowingModal: boolean;
}

/** Gives a function that closes the bag. While an order is being placed, not even the system's back button does. */
function useCloseBag({ isSubmittingOrder, isPostOrder, isShowingModal }: Occupation): () => void {
  const navigateBack = useNavigateBack();
  const navigation = useNavigation();

  const { navigatePostOrder } = useNavigatePostOrder();
  const [isDone, setIsDone] = useState(false);

  // A reload loses nothing, so the browser mustn't ask the guest. This listener must run before all others.
  useBrowserEventListener(window, 'beforeunload', (event) => event.stopImmediatePropagation(), { capture: true });
  usePreventRemove(isSubmittingOrder && !isDone, ({ data }) => {
    // When the order is placed, the app itself leaves the bag.
    if (isPostOrder && data.action.type === 'POP_TO') setIsDone(true);
  });
  const leave = useEffectEvent(navigatePostOrder);
  useEffect(() => {
    if (isDone) leave();
  }, [isDone]);

  // While the sheet is open, a swipe would close the bag, too. So the gesture is disabled.
  useEffect(() => {
    if (!isShowingModal) return;
    const parent = navigation.getParent();
    parent?.setOptions({ gestureEnabled: false });
    return () => parent?.setOptions({ gestureEnabled: true });
  }, [navigation, isShowingModal]);

  return () => {
    if (!isSubmittingOrder) navigateBack();
  };
}

const styles = StyleSheet.create({ layers: { flex: 1, height: '100%' } });
