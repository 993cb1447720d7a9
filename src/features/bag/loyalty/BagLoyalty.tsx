/*
 * Builds the bag's loyalty section from the order state: a header, then a sign-in banner, an error
 * with a retry, a row of reward cards, loading dots or a text for no rewards, and last the promo
 * code field. The top component decides from membership, login and loading state which of these
 * appear, and passes the order state's operations down as press handlers. Applying and removing
 * rewards thus happens outside, and the result comes back as new props. Local state is kept for
 * two things: the number of retries and the card that is scrolled into view.
 */
import { useRouter } from 'expo-router';
import { type ComponentProps, useState } from 'react';
import { useIntl } from 'react-intl';
import { type NativeScrollEvent, type NativeSyntheticEvent, Pressable, StyleSheet, View } from 'react-native';

import type { OrderState } from '@/domain/bag/ordering/useOrderingMachine';
import { useBagLoyalty } from '@/domain/bag/rewards';
import { useBagContent } from '@/domain/bag/useBagContent';
import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import { findNextReward, type PointsReward, useLoyaltyPointsRewards } from '@/domain/loyalty/loyaltyProfile';
import { useLoyaltyContent } from '@/domain/loyalty/useLoyaltyContent';
import { useIsLoggedIn } from '@/domain/session/authState';
import { RefreshButton } from '@/features/loyalty/LoyaltyInfoBenefits';
import { LoyaltyReward } from '@/features/loyalty/LoyaltyReward';
import { DotsIndicator } from '@/plinth/carousel';
import { Icon, IconLink } from '@/plinth/icons';
import { IllusLoyaltySignedOut } from '@/plinth/illustrations';
import { FallbackImage } from '@/plinth/images';
import { LoadingDots } from '@/plinth/loading';
import { HorizontalScrollRail } from '@/plinth/rails';
import { BodyText, TitleText } from '@/plinth/text';
import { theme, useResponsive } from '@/plinth/theme';
import { focusRing } from '@/plinth/theme/focusRing';
import { linkKeyProps } from '@/plinth/theme/keyProps';

import { BagPromoField, BagPromoRewardsContainer } from '../BagPromoField';

