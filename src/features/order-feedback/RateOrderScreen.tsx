import { useLocalSearchParams, useNavigation } from 'expo-router';
import { useLayoutEffect, useState } from 'react';
import { defineMessages, useIntl } from 'react-intl';
import { View } from 'react-native';

import { useNavigateBack } from '@/domain/navigation/navigationReset';
import { Button } from '@/plinth/buttons';
import { IllusDressing_1 } from '@/plinth/illustrations';
import { ModalCloseBtn } from '@/plinth/modals';
import { BodyText } from '@/plinth/text';
import { useResponsive } from '@/plinth/theme';
import { TITLES } from '@/ui/headers/routeTitles';
import { useHeaderRight } from '@/ui/headers/useHeaderRight';
import { LoadingAnimation } from '@/ui/loading/LoadingAnimation';
import { TransparentModal } from '@/ui/modal/TransparentModal';
import { SignedInOnly } from '@/ui/signed-out/SignedInOnly';

import { LandingContent, RatingContent, RatingWithTitle } from './RatingViews';
import { type RatedOrder, useDerivedRateOrderStatus, useRateOrder } from './useRateOrder';

/** Asks how an order was: a page on phones, a dialog on wider screens. */
export function RateOrderScreen() {
  const { formatMessage } = useIntl();
  const { isXS } = useResponsive().currentBreakpoint;
  const { orderId = '' } = useLocalSearchParams<{ orderId?: string }>();
  const dismissRateOrder = useNavigateBack();
  const closeLabel = formatMessage({ id: 'rateOrder.close', defaultMessage: 'Close' });
  useRateOrderHeader(closeLabel, dismissRateOrder);

  return (
    <TransparentModal
      size={isXS ? 'full' : 'medium'}
      mobileEdges={['right', 'bottom', 'left']}
      // On phones the header says it.
      accessibilityLabel={isXS ? undefined : formatMessage(TITLES.rateOrderTitle)}
      onClose={dismissRateOrder}
    >
      {!isXS && <ModalCloseBtn accessibilityLabel={closeLabel} onPress={dismissRateOrder} />}
      <SignedInOnly redirectTo="/account/orders" withoutFooter>
        {/* Nothing of one order's rating may be left when a link leads to another. */}
        <RateOrderScreenSignedIn key={orderId} orderId={orderId} />
      </SignedInOnly>
    </TransparentModal>
  );
}

/** Only phones have the header. */
function useRateOrderHeader(accessibilityLabel: string, onPress: () => void): void {
  const title = useIntl().formatMessage(TITLES.rateOrderTitle);
  const navigation = useNavigation();
  const headerRight = useHeaderRight({
    items: [{ key: 'account.gift-code.header.close-btn', icon: 'IconClose', accessibilityLabel, onPress }],
  });
  useLayoutEffect(() => {
    const headerTitle = () => (
      <View role="banner">
        <BodyText sizeMatch={['18']}>{title}</BodyText>
      </View>
    );
    navigation.setOptions({ headerTitle, headerRight });
  }, [navigation, title, headerRight]);
}

/** Why there is nothing to rate; guests leave these pages as they came. */
const messages = defineMessages({
  notFound: { id: 'rateOrder.notFound', defaultMessage: "We couldn't find this order." },
  notFoundHint: { id: 'rateOrder.notFoundHint', defaultMessage: 'Please select another order to rate.' },
  pending: { id: 'rateOrder.pending', defaultMessage: 'This order is still in progress.' },
  pendingHint: {
    id: 'rateOrder.pendingHint',
    defaultMessage: 'Come back to rate this order once it has been completed.',
  },
  rated: { id: 'rateOrder.rated', defaultMessage: 'You’ve already rated this order.' },
  ratedHint: { id: 'rateOrder.ratedHint', defaultMessage: 'Thank you! Your feedback means a lot.' },
});

function RateOrderScreenSignedIn({ orderId }: { orderId: string }) {
  const { order, retry, ...status } = useDerivedRateOrderStatus(orderId);
  const isSettled = !status.isFetching && !status.hasFailed;
  const isRatable = isSettled && !status.isInvalidOrder && !status.isPendingOrder && !status.isRatedOrder;
  // A rating once begun can be finished, whatever later news say: they may come from this very rating.
  const [begunOrder, setBegunOrder] = useState<RatedOrder>();
  if (isRatable && !begunOrder) setBegunOrder(order);

  if (begunOrder) return <RateOrderContent order={begunOrder} />;
  if (status.isFetching) return <LoadingAnimation />;
  if (status.hasFailed) return <LoadFailure onRetry={retry} />;
  if (status.isInvalidOrder) return <Information name="notFound" />;
  if (status.isPendingOrder) return <Information name="pending" />;
  return <Information name="rated" />;
}

function Information({ name }: { name: 'notFound' | 'pending' | 'rated' }) {
  const { formatMessage } = useIntl();
  return (
    <LandingContent>
      <LandingContent.Illustration source={name === 'notFound' ? IllusDressing_1 : undefined} />
      <LandingContent.Title>{formatMessage(messages[name])}</LandingContent.Title>
      <LandingContent.Subtitle>{formatMessage(messages[`${name}Hint`])}</LandingContent.Subtitle>
    </LandingContent>
  );
}

/** A lost connection says nothing about the order. */
function LoadFailure({ onRetry }: { onRetry: () => void }) {
  const { formatMessage } = useIntl();
  return (
    <LandingContent>
      <LandingContent.Illustration source={IllusDressing_1} />
      <LandingContent.Title>
        {formatMessage({ id: 'sw2Emc', defaultMessage: 'Something went wrong, try again in a few moments...' })}
      </LandingContent.Title>
      <Button size="large" onPress={onRetry}>
        {formatMessage({ id: 'orderStatus.retry', defaultMessage: 'Try again' })}
      </Button>
    </LandingContent>
  );
}

/** First the stars alone. The question that follows from them takes the picture's place with the first tap. */
function RateOrderContent({ order }: { order: RatedOrder }) {
  const { loading, hasFailed, retry, landingTitle, landingSubtitle, ...content } = useRateOrder(order);
  if (loading) return <LoadingAnimation />;
  if (hasFailed) return <LoadFailure onRetry={retry} />;
  const hasFollowUp = content.rating > 0 && content.ratingSubtitle !== '';
  return (
    <LandingContent>
      {!hasFollowUp && (
        <>
          <LandingContent.Illustration />
          <LandingContent.Title>{landingTitle}</LandingContent.Title>
          {landingSubtitle !== '' && <LandingContent.Subtitle>{landingSubtitle}</LandingContent.Subtitle>}
        </>
      )}
      {/* The same stars before and after, or a keyboard would lose its place. */}
      <RatingWithTitle {...content} />
      {hasFollowUp && <RatingContent {...content} />}
    </LandingContent>
  );
}
