import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';

import { A11Y_SELECTORS, useA11ySelector } from '@/common/accessibility/a11ySelectors';
import type { PointsReward } from '@/domain/loyalty/loyaltyProfile';
import type { useLoyaltyContent } from '@/domain/loyalty/useLoyaltyContent';
import { Button } from '@/plinth/buttons';
import { Collapsible } from '@/plinth/collapse';
import { Icon, IconLink } from '@/plinth/icons';
import { Image } from '@/plinth/images';
import { BodyText, DisplayText, TitleText } from '@/plinth/text';
import { theme, useResponsive } from '@/plinth/theme';

import { LoyaltyHomeBand } from './LoyaltyHomeBand';
import { LoyaltyHomeProgressBar } from './LoyaltyHomeProgressBar';
import { LoyaltyInfoBenefits } from './LoyaltyInfoBenefits';
import { LOYALTY_PALETTES } from './LoyaltyReward';

interface Member {
  firstName: string;
  availablePoints: number;
  isPremium: boolean;
}

/** The top of the rewards tab on phones. */
export function LoyaltyHomeHeader({ firstName, availablePoints, isPremium, onScan }: Member & { onScan?: () => void }) {
  const { formatMessage, formatNumber } = useIntl();
  const { props } = useA11ySelector(A11Y_SELECTORS.LOYALTY.HEADER_CONTENT.CONTAINER);
  const color = isPremium && LOYALTY_PALETTES.premiumFgColor;
  return (
    <View style={styles.header}>
      <View {...props} style={styles.greeting}>
        <BodyText sizeMatch={['18']} style={color}>
          {formatMessage({ id: 'QKowyx', defaultMessage: 'Hi {name}, you have' }, { name: firstName })}
        </BodyText>
        <DisplayText role="heading" aria-level={1} sizeMatch={['32']} style={color}>
          {formatMessage(
            { id: 'BfLMbH', defaultMessage: '{points} points' },
            { points: formatNumber(availablePoints) },
          )}
        </DisplayText>
      </View>
      <View style={styles.actions}>
        {isPremium && <Icon name="IconVivi" width={60} height={60} color={theme.colors.WHITE} />}
        {onScan && (
          <View style={styles.scanGround}>
            <IconLink
              name="IconScan"
              color={theme.colors.KALE}
              width={48}
              height={48}
              accessibilityLabel={formatMessage({
                id: 'GChDBs',
                defaultMessage: 'Navigate to scan to pay screen',
              })}
              onPress={onScan}
              style={styles.scan}
            />
          </View>
        )}
      </View>
    </View>
  );
}

type LoyaltyContent = ReturnType<typeof useLoyaltyContent>;

interface LoyaltyHomeProgressBenefitProps
  extends Pick<Member, 'availablePoints' | 'isPremium'>,
    Pick<LoyaltyContent, 'loyaltyBenefitsTitle' | 'loyaltyBenefitsSubtitle' | 'homeProgressBenefitsDisclaimer'> {
  pointsRewards: readonly PointsReward[];
  isLoading: boolean;
  refetch: () => void;
  onBenefitsOpened: () => void;
}

/** A box that opens to show all that points can buy. */
export function LoyaltyHomeProgressBenefit({
  availablePoints,
  isPremium,
  loyaltyBenefitsTitle,
  loyaltyBenefitsSubtitle,
  homeProgressBenefitsDisclaimer,
  pointsRewards,
  isLoading,
  refetch,
  onBenefitsOpened,
}: LoyaltyHomeProgressBenefitProps) {
  return (
    <Collapsible onChange={(isExpanded) => isExpanded && onBenefitsOpened()} style={styles.benefits}>
      <Collapsible.Summary.Container
        style={[styles.summary, isPremium && styles.darkSummary]}
        expandedStyle={styles.expanded}
      >
        <Icon name="IconOtRewardWhiteOutline" width={24} height={24} />
        <View style={styles.summaryTexts}>
          <BodyText bold sizeMatch={['14']} style={styles.cream}>
            {loyaltyBenefitsTitle}
          </BodyText>
          <BodyText sizeMatch={['14']} style={styles.cream}>
            {loyaltyBenefitsSubtitle}
          </BodyText>
        </View>
        <Collapsible.Icon
          iconName="IconCaretDown"
          iconColor={theme.colors.CREAM}
          iconStrokeWidth={1.5}
          style={styles.caret}
        />
      </Collapsible.Summary.Container>
      <Collapsible.Details style={{ minHeight: 60 * pointsRewards.length }}>
        <LoyaltyInfoBenefits
          availablePoints={availablePoints}
          loyaltyInfoBenefits={pointsRewards}
          isLoading={isLoading}
          refetch={refetch}
          disclaimer={homeProgressBenefitsDisclaimer}
          disclaimerPosition="inside"
          style={[styles.benefitsList, isPremium && styles.creamBorder]}
          outerContainerStyle={styles.benefitsFrame}
        />
      </Collapsible.Details>
    </Collapsible>
  );
}

interface LoyaltyHomeReturnHeroProps extends Member {
  title: string;
  backgroundImage?: string;
  backgroundImageAlt?: string;
  totalPoints: number;
  pointsRewards: readonly PointsReward[];
  onViewRewards: () => void;
  onOrderToEarn: () => void;
}

