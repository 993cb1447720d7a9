import { useLocalSearchParams, useNavigation } from 'expo-router';
import { useLayoutEffect, useState } from 'react';
import { defineMessages, useIntl } from 'react-intl';

import { useNavigateBack } from '@/domain/navigation/navigationReset';
import { Button } from '@/plinth/buttons';
import { IllusDressing_1 } from '@/plinth/illustrations';
import { ModalCloseBtn } from '@/plinth/modals';
import { BodyText } from '@/plinth/text';
import { useResponsive } from '@/plinth/theme';
import { HeaderTitleRow } from '@/ui/headers/HeaderItems';
import { TITLES } from '@/ui/headers/routeTitles';
import { useHeaderRight } from '@/ui/headers/useHeaderRight';
import { LoadingAnimation } from '@/ui/loading/LoadingAnimation';
import { TransparentModal } from '@/ui/modal/TransparentModal';
import { SignedInOnly } from '@/ui/signed-out/SignedInOnly';

import { LandingContent, RatingContent, RatingWithTitle } from './RatingViews';
import { type RatedOrder, useDerivedRateOrderStatus, useRateOrder } from './useRateOrder';

/** Asks the guest to rate an order: on a page on phones, in a dialog on wider screens. */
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
      // On phones, the header has this title.
      accessibilityLabel={isXS ? undefined : formatMessage(TITLES.rateOrderTitle)}
      onClose={dismissRateOrder}
    >
      {!isXS && <ModalCloseBtn accessibilityLabel={closeLabel} onPress={dismissRateOrder} />}
      <SignedInOnly redirectTo="/account/orders" withoutFooter>
        {/* The key resets the screen when a link leads to another order. */}
        <RateOrderScreenSignedIn key={orderId} orderId={orderId} />
      </SignedInOnly>
    </TransparentModal>
  );
}

/** Sets the title and the close button of the header, which only phones have. */
function useRateOrderHeader(accessibilityLabel: string, onPress: () => void): void {
  const title = useIntl().formatMessage(TITLES.rateOrderTitle);
  const navigation = useNavigation();
  const headerRight = useHeaderRight({
    items: [{ key: 'account.gift-code.header.close-btn', icon: 'IconClose', accessibilityLabel, onPress }],
  });
  useLayoutEffect(() => {
    const headerTitle = () => (
      <HeaderTitleRow>
        <BodyText sizeMatch={['18']}>{title}</BodyText>
      </HeaderTitleRow>
    );
    navigation.setOptions({ headerTitle, headerRight });
  }, [navigation, title, headerRight]);
}

/** The reasons why an order can't be rated. */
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
  // A guest who has begun to rate can finish. Later answers may say "rated" because of this very rating.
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

/** The request has failed, so the app can't tell whether the order can be rated. */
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

/** At first there are only the stars. After the first tap, a question about the rating replaces the picture. */
function RateOrderContent({ order }: { order: RatedOrder }) {
  const { loading, hasFailed, retry, landingTitle, landingSubtitle, ...content } = useRateOrder(order);
  if (loading) return <LoadingAnimation />;
  if (hasFailed) return <LoadFailure onRetry={retry} />;
  const hasFollowUp = content.rating > 0 && content.ratingSubtitle !== '';
  return (
    <LandingContent isLong={hasFollowUp}>
      {!hasFollowUp && (
        <>
          <LandingContent.Illustration />
          <LandingContent.Title>{landingTitle}</LandingContent.Title>
          {landingSubtitle !== '' && <LandingContent.Subtitle>{landingSubtitle}</LandingContent.Subtitle>}
        </>
      )}
      {/* The same element stays before and after the first tap, as a keyboard's focus would otherwise get lost. */}
      <RatingWithTitle {...content} />
      {hasFollowUp && <RatingContent {...content} />}
    </LandingContent>
  );
}
