import { useIsFocused, useLocalSearchParams, useRouter } from 'expo-router';
import { useEffect, useState } from 'react';
import { useIntl } from 'react-intl';
import { Pressable, StyleSheet, View } from 'react-native';

import { useFormatPrice } from '@/common/money/useFormatPrice';
import { useGiftCardInfoQuery } from '@/domain/gift-cards/GiftCardRedemption.generated';
import { type GiftCardInvitation, useGiftCardsContent } from '@/domain/gift-cards/giftCardContent';
import { useTelemetry } from '@/domain/telemetry/telemetry';
import {
  AccountScreenBorderedSection,
  AccountScreenContainer,
  AccountScreenSection,
  AccountScreenSectionTitle,
  AccountScreenTitle,
} from '@/features/account/AccountPage';
import { Icon } from '@/plinth/icons';
import { IllusEmpty_2 } from '@/plinth/illustrations';
import { FallbackImage } from '@/plinth/images';
import { TextLink } from '@/plinth/links';
import { LoadingPlaceholder } from '@/plinth/loading';
import { BodyText, DisplayText } from '@/plinth/text';
import { theme, useResponsive } from '@/plinth/theme';
import { focusRing } from '@/plinth/theme/focusRing';
import { useHasBeen } from '@/ui/page/useHasBeen';

import { GiftCardOrders, useOpenGiftCards } from './GiftCardOrders';
import { GiftCardRedemptionForm, useRedeemGiftCardDefaultValues } from './GiftCardRedemptionForm';

/** The customer's balance from gift cards, a form to redeem a card, and the cards that they have bought. */
export function AccountGiftCardsScreen() {
  const { formatMessage } = useIntl();
  const { isXS } = useResponsive().currentBreakpoint;
  return (
    <AccountScreenContainer screen="gift-cards">
      {isXS && (
        <AccountScreenTitle title={formatMessage({ id: 'account.gift-cards.title', defaultMessage: 'Gift Cards' })} />
      )}
      <AccountScreenSection style={styles.section}>
        <GiftCardHeader />
        <View style={styles.block}>
          <SectionTitle title={formatMessage({ id: 'account.gift-cards.yours', defaultMessage: 'Your gift card' })} />
          <GiftCardBalance />
          <GiftCardRedemption />
        </View>
        <View style={styles.block}>
          <SectionTitle title={formatMessage({ id: 'account.gift-cards.orders', defaultMessage: 'Orders' })} />
          <AccountScreenBorderedSection>
            <GiftCardOrders hasWideRows openingEvent={OPENING_EVENT} />
          </AccountScreenBorderedSection>
        </View>
      </AccountScreenSection>
    </AccountScreenContainer>
  );
}

/** On wider screens, it is as large as the heading of the form between these sections. */
function SectionTitle({ title }: { title: string }) {
  const { isXS } = useResponsive().currentBreakpoint;
  if (isXS) return <AccountScreenSectionTitle title={title} />;
  return (
    <DisplayText role="heading" aria-level={1} sizeMatch={['32']}>
      {title}
    </DisplayText>
  );
}

const { KALE, OPACITY, GRAY } = theme.colors;

/** The event for each way from here to the gift cards on sale. */
const OPENING_EVENT = 'account.gift.header.pressed';

/** The banner that leads to the gift cards on sale. */
function GiftCardHeader() {
  const { formatMessage } = useIntl();
  const openGiftCards = useOpenGiftCards(OPENING_EVENT);
  const { isXS } = useResponsive().currentBreakpoint;
  const { data, fetching } = useGiftCardsContent();
  const invitation: Partial<GiftCardInvitation> =
    (isXS ? data.giftCardAccountCtaXs : data.giftCardAccountCta)?.fields ?? {};
  if (fetching) return <LoadingPlaceholder rowHeight={108} palette="lightestKale" borderRadius={theme.radius.large} />;
  return (
    <Pressable
      role="button"
      aria-label={formatMessage({
        id: 'account.gift-cards.buy',
        defaultMessage: 'Open gift cards purchase screen',
      })}
      style={[styles.header, focusRing, { backgroundColor: invitation.backgroundColor ?? OPACITY.KALE.LIGHTEST }]}
      onPress={openGiftCards}
    >
      <DisplayText sizeMatch={['24']} style={[styles.headerText, { color: invitation.textColor ?? KALE }]}>
        {invitation.title ??
          formatMessage({
            id: 'account.gift-cards.invitation',
            defaultMessage: 'Give a good meal. Buy a gift card.',
          })}
      </DisplayText>
      <FallbackImage
        baseUrl={invitation.image?.fields?.file?.url}
        contentfulOptions={{ w: 80, h: 60, fm: 'webp', q: 90 }}
        defaultImage={IllusEmpty_2}
        alt={invitation.image?.fields?.description}
        resizeMode="cover"
        style={styles.headerPicture}
      />
    </Pressable>
  );
}