/** The section with the customer's points, rewards and promo codes. */
export function BagLoyalty({ orderState }: { orderState: OrderState }) {
  const { rewards, availablePoints, customer, isFetchingRewards, hasFailedToLoadRewards } = orderState;
  const router = useRouter();
  const isLoggedIn = useIsLoggedIn();
  const content = useLoyaltyContent({ availablePoints });
  const { pointsRewards } = useLoyaltyPointsRewards();
  // The presses are counted here and not in ErrorState, which is unmounted whenever
  // hasFailedToLoadRewards turns false during a retry. A count kept there would start again at
  // zero after each attempt, and the limit on retries would not be reached.
  const refreshPresses = useState(0);
  const areCodesForNewCustomers = useFeatureFlag('DEZO-2917-reject-promo-code-previous-orders-enabled');
  // For the title, a customer counts as new when the points are 0 or unknown. This is separate
  // from the isNewCustomer below, which depends on orders and decides about promo codes.
  const { title } = useBagLoyalty({
    isLoggedIn,
    isNewCustomer: !availablePoints,
    loyaltyTitleLoggedOut: content.bagHeaderLoggedOut,
    loyaltyTitleNewUser: content.bagHeaderNewUser,
    loyaltyTitleRecurringUser: content.bagHeaderRecurringUser,
    availablePoints: availablePoints ?? 0,
  });

  const isMember = !customer.isOptedOutFromLoyalty;
  // As long as the orders are awaited, nobody is treated as new, so the code field doesn't appear
  // and then vanish again.
  const isNewCustomer = customer.isNewCustomer && !customer.areOrdersAwaited;
  // Codes need a login. With the flag off, that is enough; with it on, the customer must be new as
  // well. A member with earlier orders then sees rewards but no code field.
  const canUseCodes = isLoggedIn && (!areCodesForNewCustomers || isNewCustomer);
  // Someone who opted out and can't use codes gets no section at all. This return has to stay
  // below the hooks, since React needs the same hooks in each render.
  if (!isMember && !canUseCodes) return null;

  const hasRewards = rewards.length > 0;
  // Settled means that no load is running and the last one didn't fail. Together with
  // areRewardsKnown it keeps the empty state from claiming that there are no rewards before this
  // is certain.
  const isSettled = !isFetchingRewards && !hasFailedToLoadRewards;
  // The bag's path goes along as the redirect parameter of the sign-in page.
  const signIn = () => {
    orderState.bagTracking.trackLoyaltySignedOutPressed();
    router.dismissTo({ pathname: '/(auth)/join-or-sign-in', params: { redirect: '/bag' } });
  };
  // The row of cards depends just on membership and on having rewards, so cards that are already
  // there stay during a refetch and even beside an error. The dots stand in for the row while
  // there are no cards yet.
  return (
    <BagPromoRewardsContainer>
      {isMember && <LoyaltyHeader title={title} onPressInfo={isLoggedIn ? orderState.showLoyaltyInfo : undefined} />}
      {isMember && !isLoggedIn && (
        <SignedOutCta
          message={content.bagHeaderLoggedOutImageMessage}
          imageUrl={content.bagHeaderLoggedOutImage}
          onPress={signIn}
        />
      )}
      {isMember && hasFailedToLoadRewards && (
        <ErrorState presses={refreshPresses} refetch={orderState.refetchRewards} />
      )}
      {isMember && hasRewards && <Rewards orderState={orderState} heading={content.bagHeaderSubtitle} />}
      {!hasRewards && isFetchingRewards && (
        <View style={styles.loading}>
          <LoadingDots />
        </View>
      )}
      {isMember && isLoggedIn && !hasRewards && isSettled && orderState.areRewardsKnown && (
        <EmptyState {...{ availablePoints, pointsRewards }} />
      )}
      {canUseCodes && (
        <BagPromoField
          code={orderState.promoCode}
          onChange={orderState.changePromoCode}
          isLoading={orderState.isApplyingPromoCode}
          isDisabled={orderState.isPerformingBagAction && !orderState.isApplyingPromoCode}
          onPress={orderState.applyBagPromoCode}
        />
      )}
    </BagPromoRewardsContainer>
  );
}

/**
 * Without onPressInfo, as for a guest, the info button is left out. The handler is called without
 * the press event, so the operation behind it gets no argument.
 */
function LoyaltyHeader({ title, onPressInfo }: { title: string; onPressInfo?: () => void }) {
  const { formatMessage } = useIntl();
  return (
    <View style={styles.header}>
      <Icon name="IconOtRewardBlackFill" width={32} height={32} />
      <BodyText bold sizeMatch={['18']} role="heading" aria-level={2} style={styles.grow}>
        {title}
      </BodyText>
      {onPressInfo && (
        <IconLink
          name="IconInfo"
          iconSize={16}
          width={32}
          height={32}
          accessibilityLabel={formatMessage({ id: 'PRICyT', defaultMessage: 'See more info' })}
          onPress={() => onPressInfo()}
        />
      )}
    </View>
  );
}

/**
 * The limit is inclusive: a window 375 wide gets the title size 18, one 376 wide gets 24.
 */
const NARROW_WINDOW = 375;

/**
 * The h of 150 matches the height of styles.banner and should change along with it.
 */
const pictureOptions = { fm: 'webp', q: 90, h: 150 };

interface SignedOutCtaProps {
  message: string;
  imageUrl?: string;
  onPress: () => void;
}

/**
 * The picture is rendered first and fills the banner, so the text and the mark lie on top of it.
 * Its alt text is empty because the link already has a label. The banner's height is fixed, which
 * is why the text is limited to four lines and doesn't grow with the phone's font setting.
 */
