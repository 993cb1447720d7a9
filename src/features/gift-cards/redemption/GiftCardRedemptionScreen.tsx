import { useLocalSearchParams, useRouter } from 'expo-router';
import { useIntl } from 'react-intl';
import { PixelRatio, Pressable, StyleSheet, View } from 'react-native';

import { useFormatPrice } from '@/common/money/useFormatPrice';
import { copyText } from '@/device/copyText';
import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import { useGiftCardData } from '@/domain/gift-cards/giftCardContent';
import { Button } from '@/plinth/buttons';
import type { UiEventState } from '@/plinth/buttons/isPressy';
import { Container } from '@/plinth/container';
import { Icon } from '@/plinth/icons';
import { LoadingPlaceholder } from '@/plinth/loading';
import { useNoticeBannersStackContext } from '@/plinth/notices';
import { BodyText, DisplayText } from '@/plinth/text';
import { theme, useResponsive, useUniqueNativeID } from '@/plinth/theme';
import { focusRing } from '@/plinth/theme/focusRing';
import { NotFoundView } from '@/ui/not-found/NotFoundView';
import { PageWrapper } from '@/ui/page/PageWrapper';

import { GiftCardPicture } from '../GiftCardPicture';
import { RetryView } from '../RetryView';
import {
  type GiftCardRedemptionDetailQuery,
  useGiftCardRedemptionDetailQuery,
} from './GiftCardRedemptionDetail.generated';

type Answer = NonNullable<GiftCardRedemptionDetailQuery['giftCardRedemptionDetail']>;
type Gift = Extract<Answer, { __typename?: 'GiftCardRedemptionDetailSuccess' }>;

/** The screen that opens from a gift card's link. Guests can use it without an account. */
export function GiftCardRedemptionScreen() {
  const { giftCardId = '' } = useLocalSearchParams<{ giftCardId?: string }>();
  const { isXS } = useResponsive().currentBreakpoint;
  const [{ data, fetching }, refetch] = useGiftCardRedemptionDetailQuery({
    variables: { giftCardRedemptionDetailId: giftCardId },
    requestPolicy: 'network-only',
    pause: !giftCardId,
  });
  const answer = data?.giftCardRedemptionDetail;
  const gift = answer?.__typename === 'GiftCardRedemptionDetailSuccess' ? answer : undefined;
  const { design, fetching: isFetchingDesign } = useGiftCardData({ assetId: gift?.assetId });

  const isLoading = (fetching && !gift) || isFetchingDesign;
  if (!isLoading && !gift && (answer || !giftCardId)) return <NotFoundView />;
  return (
    <PageWrapper safeAreaEdges={['top']} withoutFooter={isXS} style={styles.ground}>
      <Container style={styles.page}>
        {isLoading && (
          <LoadingPlaceholder
            rows={6}
            rowHeight={[44, 258, 120, 28, 48, 94]}
            gridGapY={theme.spacing[6]}
            palette="cream"
            style={styles.column}
          />
        )}
        {!isLoading && !gift && <RetryView onRetry={() => refetch({ requestPolicy: 'network-only' })} />}
        {!isLoading && gift && <GiftCardRedemptionContent gift={gift} design={design} />}
      </Container>
    </PageWrapper>
  );
}

interface ContentProps {
  gift: Gift;
  design: ReturnType<typeof useGiftCardData>['design'];
}

function GiftCardRedemptionContent({ gift, design }: ContentProps) {
  const { formatMessage } = useIntl();
  const formatPrice = useFormatPrice();
  const { isXS } = useResponsive().currentBreakpoint;
  const { recipientName: recipient, senderName: sender, recipientMessage, redeemId } = gift;
  const greeting = formatMessage(
    { id: '4Hfxut', defaultMessage: 'To {recipient} from {sender}' },
    { recipient, sender },
  );
  return (
    <View style={styles.column}>
      <DisplayText
        role="heading"
        aria-level={1}
        sizeMatch={['32']}
        bold
        maxFontSizeMultiplier={1.2}
        style={styles.centred}
      >
        {formatMessage({ id: 'ilMdW6', defaultMessage: 'A gift for you' })}
      </DisplayText>
      {design && (
        <View style={[styles.picture, !isXS && styles.inset]}>
          <GiftCardPicture design={design} width={Math.round(Math.max(800, 400 * PixelRatio.get()))} />
        </View>
      )}
      <View style={[styles.message, !isXS && styles.inset]}>
        <BodyText sizeMatch={[recipientMessage ? '14' : '16']} style={styles.centred}>
          {greeting}
        </BodyText>
        {recipientMessage ? (
          <BodyText sizeMatch={['14']} style={styles.centred}>
            {recipientMessage}
          </BodyText>
        ) : null}
      </View>
      <DisplayText
        role="heading"
        aria-level={2}
        sizeMatch={['24']}
        bold
        maxFontSizeMultiplier={1.2}
        style={styles.centred}
      >
        {formatPrice(gift.balance)}
      </DisplayText>
      <GiftCardRedemptionCta redeemId={redeemId} />
      <GiftCardRedemptionNumberAndCode gift={gift} />
    </View>
  );
}