function GiftCardBalance() {
  const { formatMessage } = useIntl();
  const formatPrice = useFormatPrice();
  const { isXS } = useResponsive().currentBreakpoint;
  // The customer may come back from an order that was paid with it.
  const isFocused = useIsFocused();
  const [{ data, fetching }, refetch] = useGiftCardInfoQuery({
    requestPolicy: 'cache-and-network',
    pause: !isFocused,
  });
  const balance = data?.giftCardBalance?.__typename === 'GiftCardBalance' ? data.giftCardBalance : undefined;
  return (
    <View style={[styles.row, isXS ? styles.divided : styles.box]}>
      <Icon name="IconCredit" width={24} height={24} />
      <BodyText sizeMatch={['14', '24']} style={styles.grow}>
        {formatMessage({ id: 'account.gift-cards.balance', defaultMessage: 'Ostrel gift card' })}
      </BodyText>
      {balance && <BodyText sizeMatch={['14', '24']}>{formatPrice(balance.giftCardBalance)}</BodyText>}
      {!balance && fetching && <LoadingPlaceholder rowHeight={24} palette="lightestKale" style={styles.amount} />}
      {!balance && !fetching && (
        <TextLink
          sizeMatch={['14', '18']}
          accessibilityRole="button"
          onPress={() => refetch({ requestPolicy: 'network-only' })}
        >
          {formatMessage({ id: 'gift-cards.retry', defaultMessage: 'Retry' })}
        </TextLink>
      )}
    </View>
  );
}

/** Redeems a card. On phones, the form has its own page. */
function GiftCardRedemption() {
  const { formatMessage } = useIntl();
  const { track } = useTelemetry();
  const router = useRouter();
  const { isXS } = useResponsive().currentBreakpoint;
  const { giftCardId } = useLocalSearchParams<{ giftCardId?: string }>();
  const codes = useRedeemGiftCardDefaultValues(giftCardId);
  // A turned phone only hides the form, so that it keeps what was typed. A form that was never shown would redeem the
  // card of a link unseen.
  const wasFormShown = useHasBeen(!isXS);
  const [redeemedId, setRedeemedId] = useState<string>();
  const isFocused = useIsFocused();
  const title = formatMessage({ id: 'gift-card.redeemLabel', defaultMessage: 'Redeem gift card' });

  // The codes of a redeemed card are removed from the address, but not while another screen is in front.
  useEffect(() => {
    if (isFocused && giftCardId && giftCardId === redeemedId) router.replace('/account/gift-cards');
  }, [isFocused, giftCardId, redeemedId, router]);

  return (
    <>
      {wasFormShown && (
        <View style={isXS ? styles.hidden : styles.redemption}>
          <DisplayText role="heading" aria-level={2} sizeMatch={['32']}>
            {title}
          </DisplayText>
          <GiftCardRedemptionForm isFramed codes={codes} onRedeemSuccess={() => setRedeemedId(giftCardId)} />
        </View>
      )}
      {isXS && (
        <Pressable
          role="button"
          aria-label={formatMessage({
            id: 'account.gift-cards.redeem',
            defaultMessage: 'Open gift card redemption screen',
          })}
          style={[styles.row, focusRing]}
          onPress={() => {
            track('account.gift.redemption.pressed');
            // The form has already sent the card of the link.
            const params = giftCardId && !wasFormShown ? { giftCardId } : {};
            router.navigate({ pathname: '/add-gift-card', params });
          }}
        >
          <Icon name="IconCreditCard" width={24} height={24} />
          <BodyText sizeMatch={['14']} style={styles.grow}>
            {title}
          </BodyText>
          <Icon name="IconCaretRight" width={24} height={24} />
        </Pressable>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  section: { gap: theme.spacing[10], paddingBottom: theme.spacing[10] },
  block: { gap: theme.spacing[4] },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: theme.spacing[4],
    minHeight: 108,
    padding: theme.spacing[6],
    borderRadius: theme.radius.large,
  },
  headerText: { flex: 1 },
  headerPicture: { width: 80, height: 60, borderRadius: theme.radius.medium },
  row: { flexDirection: 'row', alignItems: 'center', gap: theme.spacing[4], minHeight: theme.spacing[11] },
  divided: { borderBottomWidth: 1, borderColor: GRAY },
  box: { padding: theme.spacing[6], borderWidth: 1, borderColor: GRAY, borderRadius: theme.radius.large },
  grow: { flex: 1 },
  amount: { width: 64 },
  hidden: { display: 'none' },
  redemption: { gap: theme.spacing[4], paddingTop: theme.spacing[6] },
});
