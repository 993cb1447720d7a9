import { useFocusEffect, useIsFocused, useLocalSearchParams, useRouter } from 'expo-router';
import { useCallback, useState } from 'react';
import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';

import { ignoreTimezone } from '@/common/dates/ignoreTimezone';
import { useDeliveryOrderInFlight } from '@/domain/cart/useDeliveryOrderInFlight';
import { useGlobalContent } from '@/domain/content/brandContent';
import { useCustomer } from '@/domain/customer/customer';
import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import { useReorderFromOrder } from '@/domain/reorder/starts/useReorderFromOrder';
import { useIsLoggedIn } from '@/domain/session/authState';
import { useContactUs } from '@/features/support-chat/useContactUs';
import { DoublePressGuard } from '@/plinth/buttons/DoublePressGuard';
import { VStack } from '@/plinth/stacks';
import { useResponsive } from '@/plinth/theme';
import { LoadingAnimation } from '@/ui/loading/LoadingAnimation';
import { NotFoundView } from '@/ui/not-found/NotFoundView';
import { Main } from '@/ui/page/PageWrapper';
import { SignedInOnly } from '@/ui/signed-out/SignedInOnly';

import { OrderCancellationModal, useOrderCancellationModal } from './cancellation/OrderCancellationModal';
import { useHasRefundFailed, useIsCancellationUnsettled } from './cancellation/useCancelOrderV2';
import { ChallengeCompletionModal, useChallengeCelebration } from './celebration/ChallengeCelebration';
import type { OrderFacts } from './data/orderFacts';
import { useOrderStatusData, useOrderStatusRequest } from './data/useOrderStatusData';
import { LateOrderNotice, useLateOrderNoticeBanner } from './lateOrderNotice';
import { OrderStatusLineItems } from './line-items/OrderStatusLineItems';
import { OrderStatus } from './OrderStatus';

/** One placed order: where it is, and what the guest can do. */
export function OrderStatusScreen() {
  const { orderId } = useLocalSearchParams<{ orderId: string }>();
  return (
    <SignedInOnly>
      {/* The key resets the screen when a link leads to another order. */}
      <OrderStatusScreenSignedIn key={orderId} />
    </SignedInOnly>
  );
}

export function OrderStatusScreenSignedIn() {
  const { formatMessage } = useIntl();
  const isFocused = useIsFocused();
  const { order, isFetching, isInvalidOrderStatus, retry } = useOrderStatusRequest();
  const celebration = useChallengeCelebration();
  // The screens of menus read this answer from the cache, to know whether a delivery is under way.
  useDeliveryOrderInFlight();

  if (isInvalidOrderStatus) return <NotFoundView />;
  if (isFetching) return <LoadingAnimation />;
  if (!order) {
    return (
      <NotFoundView
        title={formatMessage({ id: 'orderStatus.loadFailure', defaultMessage: "We can't reach your order right now" })}
        description={formatMessage({
          id: 'orderStatus.loadFailureBody',
          defaultMessage: 'Please check your connection and try again.',
        })}
        btnLabel={formatMessage({ id: 'orderStatus.retry', defaultMessage: 'Try again' })}
        onBtnPress={retry}
      />
    );
  }
  return (
    <>
      <OrderStatusScreenReady order={order} />
      {celebration && isFocused && <ChallengeCompletionModal challengeCompletionDetails={celebration} />}
    </>
  );
}

