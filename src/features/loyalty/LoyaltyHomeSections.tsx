import type { ReactNode } from 'react';
import { useIntl } from 'react-intl';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { A11Y_SELECTORS, useA11ySelector } from '@/common/accessibility/a11ySelectors';
import { useBagContent } from '@/domain/bag/useBagContent';
import type { Challenge, EarnedReward, PointsReward } from '@/domain/loyalty/loyaltyProfile';
import { useLoyaltyContent } from '@/domain/loyalty/useLoyaltyContent';
import { RedemptionChannel } from '@/order-api/schemaTypes.generated';
import { Button } from '@/plinth/buttons';
import { FlappyBowl } from '@/plinth/loading';
import { HorizontalScrollRail } from '@/plinth/rails';
import { VStack } from '@/plinth/stacks';
import { BodyText, TitleText } from '@/plinth/text';
import { theme, useResponsive } from '@/plinth/theme';

import { LoyaltyHomeBand, useBandSpacing } from './LoyaltyHomeBand';
import { LoyaltyOfferCard } from './LoyaltyOfferCard';
import { LoyaltyReward } from './LoyaltyReward';

/** Cards below each other on phones, in a row that scrolls on wider screens. */
function Cards({ heading, children }: { heading: string; children: ReactNode }) {
  const { isXS } = useResponsive().currentBreakpoint;
  const spacing = useBandSpacing();
  if (isXS) return <VStack>{children}</VStack>;
  return (
    <HorizontalScrollRail
      heading={heading}
      headerVariation="title"
      headerPalette="light"
      withoutHeaderBorder
      headerBottomSpacing={theme.spacing[6]}
      gap={theme.spacing[4]}
      outerOffset={-spacing}
    >
      {children}
    </HorizontalScrollRail>
  );
}

interface SectionProps {
  isPremium: boolean;
  style?: StyleProp<ViewStyle>;
}

interface LoyaltyHomeChallengesProps extends SectionProps {
  challenges: readonly Challenge[];
  showTerms: (offer: Challenge) => void;
  startOrder: () => void;
}

/** The offers that the customer can accept. Without any, this section invites to order. */
export function LoyaltyHomeChallenges({
  challenges,
  showTerms,
  startOrder,
  isPremium,
  style,
}: LoyaltyHomeChallengesProps) {
  const { formatMessage } = useIntl();
  const { isXS } = useResponsive().currentBreakpoint;
  const { props } = useA11ySelector(A11Y_SELECTORS.LOYALTY.OFFERS.CONTAINER);
  const content = useLoyaltyContent();
  const band = { ...props, style: isPremium && styles.black, contentStyle: style };

  if (challenges.length > 0) {
    return (
      <LoyaltyHomeBand {...band}>
        <Cards heading={formatMessage({ id: 'fc2iY0', defaultMessage: 'Offers' })}>
          {challenges.map((challenge) => (
            <View key={challenge.id} style={!isXS && styles.offer}>
              <LoyaltyOfferCard
                offer={challenge}
                referrer="rewards"
                layout="compact"
                rounded
                onShowTerms={() => showTerms(challenge)}
              />
            </View>
          ))}
        </Cards>
      </LoyaltyHomeBand>
    );
  }

  const textColor = getEmptyStateColor(isXS, isPremium);
  return (
    <LoyaltyHomeBand {...band}>
      <View style={[styles.emptyState, isXS && styles.card, isXS && isPremium && styles.darkCard]}>
        {!isXS && (
          <TitleText role="heading" aria-level={2} sizeMatch={['48']} style={styles.cream}>
            {formatMessage({ id: '5UOdV0', defaultMessage: 'Offers' })}
          </TitleText>
        )}
        <FlappyBowl />
        <View style={[styles.emptyStateTexts, !isXS && styles.spacious]}>
          <TitleText bold role="heading" aria-level={3} sizeMatch={['24', '32']} style={[styles.centered, textColor]}>
            {content.homeChallengesEmptyStateTitle}
          </TitleText>
          <BodyText sizeMatch={['16', '18']} style={[styles.centered, textColor]}>
            {content.homeChallengesEmptyStateBody}
          </BodyText>
        </View>
        <Button size="large" palette={isXS && !isPremium ? 'primary' : 'sweetCorn'} onPress={startOrder}>
          {isXS ? content.homeChallengesEmptyStateCtaXS : content.homeChallengesEmptyStateCtaSM}
        </Button>
      </View>
    </LoyaltyHomeBand>
  );
}

function getEmptyStateColor(isXS: boolean, isPremium: boolean) {
  if (isPremium) return styles.cream;
  return isXS ? styles.kale : styles.sweetCorn;
}

interface LoyaltyHomeRewardsProps extends SectionProps {
  rewards: readonly EarnedReward[];
  showTerms: (reward: EarnedReward) => void;
}

