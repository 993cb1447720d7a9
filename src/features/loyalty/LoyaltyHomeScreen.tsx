import { useIsFocused, useRouter } from 'expo-router';
import { useEffect, useRef, useState } from 'react';
import { type HostInstance, type ScrollViewInstance, StyleSheet, View } from 'react-native';
import { useAnimatedRef } from 'react-native-reanimated';

import { A11Y_SELECTORS, useA11ySelector } from '@/common/accessibility/a11ySelectors';
import { measureLayoutPosition } from '@/device/measuring/measureLayoutPosition';
import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import {
  type Challenge,
  type EarnedReward,
  useLoyaltyInfo,
  useLoyaltyPremiumStatus,
  useNextUnlockableReward,
  useRefreshUnseenChallenges,
} from '@/domain/loyalty/loyaltyProfile';
import { getProgressBenefit } from '@/domain/loyalty/rewardsLadder';
import { useLoyaltyContent } from '@/domain/loyalty/useLoyaltyContent';
import { useNavigateToLastInteractedStore } from '@/domain/store/useNavigateToLastInteractedStore';
import { useTelemetry, useTrackEffect } from '@/domain/telemetry/telemetry';
import { ModalDialogue } from '@/plinth/modals';
import { BodyText } from '@/plinth/text';
import { theme, useResponsive } from '@/plinth/theme';
import { LoadingAnimation } from '@/ui/loading/LoadingAnimation';
import { useLastValue } from '@/ui/page/useLastValue';
import { SignedInOnly } from '@/ui/signed-out/SignedInOnly';

import { JoinDiRoruvudScreen } from './JoinDiRoruvudScreen';
import { LoyaltyHomeFAQ } from './LoyaltyFAQ';
import { LoyaltyHomeContainer, LoyaltyHomeErrorState } from './LoyaltyHomeFrame';
import { LoyaltyHomeHeader, LoyaltyHomeProgressBenefit, LoyaltyHomeReturnHero } from './LoyaltyHomeGreeting';
import { LoyaltyHomeProgressBar } from './LoyaltyHomeProgressBar';
import { LoyaltyHomeChallenges, LoyaltyHomeRewards, LoyaltyHomeUnlockableRewards } from './LoyaltyHomeSections';
import { LoyaltyHomeHowItWorks, LoyaltyHowItWorksCta, LoyaltyHowItWorksModal } from './LoyaltyHowItWorks';
import { LoyaltyOfferTerms } from './LoyaltyOfferCard';
import { LoyaltyPointHistoryModal } from './LoyaltyPointHistoryModal';
import { LoyaltyPointsHistoryCtaLink } from './LoyaltyPointsHistoryCta';
import { LOYALTY_PALETTES, LoyaltyRewardTerms } from './LoyaltyReward';
import { useLoyaltyHomeScreenReferrer, useOptInChallengeOnFocus } from './rewardsLinks';

/** The rewards tab. */
export function LoyaltyHomeScreen() {
  useTrackEffect('loyalty.home.view');
  useLoyaltyHomeScreenReferrer();
  return (
    <SignedInOnly>
      <MemberScreen />
    </SignedInOnly>
  );
}

/** The dialogs over the page. One is open at a time. */
type Layer = 'history' | 'how-it-works' | { reward?: EarnedReward; offer?: Challenge };

function MemberScreen() {
  useOptInChallengeOnFocus();
  const isFocused = useIsFocused();
  const info = useLoyaltyInfo({ pause: !isFocused });
  const nextReward = useNextUnlockableReward(info.availablePoints, info.pointsRewards);
  const content = useLoyaltyContent({ availablePoints: info.availablePoints, nextReward });

  // While the customer tries again, the error view stays, with its button.
  const isLoading = info.isLoading || info.isStale;
  const hasFailedNow = info.hasFailedToLoad || info.hasNoPointsRewards;
  const [hasFailed, setHasFailed] = useState(false);
  if (!isLoading && hasFailedNow !== hasFailed) setHasFailed(hasFailedNow);

  if (info.isOptedOut) return <JoinDiRoruvudScreen />;
  // When a refresh is running or has failed, the page stays as it is.
  if (info.pointsRewards.length === 0) {
    if (hasFailed) return <LoyaltyHomeErrorState isLoading={isLoading} refetch={info.refetch} />;
    return <LoadingAnimation withNavbarOffset />;
  }
  if (content.isLoadingContent) return <LoadingAnimation withNavbarOffset />;
  return <LoyaltyHome info={info} content={content} />;
}