function SignedOutCta({ message, imageUrl, onPress }: SignedOutCtaProps) {
  const { formatMessage } = useIntl();
  const isNarrow = useResponsive().screenDimensions.width <= NARROW_WINDOW;
  return (
    <Pressable
      {...linkKeyProps}
      accessibilityRole="link"
      accessibilityLabel={formatMessage({ id: 'bOClJJ', defaultMessage: 'Create account to earn rewards' })}
      onPress={onPress}
      style={({ pressed }) => [styles.banner, pressed && styles.pressed]}
    >
      <FallbackImage
        baseUrl={imageUrl}
        defaultImage={IllusLoyaltySignedOut}
        contentfulOptions={pictureOptions}
        resizeMode="cover"
        alt=""
        style={StyleSheet.absoluteFill}
      />
      <TitleText
        bold
        sizeMatch={[isNarrow ? '18' : '24']}
        numberOfLines={4}
        allowFontScaling={false}
        style={styles.bannerText}
      >
        {message}
      </TitleText>
      <View style={styles.bannerMark}>
        <Icon name="IconOtRewardWithText" width={100} height={30} />
      </View>
    </Pressable>
  );
}

interface ErrorStateProps {
  /**
   * The type is taken from RefreshButton, so that the pair of count and setter from the parent
   * fits it without a second definition.
   */
  presses: ComponentProps<typeof RefreshButton>['presses'];
  refetch: () => void;
}

function ErrorState({ presses, refetch }: ErrorStateProps) {
  const { formatMessage } = useIntl();
  return (
    <View style={styles.header}>
      <BodyText sizeMatch={['14']} style={styles.grow}>
        {formatMessage({
          id: 'gkC/Cc',
          defaultMessage:
            'Points and rewards are taking longer than expected to load. Please try again in a few moments.',
        })}
      </BodyText>
      <RefreshButton size="medium" presses={presses} onPress={refetch} style={styles.refresh}>
        {formatMessage({ id: 'yZEN/C', defaultMessage: 'Refresh' })}
      </RefreshButton>
    </View>
  );
}

/** A row of reward cards. The customer can apply each reward, or remove it again. */
function Rewards({ orderState, heading }: { orderState: OrderState; heading: string }) {
  const { rewards, appliedRewardId, rewardIdBeingUpdated, isPerformingBagAction } = orderState;
  const { match, screenDimensions } = useResponsive();
  const { rewardExpirationDate } = useBagContent();
  // What remains after taking out the position is the scroll handler, which is spread into the
  // rail below. The position goes to the dots.
  const { currentlyScrolledReward, ...scrolling } = useScrolledReward(rewards.length);
  return (
    <>
      <HorizontalScrollRail
        {...scrolling}
        heading={heading}
        withoutHeaderBorder
        showNavControls={match([false, true])}
        outerOffset={-theme.spacing[4]}
        gap={theme.spacing[2]}
      >
        {rewards.map((reward) => {
          const { id, name, assetUrl } = reward;
          // The __typename tells the two kinds of entry apart. A 'Reward' has dates and perhaps
          // terms, and its terms handler stays undefined when there are none. The other kind
          // brings its price in points instead.
          const details: RewardDetails =
            reward.__typename === 'Reward'
              ? {
                  expirationDate: reward.expirationDate,
                  redeemableAt: reward.redeemableAt,
                  onShowTerms: reward.terms ? () => orderState.showLoyaltyTerms(id) : undefined,
                }
              : { points: reward.points };
          // The applied reward gets the remove operation on press, the others get apply.
          const isApplied = id === appliedRewardId;
          const isLoading = id === rewardIdBeingUpdated;
          // While the bag is busy, the card being updated shows that it loads and the others are
          // disabled. With rewards 1 and 2 and an update of 1, card 2 is locked. The maximum width
          // leaves the page's spacing free on both sides, so that one card fits into the window.
          return (
            <LoyaltyReward
              key={id}
              {...details}
              {...{ id, isApplied, isLoading }}
              title={name ?? ''}
              imageUrl={assetUrl}
              expirationDateLabel={rewardExpirationDate}
              isDisabled={isPerformingBagAction && !isLoading}
              onPress={isApplied ? orderState.removeBagReward : orderState.applyBagReward}
              style={{ maxWidth: screenDimensions.width - 2 * theme.spacing[4] }}
            />
          );
        })}
      </HorizontalScrollRail>
      {rewards.length > 1 && <DotsIndicator active={currentlyScrolledReward} length={rewards.length} />}
    </>
  );
}

