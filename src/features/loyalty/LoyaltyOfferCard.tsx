import { useRouter } from 'expo-router';
import { type ComponentProps, useState } from 'react';
import { type MessageDescriptor, useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';
import { useClient } from 'urql';

import { webOnlyStyles } from '@/device/platform/platform';
import type { Challenge } from '@/domain/loyalty/loyaltyProfile';
import { LoyaltyOfferOptInDocument } from '@/domain/loyalty/Offers.generated';
import { describeOffer, getStepLabels, type OfferLayout } from '@/domain/loyalty/offers';
import { offerOutcomeUnknown, takeOffer } from '@/domain/loyalty/takeOffer';
import { useTelemetry } from '@/domain/telemetry/telemetry';
import { ChallengeStatus } from '@/order-api/schemaTypes.generated';
import { useReturnedFocus } from '@/plinth/focus/useReturnedFocus';
import { getCloudinaryUrl } from '@/plinth/images';
import { LoyaltyOfferCard as Card, getFormattedExpirationDate } from '@/plinth/loyalty';
import { useKeptInView, useNoticeBannersStackContext } from '@/plinth/notices';
import { theme, useResponsive } from '@/plinth/theme';
import { useLastValue } from '@/ui/page/useLastValue';

const messages = {
  tagNew: { id: '3fq+Zt', defaultMessage: 'New!' },
  details: { id: '2TWRD/', defaultMessage: 'Details' },
  labelStarted: { id: 'wTDFwn', defaultMessage: 'Started' },
  labelCompleted: { id: 'GSCeTo', defaultMessage: 'Completed' },
  endsPrefix: { id: 'Bu22tX', defaultMessage: 'Ends' },
  startButtonLabel: { id: 'hgSE+D', defaultMessage: 'Start' },
  orderNowButtonLabel: { id: 'ROCjuq', defaultMessage: 'Order now' },
  pointsEarned: { id: 'BrYg3l', defaultMessage: '{points} points earned!' },
  completedTimes: { id: '83F1pI', defaultMessage: 'You completed {count}x' },
  progressBarA11yLabel: { id: 'lWvI7D', defaultMessage: 'Offer completion progress is {progress}%' },
  detailsModalA11yLabel: { id: 'xM0DZt', defaultMessage: '"{offer}" offer\'s terms and conditions' },
  expirationDatePrefix: { id: 'wBLgIg', defaultMessage: 'Until' },
  errorBannerText: { id: 'VSNe4c', defaultMessage: 'Failed to opt in to offer. Please try again later.' },
} satisfies Record<string, MessageDescriptor>;

interface LoyaltyOfferCardProps {
  offer: Challenge;
  layout?: OfferLayout;
  rounded?: boolean;
  /** The place where the card is shown. */
  referrer: 'offers-modal' | 'rewards';
  onShowTerms: () => void;
  /** Called before the card opens the menu. */
  onNavigate?: () => void;
}

const events = {
  'offers-modal': {
    start: 'loyalty.offer.modal.start.cta_tapped',
    order: 'loyalty.offer.modal.order.cta_tapped',
  },
  rewards: { start: 'loyalty.offer.card.start.cta_tapped', order: 'loyalty.offer.card.order.cta_tapped' },
} as const;

const FAILURE_ID = 'LOYALTY_OFFER_OPT_IN_ERROR_BANNER';

/** An offer that the customer can take on, and then order for. */
export function LoyaltyOfferCard({
  offer,
  layout = 'standard',
  rounded = false,
  referrer,
  onShowTerms,
  onNavigate,
}: LoyaltyOfferCardProps) {
  const { formatMessage } = useIntl();
  const router = useRouter();
  const { isXS } = useResponsive().currentBreakpoint;
  const { track } = useTelemetry();
  const { push, remove } = useNoticeBannersStackContext();
  const client = useClient();
  const [isStarting, setIsStarting] = useState(false);
  const { badge, tag, bar, hurdles, canStart, canOrder } = describeOffer(offer, layout);
  const { id: offerId, title, descriptiveTitle, expirationDate, percentageCompleted, assetUrl, progressCopy } = offer;
  const isCompact = layout === 'compact';
  // In the dialog, they hold "Details", which a notice above "Start" would cover in a low window.
  const texts = useKeptInView(!isCompact);
  const partSize = isCompact ? 'small' : 'large';
  const end = getFormattedExpirationDate(expirationDate, formatMessage(messages.endsPrefix));
  const progress = {
    percentageCompleted,
    accessibilityLabel: formatMessage(messages.progressBarA11yLabel, { progress: percentageCompleted }),
  };

  const start = async () => {
    track(events[referrer].start, { offerId });
    remove(FAILURE_ID);
    setIsStarting(true);
    // The answer updates the offer in the cache, and so on all screens.
    const { status, isUnknown } = await takeOffer(client, LoyaltyOfferOptInDocument, offerId);
    setIsStarting(false);
    if (status && status !== ChallengeStatus.NotStarted) return;
    const failure = isUnknown ? offerOutcomeUnknown : messages.errorBannerText;
    push({ id: FAILURE_ID, text: formatMessage(failure), palette: 'caution' }, true);
  };
  const order = () => {
    track(events[referrer].order, { offerId });
    onNavigate?.();
    router.navigate('/menu');
  };

  const details = (
    <Card.PressableText accessibilityHint={title} onPress={onShowTerms}>
      {formatMessage(messages.details)}
    </Card.PressableText>
  );
  const startButton = (
    <NextButton
      size={isCompact ? 'medium' : largeButton(isXS)}
      fluid={!isCompact}
      isLoading={isStarting}
      onPress={start}
    >
      {formatMessage(messages.startButtonLabel)}
    </NextButton>
  );
  const orderButton = (
    <NextButton size={isCompact ? 'xsmall' : largeButton(isXS)} fluid={!isCompact} palette="white" onPress={order}>
      {isCompact ? progressCopy : formatMessage(messages.orderNowButtonLabel)}
    </NextButton>
  );
  // In one place, so that the focus stays with what comes after "Start".
  const nextButton = canStart ? startButton : canOrder && orderButton;

  return (
    <Card.Container rounded={rounded}>
      <View>
        <Card.Image
          source={assetUrl ? getCloudinaryUrl(assetUrl, { height: isXS ? 190 : 330 }) : null}
          size={partSize}
        />
        {badge?.type === 'completed' && (
          <Card.FloatingLabel>{formatMessage(messages.labelCompleted)}</Card.FloatingLabel>
        )}
        {badge?.type === 'points' && (
          <Card.FloatingLabel>{formatMessage(messages.pointsEarned, { points: badge.points })}</Card.FloatingLabel>
        )}
        {badge?.type === 'times' && (
          <Card.FloatingLabel>{formatMessage(messages.completedTimes, { count: badge.count })}</Card.FloatingLabel>
        )}
      </View>
      <Card.ContentContainer size={partSize}>
        {tag === 'new' && <Card.Tag>{formatMessage(messages.tagNew)}</Card.Tag>}
        {tag === 'progress' && <Card.Tag palette="forest">{progressCopy}</Card.Tag>}
        {tag === 'started' && <Card.Label>{formatMessage(messages.labelStarted)}</Card.Label>}
        {/* Only the wide rewards tab has a heading above its cards, so their titles are one level lower there. */}
        <View ref={texts} style={styles.texts}>
          <Card.Title aria-level={isCompact && !isXS ? 3 : 2} sizeMatch={[isCompact ? '24' : '36']}>
            {title}
          </Card.Title>
          <Card.Text>
            {descriptiveTitle}
            {end && ` ${end}.`}
            {!isCompact && ' '}
            {!isCompact && <Card.Text style={styles.unbroken}>{details}.</Card.Text>}
          </Card.Text>
        </View>
        {bar && (
          <Card.ProgressBar.Container size={partSize}>
            {bar === 'spend' && <Card.ProgressBar.Spend {...progress} />}
            {bar === 'hurdles' && <Card.ProgressBar.HurdleSpend {...progress} hurdles={hurdles} />}
            {bar === 'steps' && (
              <Card.ProgressBar.Step
                {...progress}
                steps={offer.goal}
                currentStep={offer.progress}
                labels={getStepLabels(offer)}
              />
            )}
          </Card.ProgressBar.Container>
        )}
      </Card.ContentContainer>
      {isCompact && (
        <Card.Footer>
          {details}
          {nextButton}
        </Card.Footer>
      )}
      {!isCompact && nextButton && <Card.Footer size="medium">{nextButton}</Card.Footer>}
    </Card.Container>
  );
}

interface LoyaltyOfferTermsProps {
  /** The dialog is open while this is defined. */
  offer: Challenge | undefined;
  onRequestClose: () => void;
}

/** The terms of an offer. No card can hold this dialog, because the cards mount anew when a phone is turned. */
export function LoyaltyOfferTerms({ offer, onRequestClose }: LoyaltyOfferTermsProps) {
  const { formatMessage } = useIntl();
  const lastOffer = useLastValue(offer);
  if (!lastOffer) return null;
  const { title, expirationDate, legalTerms } = lastOffer;
  return (
    <Card.DetailsModal
      isVisible={offer !== undefined}
      title={title}
      expirationDate={expirationDate ?? undefined}
      expirationDatePrefix={formatMessage(messages.expirationDatePrefix)}
      text={legalTerms}
      accessibilityLabel={formatMessage(messages.detailsModalA11yLabel, { offer: title })}
      onRequestClose={onRequestClose}
    />
  );
}

/** What the offer asks for next. When nothing follows, the focus goes back to where it came from. */
function NextButton(props: ComponentProps<typeof Card.Button>) {
  return <Card.Button {...props} ref={useReturnedFocus()} />;
}

const largeButton = (isXS: boolean) => (isXS ? 'large' : 'large-wide');

const styles = StyleSheet.create({
  texts: { rowGap: theme.spacing[2] },
  // Otherwise, browsers may put the full stop on a line of its own.
  unbroken: webOnlyStyles({ whiteSpace: 'nowrap' }),
});
