/*
 * Loads the receipt named in the address and shows either the whole order or the reason why it
 * can't be shown. The outer screen checks the flag, the content component waits for the session
 * and runs the query, and the type name of the answer picks the view. A readable receipt goes to
 * `ReceiptScreenReady`, which builds three blocks (info, map, content) and arranges them by screen
 * width. Its banner is the way on to the claim.
 */
import { useLocalSearchParams, useRouter } from 'expo-router';
import { defineMessages, useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';

import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import { parsePayments } from '@/domain/payments/parsePayments';
import { useIsLoggedIn, useIsLoggingIn } from '@/domain/session/authState';
import { useTrackEffect } from '@/domain/telemetry/telemetry';
import { OrderStatus } from '@/features/order-status/OrderStatus';
import { useContactUs } from '@/features/support-chat/useContactUs';
import { FlattenedOrderStatuses, type OrderType } from '@/order-api/schemaTypes.generated';
import { VStack } from '@/plinth/stacks';
import { useResponsive } from '@/plinth/theme';
import { LoadingAnimation } from '@/ui/loading/LoadingAnimation';
import { NotFoundView } from '@/ui/not-found/NotFoundView';
import { Main } from '@/ui/page/PageWrapper';
import { SignedOutView } from '@/ui/signed-out/AccountSignedOutMessage';

import { useReceiptQuery } from './Receipt.generated';
import { ReceiptClaimCtaBanner, ReceiptLineItems, UnavailableReceiptView } from './ReceiptParts';
import type { ReceiptData } from './receiptMachine';

/** A receipt from a restaurant, with a link to its points. Guests can open it without signing in. */
export function ReceiptScreen() {
  const { receiptId = '' } = useLocalSearchParams<{ receiptId?: string }>();
  const isEnabled = useFeatureFlag('dezo-4664-enable-receipt-screen');
  if (!isEnabled) return <NotFoundView />;
  // The key resets the screen when a link leads to another receipt.
  return <ReceiptScreenContent key={receiptId} receiptId={receiptId} />;
}

function ReceiptScreenContent({ receiptId }: { receiptId: string }) {
  const isLoggedIn = useIsLoggedIn();
  const isLoggingIn = useIsLoggingIn();
  // The query waits until the sign-in has settled, so it is not sent halfway through.
  // 'network-only' asks the server even if a result is cached, since the receipt may have been
  // claimed in the meantime.
  const [{ data, fetching }] = useReceiptQuery({
    variables: { id: receiptId },
    requestPolicy: 'network-only',
    pause: isLoggingIn,
  });
  const receipt = data?.receipt;

  // A paused query does not count as fetching, so without the `isLoggingIn` check a visitor would
  // briefly see the unknown error. If a receipt is already there, a repeated fetch leaves it on
  // screen instead of going back to the animation.
  if (isLoggingIn || (fetching && !receipt)) return <LoadingAnimation />;
  // A failed request leaves `receipt` undefined and lands in the default case, as does any type
  // name without a case of its own.
  switch (receipt?.__typename) {
    case 'Receipt':
      return <ReceiptScreenReady receiptData={receipt} isLoggedIn={isLoggedIn} />;
    case 'ReceiptAlreadyClaimed':
      // A guest gets the signed-out view here. `UnavailableView` is then not mounted, so its error
      // event is not tracked for them.
      return isLoggedIn ? <UnavailableView userError="already-claimed" /> : <SignedOutView />;
    case 'ReceiptNotFound':
      return <UnavailableView userError="not-found" />;
    case 'ExpiredReceipt':
      return <UnavailableView userError="expired" />;
    default:
      return <UnavailableView userError="unknown-error" />;
  }
}

/**
 * The keys of this table define the errors that `UnavailableView` accepts. A new one also needs an
 * entry in `descriptions`, or the lookup there fails the type check.
 */
const titles = defineMessages({
  'already-claimed': { id: 'R9Dt9q', defaultMessage: 'This receipt has already been claimed.' },
  'not-found': { id: 'Ha8ivd', defaultMessage: "We couldn't find that receipt" },
  expired: { id: 'JwJHNW', defaultMessage: 'This receipt is older than 30 days and has expired.' },
  'unknown-error': { id: 'sqsMYg', defaultMessage: 'We encountered an error while fetching your receipt.' },
});

/**
 * The unknown error is listed as undefined on purpose of the lookup: the key has to exist, and the
 * view then leaves the description out.
 */
const descriptions = {
  'already-claimed': { id: 'xTiWZW', defaultMessage: "Doesn't look right?" },
  'not-found': { id: 'LK8R0R', defaultMessage: 'Need help finding your receipt?' },
  expired: { id: 'kYia9O', defaultMessage: 'Do you still need this receipt?' },
  'unknown-error': undefined,
};

function UnavailableView({ userError }: { userError: keyof typeof titles }) {
  const { formatMessage } = useIntl();
  // The event is sent from here, so a case that renders another view goes without it.
  useTrackEffect('receipt.error_screen_viewed', { userError });
  const description = descriptions[userError];
  return (
    <UnavailableReceiptView
      title={formatMessage(titles[userError])}
      description={description && formatMessage(description)}
      shouldDisplayContactUs={userError === 'already-claimed'}
    />
  );
}

/**
 * Everything except 'DELIVERY' and 'IN_STORE' counts as pickup, including order types that may be
 * added to the schema later.
 */
function getChannel(orderType: OrderType) {
  if (orderType === 'DELIVERY') return 'delivery';
  return orderType === 'IN_STORE' ? 'in-store' : 'pickup';
}

interface ReceiptScreenReadyProps {
  receiptData: ReceiptData;
  isLoggedIn: boolean;
}

/**
 * Expects a receipt that was read successfully; the other answers are sorted out before. The id
 * passed to the banner is the one in the receipt data, not the one from the address.
 */
export function ReceiptScreenReady({ receiptData, isLoggedIn }: ReceiptScreenReadyProps) {
  const { id, isClaimed, order } = receiptData;
  const { restaurant } = order;
  const { isXS } = useResponsive().currentBreakpoint;
  const router = useRouter();
  const contactUs = useContactUs('receipt');
  useTrackEffect('receipt.screen_viewed', { isLoggedIn, isClaimed });

  // Shared by the info, map and address blocks, so they agree about the place. The status is fixed
  // as completed rather than read from the order, and `as const` keeps the exact channel and
  // status values in the type.
  const place = {
    orderType: getChannel(order.orderType),
    orderStatus: FlattenedOrderStatuses.Completed,
    locationName: restaurant.name,
    locationAddress: restaurant.address,
  } as const;
  // The order may hold null where these optional props expect undefined, hence the `?? undefined`.
  // An unknown feedback state counts as not pending.
  const info = (
    <OrderStatus.Layout.Info>
      <OrderStatus.Info
        {...place}
        orderId={order.id}
        orderTotal={order.total}
        wantedTime={order.wantedTime ?? undefined}
        vendorId={order.vendorId ?? undefined}
        isPendingFeedback={order.isPendingFeedback ?? false}
        isPast
        onRateOrder={() => router.navigate({ pathname: '/feedback/[orderId]', params: { orderId: order.id } })}
      />
    </OrderStatus.Layout.Info>
  );
  const map = (
    <OrderStatus.Layout.Map>
      <OrderStatus.Map
        {...place}
        locationLatitude={restaurant.latitude ?? undefined}
        locationLongitude={restaurant.longitude ?? undefined}
      />
    </OrderStatus.Layout.Map>
  );
  // The stack puts a divider between its direct children. The dishes and the ledger share one
  // `View`, so no line is drawn between them.
  const content = (
    <OrderStatus.Layout.Content>
      <VStack gap={0} role="none" divider={<OrderStatus.Divider />}>
        <ReceiptClaimCtaBanner isLoggedIn={isLoggedIn} isClaimed={isClaimed} receiptId={id} />
        <OrderStatus.Address
          {...place}
          locationCity={restaurant.city}
          locationState={restaurant.state}
          locationZipCode={restaurant.zipCode}
        />
        <View>
          <ReceiptLineItems lineItems={order.lineItems} />
          <OrderStatus.Ledger ledger={order.ledger} />
        </View>
        <OrderStatus.Payments payments={parsePayments(order.payments)} />
      </VStack>
      <OrderStatus.ContactUs
        orderId={order.id}
        restaurantId={restaurant.id}
        shouldHideCancelOption
        onContactUs={contactUs}
      />
    </OrderStatus.Layout.Content>
  );
  // Phones show info, map and content in one column; wider screens put the map beside a panel with
  // the other two. Crossing the breakpoint moves each block to another place in the tree, so React
  // mounts it anew and its local state is lost.
  return (
    <Main style={styles.page}>
      <OrderStatus.Layout.ContainerWrapper>
        <OrderStatus.Layout.Container>
          {isXS ? (
            <>
              {info}
              {map}
              {content}
            </>
          ) : (
            <>
              {map}
              <OrderStatus.Layout.SidePanel>
                {info}
                {content}
              </OrderStatus.Layout.SidePanel>
            </>
          )}
        </OrderStatus.Layout.Container>
      </OrderStatus.Layout.ContainerWrapper>
    </Main>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
