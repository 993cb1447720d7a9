/*
 * Lists the gift cards that a customer has bought, each leading to its order's confirmation page.
 * The query's state picks one of four views, tried in this order: the orders, a placeholder, a
 * failure with a retry, or an invitation to send a gift card. Failure and success are reported by
 * the components that show them. Each order is drawn as a narrow or a wide row, and both take
 * their texts from the same hook.
 */
import { isValid } from 'date-fns/isValid';
import { useIsFocused, useRouter } from 'expo-router';
import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';

import { useFormatPrice } from '@/common/money/useFormatPrice';
import { type PurchasedGiftCardFragment, useGiftCardOrdersQuery } from '@/domain/gift-cards/GiftCardHistory.generated';
import { DeliveryMethods } from '@/domain/gift-cards/giftCardRules';
import { useTelemetry, useTrackEffect } from '@/domain/telemetry/telemetry';
import { getApiError } from '@/order-api/getApiError';
import { Button } from '@/plinth/buttons';
import { GiftCardOrderCard } from '@/plinth/gift-cards';
import { IllusEmployeeBag } from '@/plinth/illustrations';
import { Image } from '@/plinth/images';
import { LoadingPlaceholder } from '@/plinth/loading';
import { VStack } from '@/plinth/stacks';
import { BodyText } from '@/plinth/text';
import { theme, useResponsive } from '@/plinth/theme';

import { RetryView } from '../RetryView';

interface Props {
  /** Whether there is space for long rows. These have no icon, and show the full date. */
  hasWideRows?: boolean;
  /** The event that tells that the customer goes to the gift cards on sale. */
  openingEvent?: string;
}

/** The gift cards that the customer has bought. Each leads to its link. */
export function GiftCardOrders({ hasWideRows, openingEvent = 'gift.history_cta_tapped' }: Props) {
  // The customer may come back from buying another card. A paused query keeps its last answer.
  const isFocused = useIsFocused();
  const [{ data, error, fetching, stale }, refetch] = useGiftCardOrdersQuery({
    requestPolicy: 'cache-and-network',
    pause: !isFocused,
  });
  useTrackEffect('gift.history_viewed');
  // Customers who haven't bought any may have no history.
  const orders = data?.giftCardPurchaseHistory?.giftCardOrders ?? [];

  // This check comes first, so cached orders show while the network is asked, and known orders
  // stay when a refresh fails or the screen loses focus.
  if (orders.length > 0) return <GiftCardOrdersReady orders={orders} hasWideRows={hasWideRows} />;
  // A list that was empty before says nothing about a card bought since.
  if (fetching || stale || !isFocused) {
    return <LoadingPlaceholder rows={5} rowHeight={100} gridGapY={theme.spacing[6]} palette="cream" />;
  }
  // Here the screen is in focus and the query has finished. An error counts as a failure even when
  // some data came with it, because the empty list may then only mean that the orders couldn't be
  // read. Data without an error and without a history goes on to the empty view.
  if (!data || error) {
    return <HistoryFailure error={getApiError(error)} onRetry={() => refetch({ requestPolicy: 'network-only' })} />;
  }
  return <GiftCardOrdersNoHistoryView openingEvent={openingEvent} />;
}

/**
 * Hooks can't be called behind a condition, so the failure's event needs a component of its own. A
 * retry puts the placeholder in its place, so a second failure mounts it anew.
 */
function HistoryFailure({ error, onRetry }: { error?: string; onRetry: () => void }) {
  useTrackEffect('gift.history_failure', { userError: error, systemError: error });
  return <RetryView onRetry={onRetry} />;
}

/**
 * Stays mounted while a refresh replaces the orders, as the parent returns the same component with
 * new props.
 */
function GiftCardOrdersReady({ orders, hasWideRows }: Props & { orders: readonly PurchasedGiftCardFragment[] }) {
  useTrackEffect('gift.history_success');
  return (
    <VStack gap={theme.spacing[10]} hasDivider>
      {orders.map((order) => (
        <GiftCardOrder key={order.id} order={order} hasWideRows={hasWideRows} />
      ))}
    </VStack>
  );
}

interface OrderProps {
  order: PurchasedGiftCardFragment;
}

function GiftCardOrder({ order, hasWideRows }: OrderProps & Props) {
  const { formatMessage } = useIntl();
  const { isXS } = useResponsive().currentBreakpoint;
  const { id } = order;
  // Long rows need both the caller's consent and a screen above the smallest size. With
  // hasWideRows on a phone, or without it on a wide screen, the narrow row is used.
  const Row = hasWideRows && !isXS ? WideRow : NarrowRow;
  return (
    <View>
      <GiftCardOrderCard.Link
        href={{
          pathname: '/(tabs)/gift/confirmation/[orderId]',
          params: { orderId: id, referrer: 'gift-card-orders' },
        }}
        accessibilityLabel={formatMessage(
          { id: 'dcxycU', defaultMessage: 'Navigate to the gift card confirmation screen (order ID: {id})' },
          { id },
        )}
      />
      <Row order={order} />
    </View>
  );
}

/** Gives an order's texts for both kinds of rows. When it has several cards, the first one's data is shown. */
function useOrderTexts({ purchasedAt, userGiftCards, deliveryDetail }: PurchasedGiftCardFragment) {
  const { formatMessage } = useIntl();
  const formatPrice = useFormatPrice();
  // An order without cards has no first card, so the empty object steps in: instead of an
  // exception, the name is missing and the balance is 0.
  const { recipientName, balance = 0 } = userGiftCards[0] ?? {};
  // A text that can't be parsed gives an invalid Date instead of an exception. The check below
  // turns it into undefined, and both rows then leave the date out.
  const date = new Date(purchasedAt);
  return {
    recipient: formatMessage({ id: 's7jw/1', defaultMessage: 'To {recipient}' }, { recipient: recipientName ?? '' }),
    amount: formatPrice(balance),
    date: isValid(date) ? date : undefined,
    isByMessage: deliveryDetail.deliveryMethods.includes(DeliveryMethods.Message),
    isByEmail: deliveryDetail.deliveryMethods.includes(DeliveryMethods.Email),
  };
}