type RewardDetails = Pick<
  ComponentProps<typeof LoyaltyReward>,
  'points' | 'expirationDate' | 'redeemableAt' | 'onShowTerms'
>;

/** Tells which card of the row is visible: the first one at the row's start, the last one at its end. */
function useScrolledReward(rewardsCount: number) {
  const [currentlyScrolledReward, setCurrentlyScrolledReward] = useState(0);
  // The stored position can outlive its card when the list gets shorter: position 4 of five
  // rewards becomes 2 once three are left. Zero rewards would give -1, but the row is rendered
  // only when there is at least one.
  return {
    currentlyScrolledReward: Math.min(currentlyScrolledReward, rewardsCount - 1),
    onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
      const { contentOffset, contentSize, layoutMeasurement } = nativeEvent;
      // This is how far the row can be scrolled. It is 0 or less when all cards fit, and the check
      // below then avoids a division by zero and stays at the first card.
      const way = contentSize.width - layoutMeasurement.width;
      // The share is held between 0 and 1, since a row that bounces reports offsets beyond its
      // ends.
      const share = way > 0 ? Math.min(1, Math.max(0, contentOffset.x / way)) : 0;
      // With three rewards, a content width of 1000 and a visible width of 400, the way is 600. An
      // offset of 330 is a share of 0.55, which times 2 gives 1.1 and so card 1; an offset of 600
      // gives card 2. Going by share and not by card width lets the last dot light up although the
      // last card never reaches the row's start.
      setCurrentlyScrolledReward(Math.round(share * (rewardsCount - 1)));
    },
  };
}

interface EmptyStateProps {
  availablePoints?: number;
  pointsRewards?: readonly PointsReward[];
}

function EmptyState({ availablePoints, pointsRewards }: EmptyStateProps) {
  const { formatMessage } = useIntl();
  // Unknown points or rewards give no text, since either message would be a guess. The comparison
  // is with undefined because 0 points is a valid balance.
  if (availablePoints === undefined || !pointsRewards) return null;
  const next = findNextReward(availablePoints, pointsRewards);
  // The message already contains the word "Free", so it is cut from the start of the name: "Free
  // Drink" becomes "Drink" and isn't announced as "Free Free Drink". Without a next reward, the
  // text says that none are available.
  const text = next
    ? formatMessage(
        { id: 'XDwz+l', defaultMessage: "You're {points} pts from a Free {name}!" },
        { points: String(next.pointsLeft), name: next.reward.name?.replace(/^Free /, '') },
      )
    : formatMessage({ id: 'v5oAgG', defaultMessage: 'No rewards are available at the moment.' });
  return <BodyText sizeMatch={['14']}>{text}</BodyText>;
}

const { colors, spacing, radius } = theme;

/**
 * The header style also lays out the error row, so a change to it affects both. The banner hides
 * its overflow to clip the absolutely placed picture to the rounded corners.
 */
const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', gap: spacing[2] },
  grow: { flex: 1 },
  loading: { height: spacing[10] },
  refresh: { height: spacing[12] },
  banner: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    height: 150,
    padding: spacing[4],
    overflow: 'hidden',
    borderRadius: radius.large,
    backgroundColor: colors.KALE,
    ...focusRing,
  },
  pressed: { opacity: 0.8 },
  bannerText: { flex: 2, alignSelf: 'flex-start', color: colors.WHITE },
  bannerMark: { flex: 1, alignItems: 'flex-end' },
});
