import { format } from 'date-fns/format';
import { useFocusEffect, useLocalSearchParams, useNavigation, useRouter } from 'expo-router';
import { useCallback, useEffectEvent, useLayoutEffect } from 'react';
import { useIntl } from 'react-intl';
import { PixelRatio, Pressable, StyleSheet, View } from 'react-native';

import { formatDollars } from '@/common/money/useFormatPrice';
import { copyText } from '@/device/copyText';
import { handleHardwareBackButtonPress } from '@/device/handleHardwareBackButtonPress';
import { triggerHapticNotificationFeedback } from '@/device/haptics/triggerHapticNotificationFeedback';
import { canShare, openNativeShare } from '@/device/links/openNativeShare';
import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import { useGiftCardData } from '@/domain/gift-cards/giftCardContent';
import { getRedemptionUrl } from '@/domain/gift-cards/giftCardLinks';
import { useTelemetry, useTrackEffect, useTrackEventOnFocus } from '@/domain/telemetry/telemetry';
import { Button } from '@/plinth/buttons';
import { Container } from '@/plinth/container';
import { keyboardScrolling } from '@/plinth/focus/keyboardScrolling';
import { Icon } from '@/plinth/icons';
import { HighlightWords } from '@/plinth/links';
import { LoadingPlaceholder } from '@/plinth/loading';
import { useNoticeBannersStackContext } from '@/plinth/notices';
import { BodyText, DisplayText } from '@/plinth/text';
import { theme, useResponsive } from '@/plinth/theme';
import { focusRing } from '@/plinth/theme/focusRing';
import { DefaultHeaderLeft } from '@/ui/headers/DefaultHeaderLeft';
import { NotFoundView } from '@/ui/not-found/NotFoundView';
import { PageWrapper } from '@/ui/page/PageWrapper';
import { SignedInOnly } from '@/ui/signed-out/SignedInOnly';

import { GiftCardPicture } from '../GiftCardPicture';
import { RetryView } from '../RetryView';
import { type GiftCardOrderDetailQuery, useGiftCardOrderDetailQuery } from './GiftCardOrderDetail.generated';

type Answer = NonNullable<GiftCardOrderDetailQuery['giftCardOrderDetail']>;
type Order = Extract<Answer, { __typename?: 'GiftCardOrderDetail' }>;

const FAILURE = 'gift.confirmation_failure';

/** The screen after a purchase. It shows the card's link. */
export function GiftCardConfirmationScreen() {
  const { orderId = '' } = useLocalSearchParams<{ orderId: string }>();
  const { track } = useTelemetry();
  return (
    <SignedInOnly
      onMount={() => {
        track(FAILURE, { error: 'User is not logged in' });
        track(FAILURE, { error: 'Unable to fetch required data' });
      }}
    >
      <Confirmation key={orderId} orderId={orderId} />
    </SignedInOnly>
  );
}

function Confirmation({ orderId }: { orderId: string }) {
  const { track } = useTelemetry();
  const [{ data, fetching, stale }, refetch] = useGiftCardOrderDetailQuery({
    variables: { orderId },
    requestPolicy: 'cache-and-network',
  });
  const answer = data?.giftCardOrderDetail;
  const order = answer?.__typename === 'GiftCardOrderDetail' ? answer : undefined;
  const card = order?.userGiftCards[0];
  const { design, fetching: isFetchingDesign } = useGiftCardData({ assetId: card?.assetId });

  if ((!card && (fetching || stale)) || isFetchingDesign) {
    return (
      <PageWrapper style={styles.ground}>
        <Container style={styles.page}>
          <LoadingPlaceholder
            rows={3}
            rowHeight={[48, 148, 400]}
            gridGapY={theme.spacing[6]}
            palette="cream"
            style={styles.column}
          />
        </Container>
      </PageWrapper>
    );
  }
  if (!answer) return <FailedConfirmation onRetry={() => refetch({ requestPolicy: 'network-only' })} />;
  if (!order || !card) {
    const report = () => !order && track(FAILURE, { error: 'Unable to fetch required data' });
    return <NotFoundView onMount={report} />;
  }
  return <GiftCardDetails order={order} card={card} design={design} />;
}