export function OrderStatusScreenReady({ order }: { order: OrderFacts }) {
  const { isXS } = useResponsive().currentBreakpoint;
  const isLoggedIn = useIsLoggedIn();
  const { customer } = useCustomer();
  const data = useOrderStatusData(order, { isLoggedIn, customer });
  const { orderId, orderType, orderStatus } = order;
  const { isLate, isPast, momoSurveyUrl } = data;
  useLateOrderNoticeBanner({ isLate });

  const router = useRouter();
  const { reorder, isStartingReorder } = useReorderFromOrder(order.order);
  const hasFailed = orderStatus === 'failed';
  // The support may have paid the guest back since.
  const hasRefundFailed = useHasRefundFailed(orderId) && order.payments.every(({ refund }) => refund.status === 'none');
  const eatenAt = order.orderWantedTime ? ignoreTimezone(order.orderWantedTime) : undefined;
  const ctas = {
    orderId,
    orderTotal: order.orderTotal,
    momoSurveyUrl,
    isPendingFeedback: !hasFailed && isPast && (order.isPendingFeedback || Boolean(momoSurveyUrl)),
    canReorder: orderType !== 'in-store' && (hasFailed || isPast),
    isStartingReorder,
    onReorder: reorder,
    onRateOrder: () => router.navigate({ pathname: '/feedback/[orderId]', params: { orderId } }),
  };

  const info = (
    <OrderStatus.Layout.Info>
      <OrderStatus.Info
        {...order}
        {...ctas}
        {...useProgressIcon()}
        wantedTime={order.orderWantedTime}
        estimatedDeliveryTime={order.deliveryEstimatedTime}
        utcOffset={order.utcOffset}
        isPast={isPast}
        hasRefundFailed={hasRefundFailed}
      />
    </OrderStatus.Layout.Info>
  );
  const map = (
    <OrderStatus.Layout.Map>
      <OrderStatus.Map {...order} {...data} customerName={useCustomerPinName()} shouldScrollPage={isXS} />
      {!isXS && <LateOrderNotice />}
    </OrderStatus.Layout.Map>
  );
  const content = (
    <OrderStatus.Layout.Content>
      <OrderStatusSections order={order} data={data} />
      {data.isOrderToHealthKitEnabled && orderStatus === 'completed' && eatenAt && (
        <OrderStatus.OrderToHealthKit lineItems={data.orderToHealthKitLineItems} orderWantedTime={eatenAt} />
      )}
      <OrderStatusSupport order={order} data={data} />
      {/* What comes late, such as the banner about the points, moves everything below it. */}
      <DoublePressGuard key={`${data.hasEarnedLoyaltyPoints} ${orderStatus}`} />
    </OrderStatus.Layout.Content>
  );

  return (
    <Main style={styles.page}>
      <OrderStatus.Layout.ContainerWrapper>
        <OrderStatus.Layout.Container>
          {isXS && info}
          {isXS && <LateOrderNotice />}
          {map}
          <OrderStatus.Layout.SidePanel>
            {!isXS && info}
            {content}
          </OrderStatus.Layout.SidePanel>
        </OrderStatus.Layout.Container>
      </OrderStatus.Layout.ContainerWrapper>
      {isXS && (ctas.canReorder || ctas.isPendingFeedback) && (
        <OrderStatus.Layout.Footer>
          <OrderStatus.Ctas {...ctas} />
        </OrderStatus.Layout.Footer>
      )}
    </Main>
  );
}

function useCustomerPinName(): string {
  return useIntl().formatMessage({ id: 'XunC6b', defaultMessage: 'You' });
}

/** The brand's own icon for completed steps, if there is one. */
function useProgressIcon() {
  const isEnabled = useFeatureFlag('DEZO-5381-order-is-brand-icon-enabled');
  const icon = useGlobalContent().fields.brandIcon?.fields;
  return isEnabled ? { brandIconSrc: icon?.file?.url, brandIconAlt: icon?.description } : {};
}

interface PartProps {
  order: OrderFacts;
  data: ReturnType<typeof useOrderStatusData>;
}

function OrderStatusSections({ order, data }: PartProps) {
  const { orderType, orderStatus, payments } = order;
  const { courierName, courierPhone, hasEarnedLoyaltyPoints } = data;
  const isCourierOnTheWay = orderType === 'delivery' && orderStatus === 'delivering' && courierName && courierPhone;
  return (
    <VStack gap={0} role="none" divider={<OrderStatus.Divider />}>
      {hasEarnedLoyaltyPoints && <OrderStatus.LoyaltyPointsBanner />}
      {isCourierOnTheWay ? (
        <OrderStatus.CourierInfo {...{ orderType, orderStatus, courierName, courierPhone }} />
      ) : null}
      {(orderType !== 'delivery' || order.hasDeliveryAddress) && <OrderStatus.Address {...order} />}
      <View>
        <OrderStatusLineItems order={order.order} lineItems={order.orderLineItems} />
        <OrderStatus.Ledger ledger={order.orderLedger} />
      </View>
      {payments.length > 0 && <OrderStatus.Payments payments={payments} />}
    </VStack>
  );
}

function OrderStatusSupport({ order, data }: PartProps) {
  const contactUs = useContactUs('order-status');
  const { isOrderCancellationModalVisible, showOrderCancellationModal, hideOrderCancellationModal } =
    useOrderCancellationModal();
  // Hides the button while the kitchen decides about a cancellation. After leaving the page, the guest can ask again.
  const [shouldHideCancelOption, setShouldHideCancelOption] = useState(false);
  useFocusEffect(useCallback(() => () => setShouldHideCancelOption(false), []));
  const { orderId, restaurantId } = order;
  // Below the open dialog, the button stays: the focus returns to it.
  const isUnsettled = useIsCancellationUnsettled(orderId) && !isOrderCancellationModalVisible;

  return (
    <>
      <OrderStatus.ContactUs
        {...{ orderId, restaurantId }}
        shouldHideCancelOption={shouldHideCancelOption || isUnsettled}
        canCancel={data.canCancel}
        onContactUs={contactUs}
        onCancelOrder={showOrderCancellationModal}
      />
      {data.canCancel && restaurantId && (
        <OrderCancellationModal
          {...{ orderId, restaurantId }}
          isVisible={isOrderCancellationModalVisible}
          onSuccess={data.refetchOrderStatus}
          onAsyncCancelation={() => setShouldHideCancelOption(true)}
          onOutcomeUnknown={() => setShouldHideCancelOption(false)}
          onRequestClose={hideOrderCancellationModal}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
