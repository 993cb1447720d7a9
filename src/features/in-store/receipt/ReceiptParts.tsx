/*
 * Views shared by the receipt page and the claim page: the message for an unavailable receipt, the
 * banner that leads to the claim, and the list of dishes. The receipt data comes in through props,
 * so the screens decide what to load and when. The banner claims nothing itself; it sends a
 * customer to the claim page and a guest to the sign-in with a way back. That way back comes from
 * `getClaimPath`, which the claim page's own sign-in guard uses too, so both lead to the same
 * address.
 */
import { useRouter } from 'expo-router';
import { defineMessages, useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';

import {
  useLineItemDescription,
  useLineItemIngredients,
  useLineItemName,
  useLineItemPrice,
} from '@/domain/orders/lineItemTexts';
import { useTelemetry } from '@/domain/telemetry/telemetry';
import { useContactUs } from '@/features/support-chat/useContactUs';
import { Button } from '@/plinth/buttons';
import { Icon } from '@/plinth/icons';
import { IllusRewardCardCarrot } from '@/plinth/illustrations';
import { ProductLineItemCard } from '@/plinth/line-items';
import { VStack } from '@/plinth/stacks';
import { BodyText, TitleText } from '@/plinth/text';
import { theme } from '@/plinth/theme';
import { NotFoundView } from '@/ui/not-found/NotFoundView';

import type { ReceiptData } from './receiptMachine';

interface UnavailableReceiptViewProps {
  title: string;
  /**
   * When this is left out, no description element is drawn at all.
   */
  description?: string;
  shouldDisplayContactUs?: boolean;
}

/** Shown when a receipt can't be read or claimed. */
export function UnavailableReceiptView({
  title,
  description,
  shouldDisplayContactUs = false,
}: UnavailableReceiptViewProps) {
  const { formatMessage } = useIntl();
  // Called even when no button is shown, because a hook must not depend on a condition.
  const contactUs = useContactUs('receipt');
  return (
    <NotFoundView.Wrapper>
      <NotFoundView.Image illustration={IllusRewardCardCarrot} />
      <NotFoundView.Title title={title} />
      {description && <NotFoundView.Description description={description} />}
      {shouldDisplayContactUs && (
        <NotFoundView.Cta
          btnLabel={formatMessage({ id: 'Jhk280', defaultMessage: 'Contact us' })}
          onBtnPress={contactUs}
        />
      )}
    </NotFoundView.Wrapper>
  );
}

/**
 * The awarded texts belong to a claimed receipt and the claim texts to an unclaimed one.
 * `guestBody` replaces `claimBody` for visitors who are not signed in.
 */
const messages = defineMessages({
  awardedTitle: { id: '+cXdXr', defaultMessage: 'You were awarded points for this order!' },
  awardedBody: { id: 'DspJFj', defaultMessage: "You'll see them in your account within 24h" },
  viewPoints: { id: 'D/XaAa', defaultMessage: 'View points' },
  claimTitle: { id: '/3TJM7', defaultMessage: 'Earn points from this order' },
  claimBody: {
    id: '2PwFKo',
    defaultMessage: 'Claim this order to earn points towards rewards and free Ostrel',
  },
  guestBody: { id: 'Fc6wZb', defaultMessage: 'Join or sign in to unlock your points and get rewards' },
  claim: { id: 'MBK864', defaultMessage: 'Claim order' },
});

/**
 * `isClaimed` takes precedence: on a claimed receipt the title, text and button are the same for
 * guests and customers. `isLoggedIn` matters only while the receipt is unclaimed.
 */
interface ReceiptClaimCtaBannerProps {
  isLoggedIn: boolean;
  isClaimed: boolean;
  receiptId: string;
}

/** Tells how many points the order is worth, and leads to the claim. */
export function ReceiptClaimCtaBanner({ isLoggedIn, isClaimed, receiptId }: ReceiptClaimCtaBannerProps) {
  const { formatMessage } = useIntl();
  const router = useRouter();
  const { track } = useTelemetry();

  const viewPoints = () => {
    track('receipt.ot-rewards-cta.press');
    router.dismissTo('/rewards');
  };
  // The customer's route takes the raw id as a parameter, and the router builds the address. The
  // guest's way back must travel as a finished string inside another address, so `getClaimPath`
  // encodes the id: 'r/1 %' becomes '/receipt/claim/r%2F1%20%25'. Without that, the slash would
  // split the id into two path segments.
  const claim = () => {
    track('receipt.claim-cta.press', { isLoggedIn });
    if (isLoggedIn) router.navigate({ pathname: '/receipt/claim/[receiptId]', params: { receiptId } });
    else router.navigate({ pathname: '/join-or-sign-in', params: { redirect: getClaimPath(receiptId) } });
  };

  // Has a value for claimed receipts too, but is not shown for them.
  const unclaimedBody = isLoggedIn ? messages.claimBody : messages.guestBody;
  return (
    <View style={styles.banner}>
      <View style={styles.bannerTitle}>
        <TitleText role="heading" aria-level={2} sizeMatch={['18']} style={styles.sweetCorn}>
          {formatMessage(isClaimed ? messages.awardedTitle : messages.claimTitle)}
        </TitleText>
        <Icon name="IconOtRewardSweetCorn" width={24} height={24} />
      </View>
      <BodyText sizeMatch={['14']} style={styles.white}>
        {formatMessage(isClaimed ? messages.awardedBody : unclaimedBody)}
      </BodyText>
      <Button onPress={isClaimed ? viewPoints : claim} style={styles.bannerButton}>
        {formatMessage(isClaimed ? messages.viewPoints : messages.claim)}
      </Button>
    </View>
  );
}

/** The address to which the guest returns after the sign-in. */
export const getClaimPath = (receiptId: string) => `/receipt/claim/${encodeURIComponent(receiptId)}`;

/**
 * Derived from the receipt data, so a change to the fields there shows up as a type error here.
 */
type LineItem = ReceiptData['order']['lineItems'][number];

/**
 * The key is the id of the line, not of the product, so the same dish can appear on two lines. An
 * empty list leaves just the heading.
 */
export function ReceiptLineItems({ lineItems }: { lineItems: readonly LineItem[] }) {
  const { formatMessage } = useIntl();
  return (
    <View>
      <BodyText bold role="heading" aria-level={2} sizeMatch={['16']}>
        {formatMessage({ id: 'owJK0o', defaultMessage: 'Your order' })}
      </BodyText>
      <VStack gap={0} hasDivider dividerColor={theme.colors.LIGHT}>
        {lineItems.map((lineItem) => (
          <ReceiptLineItemCard key={lineItem.id} lineItem={lineItem} />
        ))}
      </VStack>
    </View>
  );
}

/** A dish on the receipt, without any buttons. */
export function ReceiptLineItemCard({ lineItem }: { lineItem: LineItem }) {
  const { formatMessage } = useIntl();
  const { product, quantity, dressingMode } = lineItem;
  const name = useLineItemName(product, lineItem);
  // These are the ingredients prepared for display under the "Added:" and "Removed:" labels. The
  // description hook below takes the unprepared `lineItem.addedIngredients` instead, so the two
  // are not interchangeable.
  const { addedIngredients, removedIngredients } = useLineItemIngredients(lineItem);
  // Two of the props are filled by hook calls. That is allowed because nothing here returns early
  // or makes them conditional; keep it so, or move the calls above the return. A product without
  // an asset simply passes no picture address.
  return (
    <ProductLineItemCard
      productId={lineItem.id}
      productName={name}
      price={useLineItemPrice(lineItem)}
      description={useLineItemDescription({ dressingMode, addedIngredients: lineItem.addedIngredients })}
      cloudinaryImageUrl={product.asset?.url}
      imageSize="large"
      addedIngredients={addedIngredients}
      addedIngredientsLabel={formatMessage({ id: '8Fp2dM', defaultMessage: 'Added:' })}
      removedIngredients={removedIngredients}
      removedIngredientsLabel={formatMessage({ id: 'IKz6m1', defaultMessage: 'Removed:' })}
      quantity={quantity}
      isDisabled
      accessibilityLabel={formatMessage({ id: 'QSpAOA', defaultMessage: 'Navigate to {name} details page' }, { name })}
    />
  );
}

const { colors, radius, spacing } = theme;

/**
 * `flexShrink` lets a long banner title wrap instead of pushing the icon out of the row.
 */
const styles = StyleSheet.create({
  banner: { gap: spacing[2], padding: spacing[4], borderRadius: radius.large, backgroundColor: colors.FOREST },
  bannerTitle: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: spacing[4] },
  bannerButton: { marginTop: spacing[2] },
  sweetCorn: { flexShrink: 1, color: colors.SWEET_CORN },
  white: { color: colors.WHITE },
});