function FailedConfirmation({ onRetry }: { onRetry: () => void }) {
  useTrackEffect(FAILURE, { error: 'Unable to fetch required data' });
  return (
    <PageWrapper style={styles.ground}>
      <RetryView onRetry={onRetry} />
    </PageWrapper>
  );
}

interface DetailsProps {
  order: Order;
  card: Order['userGiftCards'][number];
  design: ReturnType<typeof useGiftCardData>['design'];
}

function GiftCardDetails({ order, card, design }: DetailsProps) {
  const intl = useIntl();
  const { formatMessage } = intl;
  const { match, currentBreakpoint } = useResponsive();
  const { balance, message, recipientName, redemptionToken } = card;
  useGiftCardConfirmationHeaderButtons();
  useTrackEventOnFocus({ name: 'gift.confirmation_success' });

  const amount = formatDollars(intl, balance);
  return (
    <PageWrapper
      withHeaderTitle
      withoutFooter={currentBreakpoint.isXS}
      // After a card by email there is no button here.
      {...keyboardScrolling}
      style={styles.ground}
    >
      <Container style={styles.page}>
        <DisplayText
          role="heading"
          aria-level={1}
          sizeMatch={['24', '40', '48']}
          style={currentBreakpoint.isXS ? styles.column : styles.centred}
        >
          {formatMessage({ id: 'XDnFpN', defaultMessage: 'Thank you for your order!' })}
        </DisplayText>
        <View style={styles.column}>
          <DeliveryInfo
            email={card.recipientEmail || undefined}
            date={order.deliveryDetail.deliveryDateTime || undefined}
            redemptionUrl={getRedemptionUrl(redemptionToken)}
            message={message ?? ''}
          />
          <View style={styles.details}>
            <View style={styles.card}>
              {design && (
                <GiftCardPicture
                  design={design}
                  width={match([310, 310, 310, 360]) * (PixelRatio.get() === 1 ? 1 : 2)}
                />
              )}
              <BodyText sizeMatch={['16']} bold style={styles.centred}>
                {formatMessage(
                  { id: 'g3n/lk', defaultMessage: '{balance} gift card to {recipient}' },
                  { balance: amount, recipient: recipientName ?? '' },
                )}
              </BodyText>
              {message ? (
                <BodyText sizeMatch={['16']} style={styles.centred}>
                  {message}
                </BodyText>
              ) : null}
            </View>
            <BodyText sizeMatch={['12']} style={styles.number}>
              {formatMessage({ id: 'ngO9AB', defaultMessage: 'Order #: {order_id}' }, { order_id: order.id })}
            </BodyText>
          </View>
        </View>
      </Container>
    </PageWrapper>
  );
}

interface DeliveryInfoProps {
  /** The recipient's address. Without one, the customer passes the card on. */
  email?: string;
  date?: string;
  redemptionUrl: string;
  message: string;
}

function DeliveryInfo({ email, date, redemptionUrl, message }: DeliveryInfoProps) {
  const { formatMessage } = useIntl();
  const moment = new Date(date ?? '');
  const isScheduled = Number.isFinite(moment.getTime());

  const getText = () => {
    if (!email) {
      return formatMessage({
        id: 'U2oXUN',
        defaultMessage: 'Send your gift at any time and be sure to confirm that they receive it!',
      });
    }
    return isScheduled
      ? formatMessage(
          {
            id: 'z3VsmY',
            defaultMessage: 'Your gift will be sent to {email} on {date} at {time}. A receipt has been sent to you.',
          },
          { email, date: format(moment, 'LLLL d, yyyy'), time: format(moment, 'h:mmaaa') },
        )
      : formatMessage(
          { id: 'Ag7T1+', defaultMessage: 'Your gift was sent to {email}! A receipt has been sent to you.' },
          { email },
        );
  };

  return (
    <View style={styles.delivery}>
      <HighlightWords text={getText()} highlights={email ? [email] : []} sizeMatch={['14']} />
      {!email && <DeliveryInfoCTAs redemptionUrl={redemptionUrl} message={message} />}
    </View>
  );
}

