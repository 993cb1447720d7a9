import { useIsFocused, useLocalSearchParams, useNavigation, useRouter } from 'expo-router';
import { useEffect, useEffectEvent, useState } from 'react';
import { useIntl } from 'react-intl';
import { PixelRatio, StyleSheet, View } from 'react-native';

import { webOnlyStyles } from '@/device/platform/platform';
import { useReturn } from '@/device/useReturn';
import { useCustomer } from '@/domain/customer/customer';
import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import {
  type GiftCardCheckoutContent,
  type GiftCardDesign,
  useGiftCardCheckoutContent,
  useGiftCardData,
} from '@/domain/gift-cards/giftCardContent';
import { type GiftCardCheckoutRules, getDeliveryWindow } from '@/domain/gift-cards/giftCardRules';
import { useGiftCardPurchase } from '@/domain/gift-cards/useGiftCardPurchase';
import { useSignOutWhilePaying } from '@/domain/payments/paymentNotices';
import type { SavedCard } from '@/domain/payments/paymentRules';
import { usePaymentMethods } from '@/domain/payments/savedPaymentMethods';
import { useTelemetry, useTrackEffect } from '@/domain/telemetry/telemetry';
import { Container } from '@/plinth/container';
import { DisplayText } from '@/plinth/text';
import { theme, useResponsive } from '@/plinth/theme';
import { LoadingAnimation } from '@/ui/loading/LoadingAnimation';
import { NotFoundView } from '@/ui/not-found/NotFoundView';
import { PageWrapper } from '@/ui/page/PageWrapper';
import { useOnMount } from '@/ui/page/useOnMount';
import { SignedInOnly } from '@/ui/signed-out/SignedInOnly';

import { GiftCardPicture } from '../GiftCardPicture';
import { RetryView } from '../RetryView';
import { GiftCardCheckoutForm, GiftCardCheckoutFormPolling } from './GiftCardCheckoutForm';
import { GiftCardCheckoutLeaveScreen } from './GiftCardCheckoutLeaveScreen';
import { useGiftCardCheckoutForm } from './giftCardForm';

/** The checkout for one gift card with the chosen design. */
export function GiftCardCheckoutScreen() {
  const { assetId = '' } = useLocalSearchParams<{ assetId: string }>();
  const isFocused = useIsFocused();
  const { track } = useTelemetry();
  /** Counts the attempts to load the design. */
  const [attempt, setAttempt] = useState(0);
  const [isPaying, setIsPaying] = useState(false);
  /** The order of a bought card, until its confirmation opens. */
  const [boughtOrderId, setBoughtOrderId] = useState('');
  useSignOutWhilePaying(() => {
    setIsPaying(false);
    setBoughtOrderId('');
    return isPaying;
  });

  // The form goes when the customer leaves the screen, so that the next card starts empty. During a payment it stays,
  // wherever the customer has gone, and after it until they are back.
  if (!isFocused && !isPaying && !boughtOrderId) return null;
  return (
    <SignedInOnly
      onMount={() => {
        track('gift.customize_load.failure', { error: 'User is not logged in' });
        track('gift.customize_load.failure', { error: 'Unable to fetch required data' });
      }}
    >
      <SignedInCheckout
        key={`${assetId} ${attempt}`}
        assetId={assetId}
        setIsPaying={setIsPaying}
        boughtOrderId={boughtOrderId}
        setBoughtOrderId={setBoughtOrderId}
        onRetry={() => setAttempt((count) => count + 1)}
      />
    </SignedInOnly>
  );
}

interface CheckoutProps {
  assetId: string;
  setIsPaying: (isPaying: boolean) => void;
  boughtOrderId: string;
  setBoughtOrderId: (orderId: string) => void;
}

function SignedInCheckout({ onRetry, ...props }: CheckoutProps & { onRetry: () => void }) {
  const { assetId } = props;
  const { track } = useTelemetry();
  const { design, fetching, error } = useGiftCardData({ assetId });
  const { data: content, fetching: isFetchingContent } = useGiftCardCheckoutContent();
  const { paymentMethods, isLoadingPaymentMethods } = usePaymentMethods({ requestPolicy: 'network-only' });

  // The form is shown once everything has loaded. It stays when a later answer brings newer cards, or lacks the design.
  const [shownDesign, setShownDesign] = useState<typeof design>();
  if (!shownDesign && (fetching || isFetchingContent || isLoadingPaymentMethods)) return <LoadingAnimation />;
  const areCardsMissing = !shownDesign && !paymentMethods;
  if (!shownDesign && design && !areCardsMissing) setShownDesign(design);
  if (!shownDesign) {
    const report = () => track('gift.customize_load.failure', { error: 'Unable to fetch required data' });
    const hasFailed = error || areCardsMissing;
    return hasFailed ? <FailedCheckout onMount={report} onRetry={onRetry} /> : <NotFoundView onMount={report} />;
  }
  return <ReadyCheckout {...props} design={shownDesign} content={content} paymentMethods={paymentMethods ?? []} />;
}