/**
 * Each way of delivery has its own line here, so an order sent both ways shows two, while the wide
 * row joins them into one.
 */
function NarrowRow({ order }: OrderProps) {
  const { formatMessage, formatDate } = useIntl();
  const { recipient, amount, date, isByMessage, isByEmail } = useOrderTexts(order);
  return (
    <GiftCardOrderCard.Container>
      <GiftCardOrderCard.Icon />
      <GiftCardOrderCard.ContentContainer>
        <GiftCardOrderCard.Text isBold>
          {formatMessage({ id: 'gT1GAi', defaultMessage: 'Gift card order' })}
        </GiftCardOrderCard.Text>
        <GiftCardOrderCard.Text>{recipient}</GiftCardOrderCard.Text>
        {isByMessage && (
          <GiftCardOrderCard.Text>
            {formatMessage({ id: '8F0fYL', defaultMessage: 'Via message' })}
          </GiftCardOrderCard.Text>
        )}
        {isByEmail && (
          <GiftCardOrderCard.Text>
            {formatMessage({ id: 'aqajVj', defaultMessage: 'Via email' })}
          </GiftCardOrderCard.Text>
        )}
      </GiftCardOrderCard.ContentContainer>
      <GiftCardOrderCard.ExtraDetailsContainer>
        <GiftCardOrderCard.Text isBold>{amount}</GiftCardOrderCard.Text>
        <GiftCardOrderCard.Text>{order.id}</GiftCardOrderCard.Text>
        {date && (
          <GiftCardOrderCard.Text>
            {formatDate(date, { year: 'numeric', month: '2-digit', day: '2-digit' })}
          </GiftCardOrderCard.Text>
        )}
      </GiftCardOrderCard.ExtraDetailsContainer>
    </GiftCardOrderCard.Container>
  );
}

function WideRow({ order }: OrderProps) {
  const { formatMessage, formatDate } = useIntl();
  const { recipient, amount, date, isByMessage, isByEmail } = useOrderTexts(order);
  // Ways that don't apply are false and are filtered out before joining. For a recipient called
  // Sam and both ways, the English line is "To Sam via message via email"; with email alone it is
  // "To Sam via email".
  const delivery = [
    recipient,
    isByMessage && formatMessage({ id: 'gift-card-orders.viaMessage', defaultMessage: 'via message' }),
    isByEmail && formatMessage({ id: 'gift-card-orders.viaEmail', defaultMessage: 'via email' }),
  ];
  return (
    <GiftCardOrderCard.Container style={styles.wideRow}>
      <GiftCardOrderCard.ContentContainer>
        {date && (
          <GiftCardOrderCard.Text isBold>
            {formatDate(date, { year: 'numeric', month: 'long', day: '2-digit' })}
          </GiftCardOrderCard.Text>
        )}
        <GiftCardOrderCard.Text>{order.id}</GiftCardOrderCard.Text>
        <GiftCardOrderCard.Text>{delivery.filter(Boolean).join(' ')}</GiftCardOrderCard.Text>
      </GiftCardOrderCard.ContentContainer>
      <GiftCardOrderCard.Text isBold>{amount}</GiftCardOrderCard.Text>
    </GiftCardOrderCard.Container>
  );
}

/** Gives a function that opens the gift cards on sale. The account tab returns to its first page. */
export function useOpenGiftCards(event: string): () => void {
  const router = useRouter();
  const { track } = useTelemetry();
  return () => {
    track(event);
    // Dismissing comes before navigating, while this screen's own stack is still the active one.
    // The check skips it when there is nothing to dismiss.
    if (router.canDismiss()) router.dismissAll();
    router.navigate('/gift');
  };
}

function GiftCardOrdersNoHistoryView({ openingEvent }: { openingEvent: string }) {
  const { formatMessage } = useIntl();
  const openGiftCards = useOpenGiftCards(openingEvent);
  return (
    <View style={styles.empty}>
      <Image
        source={IllusEmployeeBag}
        alt={formatMessage({ id: 'jQpDy1', defaultMessage: 'A person holding an Ostrel bag' })}
        contentFit="contain"
        style={styles.illustration}
      />
      <BodyText sizeMatch={['16']} bold style={styles.centred}>
        {formatMessage({ id: 'y05OT3', defaultMessage: 'No history' })}
      </BodyText>
      <BodyText sizeMatch={['16']} style={styles.centred}>
        {formatMessage({ id: '7lpsp4', defaultMessage: 'You will see your gifting history here.' })}
      </BodyText>
      <Button
        size="large"
        palette="kaleLightest"
        accessibilityLabel={formatMessage({ id: 'mndTd3', defaultMessage: 'Navigate to the "Gift Cards" screen' })}
        style={styles.button}
        onPress={openGiftCards}
      >
        {formatMessage({ id: 'hDKbEs', defaultMessage: 'Send a gift card' })}
      </Button>
    </View>
  );
}

/**
 * The button is 342 wide where there is room and shrinks with its parent below that: in a parent
 * 300 wide, it is 300 wide.
 */
const styles = StyleSheet.create({
  wideRow: { alignItems: 'center' },
  empty: { alignItems: 'center', gap: theme.spacing[4], paddingVertical: theme.spacing[6] },
  illustration: { width: 200, height: 200 },
  centred: { textAlign: 'center' },
  button: { width: 342, maxWidth: '100%' },
});