/** The top of the page on wider screens. */
export function LoyaltyHomeReturnHero({
  title,
  backgroundImage,
  backgroundImageAlt,
  firstName,
  availablePoints,
  totalPoints,
  pointsRewards,
  isPremium,
  onViewRewards,
  onOrderToEarn,
}: LoyaltyHomeReturnHeroProps) {
  const { formatMessage, formatNumber } = useIntl();
  const { match } = useResponsive();
  const size = match(['medium', 'medium', 'large'] as const);
  const badge = match([48, 48, 60]);
  return (
    <View style={styles.hero}>
      {backgroundImage && (
        <Image
          source={backgroundImage}
          alt={backgroundImageAlt ?? ''}
          contentFit="cover"
          transition={theme.transitions.base}
          style={StyleSheet.absoluteFill}
        />
      )}
      <LoyaltyHomeBand style={styles.heroBand} contentStyle={styles.heroContent}>
        <View style={styles.heroTitle}>
          <Icon name="IconOtRewardWithText2" width={160} color={theme.colors.SWEET_CORN} />
          <TitleText role="heading" aria-level={1} sizeMatch={['64']} style={styles.sweetCorn}>
            {title}
          </TitleText>
        </View>
        <View style={styles.heroHalf}>
          <View style={[styles.heroCard, isPremium && LOYALTY_PALETTES.premiumBgColor]}>
            {isPremium && (
              <View style={styles.heroBadge}>
                <Icon name="IconVivi" width={badge} height={badge} color={theme.colors.WHITE} />
              </View>
            )}
            <View>
              <BodyText sizeMatch={['24']} style={isPremium && LOYALTY_PALETTES.premiumFgColor}>
                {formatMessage({ id: 'H4qgB3', defaultMessage: 'Hi {customer}, you have' }, { customer: firstName })}
              </BodyText>
              <DisplayText sizeMatch={['56']} style={isPremium ? LOYALTY_PALETTES.premiumFgColor : styles.spinach}>
                {formatMessage(
                  { id: 'MDaSuA', defaultMessage: '{points} points' },
                  { points: formatNumber(availablePoints) },
                )}
              </DisplayText>
            </View>
            <LoyaltyHomeProgressBar
              customSpacing={0}
              onlyTerminalDots
              barStyle={styles.heroBar}
              palette={isPremium ? 'dark' : 'light'}
              {...{ availablePoints, totalPoints, pointsRewards }}
            />
            <View style={styles.heroButtons}>
              <Button size={size} palette={isPremium ? 'khakiMuted' : 'secondary'} onPress={onViewRewards}>
                {formatMessage({ id: 'mtR48J', defaultMessage: 'View rewards' })}
              </Button>
              <Button size={size} palette={isPremium ? 'white' : 'kaleLightest'} onPress={onOrderToEarn}>
                {formatMessage({ id: 'fBJ1oE', defaultMessage: 'Order to earn' })}
              </Button>
            </View>
          </View>
        </View>
      </LoyaltyHomeBand>
    </View>
  );
}

const { colors, spacing, radius } = theme;

const HERO_HEIGHT = 600;

const styles = StyleSheet.create({
  cream: { color: colors.CREAM },
  sweetCorn: { color: colors.SWEET_CORN },
  spinach: { color: colors.SPINACH },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: spacing[4],
    padding: spacing[6],
  },
  greeting: { flexShrink: 1, gap: spacing[1] },
  actions: { flexDirection: 'row', alignItems: 'center', gap: spacing[2] },
  scanGround: { borderRadius: radius['3xLarge'], backgroundColor: colors.CREAM },
  scan: { backgroundColor: colors.OPACITY.KALE.LIGHTEST },
  benefits: { marginTop: spacing[4], marginHorizontal: spacing[6] },
  summary: {
    padding: spacing[4],
    borderWidth: 1,
    borderColor: colors.KALE,
    borderRadius: radius.medium,
    backgroundColor: colors.BASIL,
  },
  darkSummary: { borderColor: colors.CREAM, backgroundColor: colors.DARK_KALE },
  expanded: { borderBottomLeftRadius: 0, borderBottomRightRadius: 0 },
  summaryTexts: { flex: 1 },
  caret: { alignSelf: 'center' },
  benefitsFrame: { marginTop: 0 },
  benefitsList: { marginHorizontal: 0, borderTopWidth: 0, borderTopLeftRadius: 0, borderTopRightRadius: 0 },
  creamBorder: { borderColor: colors.CREAM },
  hero: { minHeight: HERO_HEIGHT, backgroundColor: colors.KALE },
  heroBand: { backgroundColor: 'transparent' },
  heroContent: { minHeight: HERO_HEIGHT, flexDirection: 'row', alignItems: 'center', gap: spacing[10] },
  heroTitle: { flex: 1, gap: spacing[6] },
  heroHalf: { flex: 1 },
  heroCard: { gap: spacing[6], padding: spacing[8], borderRadius: radius.xlarge, backgroundColor: colors.WHITE },
  heroBadge: { position: 'absolute', top: spacing[6], right: spacing[6] },
  heroBar: { height: 16, borderRadius: 16 },
  heroButtons: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', gap: spacing[4] },
});