function FailedCheckout({ onMount, onRetry }: { onMount: () => void; onRetry: () => void }) {
  useOnMount(onMount);
  useReturn(onRetry);
  return (
    <PageWrapper style={styles.ground}>
      <RetryView onRetry={onRetry} />
    </PageWrapper>
  );
}

function getRules(content: GiftCardCheckoutContent, maxScheduleDays: number): GiftCardCheckoutRules {
  const options = content.amountOptions?.map(Number).filter((amount) => amount > 0) ?? [];
  return {
    amount: {
      min: content.amountMinAmount ?? 1000,
      max: content.amountMaxAmount ?? 20_000,
      options: options.length > 0 ? options : [2500, 5000, 10_000, 20_000],
    },
    message: { maxChars: content.messageMaxCharacters ?? 200 },
    deliveryDate: getDeliveryWindow(new Date(), maxScheduleDays),
  };
}

interface ReadyCheckoutProps extends CheckoutProps {
  design: GiftCardDesign;
  content: GiftCardCheckoutContent;
  paymentMethods: readonly SavedCard[];
}

function ReadyCheckout({ assetId, design, content, paymentMethods, ...props }: ReadyCheckoutProps) {
  const { setIsPaying, boughtOrderId, setBoughtOrderId } = props;
  const { formatMessage } = useIntl();
  const router = useRouter();
  const navigation = useNavigation();
  const { match, minWidth } = useResponsive();
  const { customer } = useCustomer();
  const maxScheduleDays = useFeatureFlag('DEZO-1449-in-app-gift-cards-max-schedule-days');
  const [rules] = useState(() => getRules(content, maxScheduleDays));
  const form = useGiftCardCheckoutForm(rules, customer.firstName ?? '');
  const [isBuying, setIsBuying] = useState(false);
  const purchase = useGiftCardPurchase((orderId) => {
    setIsPaying(false);
    setBoughtOrderId(orderId);
  });
  const isPaying = isBuying || purchase.payment.isPaymentPending;
  useEffect(() => setIsPaying(isPaying), [isPaying, setIsPaying]);

  const openConfirmation = useEffectEvent(() => {
    purchase.endPurchase(boughtOrderId);
    setBoughtOrderId('');
    router.navigate({ pathname: '/gift/confirmation/[orderId]', params: { orderId: boughtOrderId } });
  });
  // A customer who has gone on to another tab isn't torn away from it.
  useEffect(() => {
    if (!boughtOrderId) return;
    const giftTab = navigation.getParent();
    if (giftTab?.isFocused()) openConfirmation();
    else return giftTab?.addListener('focus', () => openConfirmation());
  }, [navigation, boughtOrderId]);

  useTrackEffect('gift.customize_load.success');

  const title = (
    <DisplayText
      role="heading"
      aria-level={1}
      sizeMatch={['24', '40', '40', '48']}
      style={match([undefined, styles.centred, styles.aboveForm])}
    >
      {content.screenTitle ?? formatMessage({ id: 'gift-card-checkout.title', defaultMessage: 'Customize your gift' })}
    </DisplayText>
  );
  const picture = (
    <View style={[styles.picture, { width: match([400, 342, 480]) }]}>
      <GiftCardPicture design={design} width={match([400, 400, 400, 480]) * (PixelRatio.get() === 1 ? 1 : 2)} />
    </View>
  );

  return (
    <>
      <PageWrapper withHeaderTitle withoutFooter={!minWidth.isMD} style={styles.ground}>
        <Container removeSpacing={!minWidth.isMD} style={minWidth.isMD ? styles.columns : styles.page}>
          {minWidth.isMD ? (
            <View style={styles.column}>
              <View style={stickyStyle}>{picture}</View>
            </View>
          ) : (
            <Container style={styles.head}>
              {title}
              {picture}
            </Container>
          )}
          {/* The form has the same place at each width, so a turned tablet keeps the chosen payment method. */}
          <View style={minWidth.isMD && styles.column}>
            {minWidth.isMD && title}
            <GiftCardCheckoutForm
              assetId={assetId}
              form={form}
              rules={rules}
              purchase={purchase}
              paymentMethods={paymentMethods}
              isBuying={isBuying}
              setIsBuying={setIsBuying}
            />
          </View>
        </Container>
      </PageWrapper>
      <GiftCardCheckoutFormPolling payment={purchase.payment} />
      <GiftCardCheckoutLeaveScreen form={form} isPaying={isPaying && !boughtOrderId} />
    </>
  );
}

/** The card's picture stays visible while the form scrolls. */
const stickyStyle = webOnlyStyles({ position: 'sticky', top: theme.spacing[10] });

const styles = StyleSheet.create({
  ground: { backgroundColor: theme.colors.APP_BACKGROUND },
  page: { gap: theme.spacing[6], paddingVertical: theme.spacing[6] },
  head: { gap: theme.spacing[6] },
  centred: { textAlign: 'center' },
  // As wide as the form below it.
  aboveForm: { width: '100%', maxWidth: 600, alignSelf: 'center' },
  columns: { flexDirection: 'row', gap: theme.spacing[10], paddingVertical: theme.spacing[10] },
  column: { flex: 1, gap: theme.spacing[10] },
  picture: { maxWidth: '100%', alignSelf: 'center' },
});