function GiftCardRedemptionCta({ redeemId }: { redeemId: string }) {
  const { formatMessage } = useIntl();
  const router = useRouter();
  const { isXS } = useResponsive().currentBreakpoint;
  const hasAccountPage = useFeatureFlag('DEZO-4174-in-store-loyalty-orders-enabled');
  const pathname = !isXS && hasAccountPage ? '/account/gift-cards/[giftCardId]' : '/redeem-gift-card/[giftCardId]';
  return (
    <Button
      size="large"
      style={styles.cta}
      onPress={() => router.navigate({ pathname, params: { giftCardId: redeemId } })}
    >
      {formatMessage({ id: 'WlC8tV', defaultMessage: 'Add to your account' })}
    </Button>
  );
}

/** The card's number and code, for use in a restaurant or by a person without an account. */
function GiftCardRedemptionNumberAndCode({ gift }: { gift: Gift }) {
  const { formatMessage } = useIntl();
  return (
    <View style={styles.codes}>
      <CopyRow
        label={formatMessage({ id: 'PkHWAe', defaultMessage: 'Card:' })}
        text={gift.cardNumber}
        bannerText={formatMessage({ id: 'vUSXZK', defaultMessage: 'Gift card number copied to your clipboard' })}
        accessibilityLabel={formatMessage({
          id: 'Rx4UYV',
          defaultMessage: 'Copy gift card number to your clipboard',
        })}
      />
      <CopyRow
        label={formatMessage({ id: 'u5qETk', defaultMessage: 'Code:' })}
        text={gift.cardRegCode}
        bannerText={formatMessage({ id: '5FfbDt', defaultMessage: 'Gift card number copied to your clipboard' })}
        accessibilityLabel={formatMessage({
          id: 'tE6wDu',
          defaultMessage: 'Copy gift card code to your clipboard',
        })}
      />
    </View>
  );
}

interface CopyRowProps {
  label: string;
  text: string;
  bannerText: string;
  accessibilityLabel: string;
}

function CopyRow({ label, text, bannerText, accessibilityLabel }: CopyRowProps) {
  const { push } = useNoticeBannersStackContext();
  const id = useUniqueNativeID('gift-card-copy');
  const copy = async () => {
    const isCopied = await copyText(text);
    if (isCopied) push({ id, palette: 'success', text: bannerText, autoHideTimeout: 2000 }, true);
  };
  return (
    <View style={styles.codeRow}>
      <BodyText role="heading" aria-level={3} sizeMatch={['14']} bold>
        {label}
      </BodyText>
      <Pressable
        role="button"
        aria-label={accessibilityLabel}
        onPress={copy}
        style={({ pressed, hovered }: UiEventState) => [
          styles.copy,
          focusRing,
          hovered && styles.hovered,
          pressed && styles.pressed,
        ]}
      >
        <BodyText sizeMatch={['14']} numberOfLines={1}>
          {text}
        </BodyText>
        <Icon name="IconCopy" width={16} height={16} />
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  ground: { backgroundColor: theme.colors.APP_BACKGROUND },
  page: { flexGrow: 1, alignItems: 'center', minHeight: 300, paddingVertical: theme.spacing[6] },
  column: { width: '100%', maxWidth: 392, gap: theme.spacing[6] },
  centred: { textAlign: 'center' },
  // On Android, only a view with a ground has a shadow.
  picture: { borderRadius: theme.radius.xlarge, backgroundColor: theme.colors.LINEN, ...theme.elevations[2] },
  inset: { marginHorizontal: theme.spacing[6] },
  message: { gap: theme.spacing[4] },
  cta: { alignSelf: 'center' },
  codes: {
    padding: theme.spacing[4],
    borderRadius: theme.radius.large,
    backgroundColor: theme.colors.OPACITY.DARK_KALE.ALMOST_TRANSPARENT,
  },
  codeRow: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: theme.spacing[2] },
  copy: {
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: theme.spacing[2],
    minHeight: theme.spacing[11],
    paddingHorizontal: theme.spacing[2],
    borderRadius: theme.radius.small,
  },
  hovered: { backgroundColor: theme.colors.OPACITY.DARK_KALE.ALMOST_TRANSPARENT },
  pressed: { opacity: 0.7 },
});
