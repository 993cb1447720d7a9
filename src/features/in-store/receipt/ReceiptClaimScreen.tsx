/*
 * Opening this screen is enough to claim a receipt: after the flag and sign-in checks, the content
 * component hands the receipt id to `useReceiptMachine` and turns the flags it gets back into one
 * view. While work is going on it shows a loading animation, then either the success view or an
 * explanation. The container and the success view take plain props and know nothing of the claim,
 * so they can also be rendered on their own.
 */
import { useLocalSearchParams, useRouter } from 'expo-router';
import type { PropsWithChildren } from 'react';
import { defineMessages, useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';
import Animated, { FadeInDown } from 'react-native-reanimated';

import { useCustomerData } from '@/domain/customer/customer';
import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import { useTrackEffect } from '@/domain/telemetry/telemetry';
import { Button } from '@/plinth/buttons';
import { Icon } from '@/plinth/icons';
import { Image } from '@/plinth/images';
import { TextLink } from '@/plinth/links';
import { BodyText, TitleText } from '@/plinth/text';
import { theme, useResponsive } from '@/plinth/theme';
import { LoadingAnimation } from '@/ui/loading/LoadingAnimation';
import { NotFoundView } from '@/ui/not-found/NotFoundView';
import { PageWrapper } from '@/ui/page/PageWrapper';
import { SignedInOnly } from '@/ui/signed-out/SignedInOnly';

import { getClaimPath, UnavailableReceiptView } from './ReceiptParts';
import heroPicture from './receipt-claim-hero.jpg';
import { useReceiptMachine } from './receiptMachine';

/** Claims the points of a receipt for the customer, without asking again. */
export function ReceiptClaimScreen() {
  const { receiptId = '' } = useLocalSearchParams<{ receiptId?: string }>();
  const isEnabled = useFeatureFlag('dezo-4664-enable-receipt-screen');
  // Stands above the early return because React needs the same hooks in the same order on each
  // render. It therefore also runs when the flag is off or the visitor is signed out.
  useTrackEffect('receipt-claim.screen_view');
  if (!isEnabled) return <NotFoundView />;
  return (
    <SignedInOnly redirectTo={getClaimPath(receiptId)}>
      {/* The key resets the screen when a link leads to another receipt. */}
      <ReceiptClaimScreenContent key={receiptId} receiptId={receiptId} />
    </SignedInOnly>
  );
}

const messages = defineMessages({
  alreadyClaimed: { id: 'M4u45e', defaultMessage: 'This receipt has already been claimed.' },
  expired: { id: 'Y9mVpl', defaultMessage: 'This receipt has expired.' },
  timeRestriction: {
    id: 'OySabV',
    defaultMessage: 'You have claimed too many orders today. Please try again later.',
  },
  outcomeUnknown: { id: 'receiptClaim.outcomeUnknown', defaultMessage: 'We have not heard back about your points.' },
  outcomeUnknownHint: {
    id: 'receiptClaim.outcomeUnknownHint',
    defaultMessage: 'Please open the receipt again in a moment.',
  },
});

/**
 * Must be mounted inside the sign-in guard, and with the receipt id as its key, as the screen
 * above does. Mounting it is what sets the claim going, so rendering it elsewhere has an effect
 * beyond drawing.
 */
export function ReceiptClaimScreenContent({ receiptId }: { receiptId: string }) {
  const { formatMessage } = useIntl();
  const { customer } = useCustomerData();
  // This component has no call that starts or repeats a claim. It only passes the id and reads
  // flags, so changes to the claiming itself belong in the hook.
  const claim = useReceiptMachine(receiptId);

  // The order of these checks matters. Loading comes first, so no earlier result shows through
  // while a fetch or a claim is running.
  if (claim.isFetchingReceipt || claim.isClaiming) return <LoadingAnimation />;
  // Success is checked before the errors, so a receipt that counts as claimed for this customer
  // shows the success view even if an error flag is set as well.
  if (claim.isClaimed) {
    return (
      <ReceiptClaimContainer>
        <ReceiptClaimSuccess name={customer.firstName} />
      </ReceiptClaimContainer>
    );
  }
  if (claim.isTransactionNotFoundError) return <NotFoundView />;
  if (claim.isReceiptAlreadyClaimedError) return <CantClaimView description={formatMessage(messages.alreadyClaimed)} />;
  if (claim.isExpiredError) return <CantClaimView description={formatMessage(messages.expired)} />;
  if (claim.isTimeRestrictionError) return <CantClaimView description={formatMessage(messages.timeRestriction)} />;
  // No answer is not a refusal: the points may have been awarded although the reply got lost. The
  // text therefore reports neither success nor failure and asks the customer to open the receipt
  // again, which looks it up anew.
  if (claim.isUnanswered) {
    return (
      <UnavailableReceiptView
        title={formatMessage(messages.outcomeUnknown)}
        description={formatMessage(messages.outcomeUnknownHint)}
      />
    );
  }
  // Catches whatever has no case above, so a new kind of error ends up here until it gets its own
  // check.
  return (
    <UnavailableReceiptView
      title={formatMessage({ id: 'XLpmn7', defaultMessage: 'We encountered an error. Please try again later.' })}
    />
  );
}

/**
 * The shared view for refusals with a known reason: the title stays the same and the description
 * names the reason. Unlike the two views above that use `UnavailableReceiptView` directly, it
 * offers the contact button.
 */
function CantClaimView({ description }: { description: string }) {
  const { formatMessage } = useIntl();
  const title = formatMessage({ id: 'FEMHsC', defaultMessage: 'This receipt is unavailable to claim' });
  return <UnavailableReceiptView title={title} description={description} shouldDisplayContactUs />;
}

/** One column on phones; wider screens show a picture beside it. */
export function ReceiptClaimContainer({ children }: PropsWithChildren) {
  const { isXS } = useResponsive().currentBreakpoint;
  // Built once and used in both layouts: alone on phones, or as the second half of the row on
  // wider screens.
  const page = (
    <PageWrapper withoutFooter safeAreaEdges={['right', 'bottom', 'left']}>
      {children}
    </PageWrapper>
  );
  if (isXS) return page;
  // The empty alternative text marks the picture as decoration, so screen readers pass over it.
  return (
    <View style={styles.halves}>
      <Image source={heroPicture} alt="" contentFit="cover" style={styles.half} />
      <View style={styles.half}>{page}</View>
    </View>
  );
}

/**
 * A name that is null, undefined or empty gives the greeting without a name. Both links use
 * `dismissTo`, which returns to the target page if it is already in the stack instead of putting a
 * second one on top.
 */
export function ReceiptClaimSuccess({ name }: { name?: string | null }) {
  const { formatMessage } = useIntl();
  const router = useRouter();
  return (
    <View style={styles.success}>
      <View style={styles.group}>
        <ReceiptAnimatedWrapper animationDelay={0}>
          <Icon name="IconOtRewardKaleFill" width={67} height={67} />
        </ReceiptAnimatedWrapper>
        <ReceiptAnimatedWrapper animationDelay={200}>
          <TitleText role="heading" aria-level={1} sizeMatch={['24', '40']} style={styles.centered}>
            {name
              ? formatMessage({ id: 'FOW1jO', defaultMessage: 'Welcome to Ostrel, {name}!' }, { name })
              : formatMessage({ id: 'Cr6uIV', defaultMessage: 'Welcome to Ostrel!' })}
          </TitleText>
        </ReceiptAnimatedWrapper>
        <ReceiptAnimatedWrapper animationDelay={200}>
          <BodyText sizeMatch={['16', '18']} style={styles.centered}>
            {formatMessage({ id: 'h79h40', defaultMessage: 'Points were awarded to your account' })}
          </BodyText>
        </ReceiptAnimatedWrapper>
      </View>
      <View style={styles.group}>
        <ReceiptAnimatedWrapper animationDelay={400}>
          <Button
            palette="kaleLightest"
            size="large-wide"
            style={styles.button}
            onPress={() => router.dismissTo('/rewards')}
          >
            {formatMessage({ id: 'OyT9Sf', defaultMessage: 'View your points history' })}
          </Button>
        </ReceiptAnimatedWrapper>
        <ReceiptAnimatedWrapper animationDelay={400}>
          <TextLink sizeMatch={['16']} style={styles.home} onPress={() => router.dismissTo('/')}>
            {formatMessage({ id: 'ItLsFE', defaultMessage: 'Back to home' })}
          </TextLink>
        </ReceiptAnimatedWrapper>
      </View>
    </View>
  );
}

/** Fades its content in after a delay; at once when the guest asked for less motion. */
function ReceiptAnimatedWrapper({ animationDelay, children }: PropsWithChildren<{ animationDelay: number }>) {
  // The delay counts from mounting, so parts with the same delay move together: the icon at 0 ms,
  // the title and text at 200 ms, the button and link at 400 ms.
  return (
    <Animated.View entering={FadeInDown.delay(animationDelay).duration(theme.transitions.long)}>
      {children}
    </Animated.View>
  );
}

const { colors, spacing } = theme;

/**
 * In `success`, `flexGrow` with `space-between` pushes the two groups to the top and bottom when
 * there is room, and `gap` keeps them apart when there is not.
 */
const styles = StyleSheet.create({
  halves: { flex: 1, flexDirection: 'row' },
  half: { flex: 1 },
  success: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: spacing[10],
    padding: spacing[6],
  },
  group: { alignItems: 'center', gap: spacing[4] },
  centered: { textAlign: 'center' },
  button: { width: 300, maxWidth: '100%', paddingHorizontal: spacing[4] },
  home: { textAlign: 'center', color: colors.SPINACH },
});