function DeliveryInfoCTAs({ redemptionUrl, message }: Pick<DeliveryInfoProps, 'redemptionUrl' | 'message'>) {
  const { formatMessage } = useIntl();
  const { track } = useTelemetry();
  const { push } = useNoticeBannersStackContext();
  const copyLabel = formatMessage({ id: 'wUWyNw', defaultMessage: 'Copy link' });

  const send = async () => {
    await openNativeShare({ message: message && `${message}\n\n${redemptionUrl}`, url: redemptionUrl });
    if (!message) track('gift.confirmation_send_cta_pressed');
  };
  const copy = async () => {
    if (!(await copyText(redemptionUrl))) return;
    track('gift.confirmation_copy_cta_pressed');
    await triggerHapticNotificationFeedback();
    const text = formatMessage({ id: 'R9fwM1', defaultMessage: 'Copied!' });
    push({ id: 'gift-card-confirmation-copy-url-banner', palette: 'success', text, autoHideTimeout: 1800 }, true);
  };

  if (!canShare()) {
    return (
      <Button rightIcon="IconAttach" onPress={copy} style={styles.action}>
        {copyLabel}
      </Button>
    );
  }
  return (
    <View style={styles.actions}>
      <Button onPress={send}>{formatMessage({ id: 'RxZ6Ew', defaultMessage: 'Send gift' })}</Button>
      <Pressable role="button" onPress={copy} style={[styles.copy, focusRing]}>
        <BodyText sizeMatch={['14']}>{copyLabel}</BodyText>
        <Icon name="IconAttach" width={24} height={24} />
      </Pressable>
    </View>
  );
}

/** Replaces the back button, because the customer shouldn't return to the checkout of a card that is paid. */
function useGiftCardConfirmationHeaderButtons(): void {
  const { formatMessage } = useIntl();
  const navigation = useNavigation();
  const router = useRouter();
  const { referrer } = useLocalSearchParams<{ referrer?: string }>();
  const hasAccountPage = useFeatureFlag('DEZO-4174-in-store-loyalty-orders-enabled');

  const goBack = useEffectEvent(() => {
    if (referrer !== 'gift-card-orders') router.dismissTo('/gift');
    else if (hasAccountPage) router.navigate('/account/gift-cards');
    else router.navigate({ pathname: '/account/orders/[tabId]', params: { tabId: 'gift-cards' } });
  });
  const label = formatMessage({ id: '0VekNF', defaultMessage: 'Navigate to the previous screen' });
  useLayoutEffect(() => {
    navigation.setOptions({
      headerBackVisible: false,
      headerLeft: () => <DefaultHeaderLeft accessibilityLabel={label} onPress={() => goBack()} />,
    });
  }, [navigation, label]);
  useFocusEffect(
    useCallback(
      () =>
        handleHardwareBackButtonPress(() => {
          goBack();
          return true;
        }),
      [],
    ),
  );
}

const { KALE, DARK_KALE } = theme.colors.OPACITY;

const styles = StyleSheet.create({
  ground: { backgroundColor: theme.colors.APP_BACKGROUND },
  page: { alignItems: 'center', gap: theme.spacing[6], paddingVertical: theme.spacing[6] },
  centred: { textAlign: 'center' },
  column: { width: '100%', maxWidth: 400, gap: theme.spacing[6] },
  delivery: {
    gap: theme.spacing[4],
    padding: theme.spacing[6],
    borderRadius: theme.radius.large,
    backgroundColor: KALE.LIGHTEST,
  },
  actions: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: theme.spacing[6] },
  action: { alignSelf: 'flex-start' },
  copy: { flexDirection: 'row', alignItems: 'center', gap: theme.spacing[2], minHeight: theme.spacing[11] },
  details: {
    overflow: 'hidden',
    borderWidth: 1,
    borderColor: theme.colors.GRAY,
    borderRadius: theme.radius.large,
  },
  card: { gap: theme.spacing[4], padding: theme.spacing[6] },
  number: { padding: theme.spacing[3], textAlign: 'center', backgroundColor: DARK_KALE.ALMOST_TRANSPARENT },
});