interface LoyaltyHomeProps {
  info: ReturnType<typeof useLoyaltyInfo>;
  content: ReturnType<typeof useLoyaltyContent>;
}

function LoyaltyHome({ info, content }: LoyaltyHomeProps) {
  const { isXS } = useResponsive().currentBreakpoint;
  const router = useRouter();
  const { track } = useTelemetry();
  const { isPremium } = useLoyaltyPremiumStatus();
  useRefreshUnseenChallenges(!info.isStale);
  const openLastMenu = useNavigateToLastInteractedStore();
  const canScan = useFeatureFlag('DEZO-5108-scan-to-pay-loyalty-entry-enabled');
  const canForgetToScan = useFeatureFlag('DEZO-4258-forgot-to-scan-enabled');
  const progressBar = useA11ySelector(A11Y_SELECTORS.LOYALTY.REWARDS_BAR.CONTAINER);
  const [layer, setLayer] = useLayer();
  const scrollView = useAnimatedRef<ScrollViewInstance>();
  const rewardsAnchor = useRef<HostInstance>(null);
  const { firstName, availablePoints, totalPoints, pointsRewards, challenges, rewards } = info;
  const { reward, offer } = typeof layer === 'object' ? layer : {};
  const lastReward = useLastValue(reward);

  const closeLayer = () => setLayer(undefined);
  const openHistory = () => {
    track('loyalty.pointhistory_viewed');
    setLayer('history');
  };
  const openHowItWorks = () => {
    track('loyalty.howitworks.cta_tapped');
    setLayer('how-it-works');
  };
  const startOrder = () => {
    track('reward.start.cta_tapped');
    closeLayer();
    openLastMenu();
  };
  const scan = () => {
    track('scan.tapped_rewardshome');
    router.navigate('/scan-at-checkout');
  };
  const reportForgottenScan = () => {
    track('forgot-to-scan.cta_tapped', { location: 'loyalty' });
    router.navigate('/forgot-to-scan');
  };
  const viewRewards = async () => {
    const position = await measureLayoutPosition(scrollView, rewardsAnchor);
    if (position) scrollView.current?.scrollTo({ y: position.y, animated: true });
  };

  const color = isPremium && LOYALTY_PALETTES.premiumFgColor;
  const hasProgressBenefit = Boolean(getProgressBenefit({ ...info, ...content }));
  const areBothShown = isXS && rewards !== undefined && rewards.length > 0;
  const earnedRewards = rewards && (
    <LoyaltyHomeRewards
      rewards={rewards}
      isPremium={isPremium}
      showTerms={(earned) => setLayer({ reward: earned })}
      style={areBothShown && styles.first}
    />
  );
  const offers = challenges && (
    <LoyaltyHomeChallenges
      challenges={challenges}
      isPremium={isPremium}
      showTerms={(challenge) => setLayer({ offer: challenge })}
      startOrder={startOrder}
      style={areBothShown && styles.second}
    />
  );

  return (
    <>
      <LoyaltyHomeContainer {...{ availablePoints, isPremium, scrollView }}>
        {isXS ? (
          <>
            <LoyaltyHomeHeader {...{ firstName, availablePoints, isPremium }} onScan={canScan ? scan : undefined} />
            <LoyaltyHomeProgressBar
              {...{ availablePoints, totalPoints, pointsRewards }}
              onlyTerminalDots
              palette={isPremium ? 'dark' : 'light'}
              dataSet={progressBar.props.dataSet}
            />
            {hasProgressBenefit && (
              <LoyaltyHomeProgressBenefit
                {...content}
                {...{ availablePoints, isPremium, pointsRewards }}
                isLoading={info.isLoading}
                refetch={info.refetch}
                onBenefitsOpened={() => track('loyalty.accordion_pressed')}
              />
            )}
            <View style={styles.links}>
              <LoyaltyPointsHistoryCtaLink style={color} onPress={openHistory} />
              <BodyText sizeMatch={['14']} style={color}>
                •
              </BodyText>
              <LoyaltyHowItWorksCta style={color} onPress={openHowItWorks} />
            </View>
            {earnedRewards}
            {offers}
          </>
        ) : (
          <>
            <LoyaltyHomeReturnHero
              {...{ firstName, availablePoints, totalPoints, pointsRewards, isPremium }}
              title={content.returnHeroTitle}
              backgroundImage={content.returnHeroImage}
              backgroundImageAlt={content.returnHeroImageAlt}
              onViewRewards={viewRewards}
              onOrderToEarn={startOrder}
            />
            {offers}
            <View ref={rewardsAnchor} />
            {earnedRewards}
            <LoyaltyHomeUnlockableRewards
              {...{ isPremium, availablePoints, pointsRewards }}
              title={content.unlockableRewardsTitle}
              subtitle={content.unlockableRewardsSubtitle}
              onStartOrder={startOrder}
              onForgotToScan={reportForgottenScan}
              onPointsHistory={openHistory}
            />
            <LoyaltyHomeHowItWorks
              cards={content.homeHowItWorksSM}
              disclaimer={content.homeHowItWorksDisclaimer}
              termsAndConditionsUrl={content.termsAndConditionsUrl}
              isPremium={isPremium}
              onTermsPress={() => track('reward.terms.cta_tapped')}
            />
          </>
        )}
        {content.faqLoyaltyHome.length > 0 && (
          <LoyaltyHomeFAQ
            entries={content.faqLoyaltyHome}
            isPremium={isPremium}
            title={isXS ? content.faqTitleXs : content.faqTitleSm}
            subtitle={isXS ? content.faqSubtitleXs : content.faqSubtitleSm}
            showHowItWorksModal={isXS ? openHowItWorks : undefined}
            onForgotToScan={isXS && canForgetToScan ? reportForgottenScan : undefined}
          />
        )}
      </LoyaltyHomeContainer>

      <LoyaltyPointHistoryModal
        visible={layer === 'history'}
        availablePoints={availablePoints}
        startOrder={startOrder}
        onRequestClose={closeLayer}
      />
      <LoyaltyHowItWorksModal visible={layer === 'how-it-works'} onRequestClose={closeLayer} />
      <ModalDialogue
        visible={reward !== undefined}
        accessibilityLabel={lastReward?.name ?? undefined}
        onRequestClose={closeLayer}
      >
        {lastReward?.name && lastReward.terms && (
          <LoyaltyRewardTerms
            title={lastReward.name}
            terms={lastReward.terms}
            expirationDate={lastReward.expirationDate}
          />
        )}
      </ModalDialogue>
      <LoyaltyOfferTerms offer={offer} onRequestClose={closeLayer} />
    </>
  );
}

/** The dialog that is open over the page. It closes when the customer leaves the tab. */
function useLayer() {
  const isFocused = useIsFocused();
  const [layer, setLayer] = useState<Layer>();
  useEffect(() => {
    if (!isFocused) setLayer(undefined);
  }, [isFocused]);
  return [layer, setLayer] as const;
}

const { spacing } = theme;

const styles = StyleSheet.create({
  links: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing[2],
    paddingVertical: spacing[6],
  },
  // On phones, the two bands look like one.
  first: { paddingBottom: spacing[2] },
  second: { paddingTop: spacing[2] },
});