/** The rewards that the customer has earned. On phones, the section is hidden when there are none. */
export function LoyaltyHomeRewards({ rewards, showTerms, isPremium, style }: LoyaltyHomeRewardsProps) {
  const { formatMessage } = useIntl();
  const { isXS } = useResponsive().currentBreakpoint;
  const { props } = useA11ySelector(A11Y_SELECTORS.LOYALTY.REWARDS.CONTAINER);
  const { homeRewardsEmptyStateTitle, homeRewardsEmptyStateBody } = useLoyaltyContent();
  const { rewardExpirationDate } = useBagContent();
  const band = { ...props, style: isPremium && [styles.black, !isXS && styles.lined], contentStyle: style };

  if (rewards.length === 0) {
    if (isXS) return null;
    return (
      <LoyaltyHomeBand {...band}>
        <TitleText role="heading" aria-level={2} sizeMatch={['48']} style={styles.cream}>
          {homeRewardsEmptyStateTitle}
        </TitleText>
        <BodyText sizeMatch={['18']} style={styles.cream}>
          {homeRewardsEmptyStateBody}
        </BodyText>
      </LoyaltyHomeBand>
    );
  }
  return (
    <LoyaltyHomeBand {...band}>
      <Cards heading={formatMessage({ id: '3d+Xhx', defaultMessage: 'Rewards' })}>
        {rewards.map((reward) => (
          <LoyaltyReward
            key={reward.id}
            id={reward.id}
            title={reward.name ?? ''}
            imageUrl={reward.assetUrl}
            expirationDate={reward.expirationDate}
            expirationDateLabel={rewardExpirationDate}
            redeemableAt={reward.redeemableAt}
            isInStoreOnly={reward.redemptionChannel === RedemptionChannel.InStore}
            onShowTerms={reward.terms ? () => showTerms(reward) : undefined}
            style={isXS && styles.wide}
          />
        ))}
      </Cards>
    </LoyaltyHomeBand>
  );
}

interface LoyaltyHomeUnlockableRewardsProps {
  isPremium: boolean;
  title: string;
  subtitle: string;
  availablePoints: number;
  pointsRewards: readonly PointsReward[];
  onStartOrder: () => void;
  onForgotToScan: () => void;
  onPointsHistory: () => void;
}

/** From this width on, a row holds three cards. */
const THREE_COLUMNS = 1064;

/** All rewards that points can buy, with their prices. */
export function LoyaltyHomeUnlockableRewards({
  isPremium,
  title,
  subtitle,
  availablePoints,
  pointsRewards,
  onStartOrder,
  onForgotToScan,
  onPointsHistory,
}: LoyaltyHomeUnlockableRewardsProps) {
  const { formatMessage } = useIntl();
  const { match, screenDimensions } = useResponsive();
  const color = { color: isPremium ? theme.colors.WHITE : theme.colors.SPINACH };
  const palette = isPremium ? 'white' : 'secondary';
  const cell = { width: screenDimensions.width < THREE_COLUMNS ? '48.5%' : '32.3333%' } as const;
  return (
    <LoyaltyHomeBand style={isPremium ? styles.black : styles.white} contentStyle={styles.ladder}>
      <View style={styles.ladderHeader}>
        <View style={styles.ladderTexts}>
          <TitleText role="heading" aria-level={2} sizeMatch={['40', '40', '48']} style={color}>
            {title}
          </TitleText>
          <BodyText sizeMatch={['18']} style={color}>
            {subtitle}
          </BodyText>
        </View>
        <View style={[styles.ladderButtons, { gap: match([theme.spacing[2], theme.spacing[2], theme.spacing[4]]) }]}>
          {availablePoints === 0 ? (
            <Button size="large" palette={isPremium ? 'white' : 'kaleLightest'} onPress={onStartOrder}>
              {formatMessage({ id: 'hMDaVW', defaultMessage: 'Order to earn' })}
            </Button>
          ) : (
            <>
              <Button size="large" palette={palette} onPress={onForgotToScan}>
                {formatMessage({ id: 'QMAeCY', defaultMessage: 'Forgot to scan' })}
              </Button>
              <Button size="large" palette={palette} onPress={onPointsHistory}>
                {formatMessage({ id: 'AEjt4f', defaultMessage: 'Points history' })}
              </Button>
            </>
          )}
        </View>
      </View>
      <View style={styles.grid}>
        {pointsRewards.map(({ id, name, points, assetUrl }) => {
          const isUnlocked = availablePoints >= (points ?? 0);
          return (
            <View key={id} style={cell}>
              <LoyaltyReward
                id={id}
                title={name ?? ''}
                imageUrl={assetUrl}
                points={points}
                size="lg"
                startOrderPalette="primary"
                showPointsToUnlock={!isUnlocked}
                onStartOrder={isUnlocked ? onStartOrder : undefined}
                style={styles.wide}
              />
            </View>
          );
        })}
      </View>
    </LoyaltyHomeBand>
  );
}

const { colors, spacing, radius } = theme;

const styles = StyleSheet.create({
  black: { backgroundColor: colors.BLACK },
  white: { backgroundColor: colors.WHITE },
  lined: { borderBottomWidth: 1, borderBottomColor: colors.CREAM },
  cream: { color: colors.CREAM },
  kale: { color: colors.KALE },
  sweetCorn: { color: colors.SWEET_CORN },
  centered: { textAlign: 'center' },
  wide: { width: '100%' },
  offer: { width: 343, flexGrow: 1 },
  emptyState: { alignItems: 'center', gap: spacing[6] },
  emptyStateTexts: { gap: spacing[2] },
  spacious: { marginBottom: spacing[4] },
  card: { padding: spacing[6], borderRadius: radius.large, backgroundColor: colors.SWEET_CORN },
  darkCard: { borderWidth: 1, borderColor: colors.CREAM, backgroundColor: colors.FOREST },
  ladder: { gap: spacing[8], paddingVertical: spacing[20] },
  ladderHeader: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: spacing[4] },
  ladderTexts: { flexShrink: 1, gap: spacing[4] },
  ladderButtons: { flexDirection: 'row' },
  grid: { flexDirection: 'row', flexWrap: 'wrap', columnGap: '1.5%', rowGap: spacing[4] },
});
