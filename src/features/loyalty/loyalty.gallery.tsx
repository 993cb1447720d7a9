import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '@/plinth/buttons';
import { Specimen, Specimens } from '@/plinth/gallery/Specimens';
import { BodyText } from '@/plinth/text';
import { theme } from '@/plinth/theme';

import { LoyaltyHomeLegalDisclaimer } from './LoyaltyHomeFrame';
import { LoyaltyHomeProgressBar, LoyaltyHomeProgressBarMilestone } from './LoyaltyHomeProgressBar';
import { LoyaltyIconOtReward, type OtRewardPalette } from './LoyaltyIconOtReward';
import { LoyaltyPointsHistoryCtaButton } from './LoyaltyPointsHistoryCta';
import { LoyaltyRewardSkeleton } from './LoyaltyReward';
import { ScanAtCheckout } from './ScanAtCheckout';

export const title = 'Rewards: parts in reserve';

const palettes: readonly OtRewardPalette[] = [
  'black-fill',
  'black-outline',
  'kale-fill',
  'kale-outline',
  'spinach-fill',
  'spinach-outline',
  'white-fill',
  'white-outline',
  'sweet-corn-fill',
  'sweet-corn-outline',
];

const texts = {
  disclaimer: 'Points expire 180 days after deposit.',
  sheetTitle: 'Scan to earn',
  howItWorks: 'How it works',
  steps: ['Open this page at the till.', 'Hold the code under the scanner.'],
  footer: 'Show this at the till',
  options: 'A free side for 500 points',
};

/** Any picture works here, since the app colors it. */
const dot = `data:image/svg+xml,${encodeURIComponent(
  '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 32 32"><circle cx="16" cy="16" r="12"/></svg>',
)}`;

const ladder = [
  { name: 'Free Side', points: 500 },
  { name: 'Free Bowl', points: 1000 },
  { name: 'Free Salad', points: 2500 },
].map((reward) => ({
  __typename: 'PointsReward' as const,
  id: reward.name,
  redeemable: true,
  assetUrl: null,
  ...reward,
}));

function RewardOptions() {
  const [isVisible, setIsVisible] = useState(false);
  const close = () => setIsVisible(false);
  return (
    <>
      <Button onPress={() => setIsVisible(true)}>Open</Button>
      <ScanAtCheckout.RewardOptionsModal
        isVisible={isVisible}
        shouldShowCta
        onPressButton={close}
        onRequestClose={close}
      >
        <BodyText size={3}>{texts.options}</BodyText>
      </ScanAtCheckout.RewardOptionsModal>
    </>
  );
}

export default function LoyaltyGallery() {
  return (
    <>
      <Specimens title="The programme's badge">
        {palettes.map((palette) => (
          <Specimen key={palette} label={palette}>
            <View style={styles.ground}>
              <LoyaltyIconOtReward palette={palette} />
            </View>
          </Specimen>
        ))}
      </Specimens>
      <Specimens title="The ladder">
        <Specimen label="with every step" isWide>
          <LoyaltyHomeProgressBar availablePoints={750} totalPoints={1200} pointsRewards={ladder} palette="light" />
        </Specimen>
        <Specimen label="one step, on a dark ground">
          <View style={styles.darkGround}>
            <LoyaltyHomeProgressBarMilestone availablePoints={750} pointsReward={ladder[0]} palette="white" />
          </View>
        </Specimen>
      </Specimens>
      <Specimens title="Rewards on their way">
        <Specimen label="medium">
          <LoyaltyRewardSkeleton />
        </Specimen>
        <Specimen label="large">
          <LoyaltyRewardSkeleton size="lg" />
        </Specimen>
      </Specimens>
      <Specimens title="Points history and small print">
        <Specimen label="way to the history">
          <LoyaltyPointsHistoryCtaButton onPress={() => {}} />
        </Specimen>
        <Specimen label="small print">
          <LoyaltyHomeLegalDisclaimer disclaimer={texts.disclaimer} />
        </Specimen>
      </Specimens>
      <Specimens title="A sheet for the till">
        <Specimen label="from its header to its footer">
          <View style={styles.sheet}>
            <ScanAtCheckout.Header>
              <ScanAtCheckout.HeaderTitle sizeMatch={['24']}>{texts.sheetTitle}</ScanAtCheckout.HeaderTitle>
            </ScanAtCheckout.Header>
            <View style={styles.steps}>
              <ScanAtCheckout.HowItWorks.Title>{texts.howItWorks}</ScanAtCheckout.HowItWorks.Title>
              {texts.steps.map((step) => (
                <ScanAtCheckout.HowItWorks.Item
                  key={step}
                  description={step}
                  image={{ url: dot }}
                  tintColor={theme.colors.SPINACH}
                />
              ))}
            </View>
            <ScanAtCheckout.Footer>
              <ScanAtCheckout.FooterText>{texts.footer}</ScanAtCheckout.FooterText>
            </ScanAtCheckout.Footer>
          </View>
        </Specimen>
        <Specimen label="reward options">
          <RewardOptions />
        </Specimen>
      </Specimens>
    </>
  );
}

const styles = StyleSheet.create({
  darkGround: {
    width: 160,
    paddingTop: theme.spacing[10],
    paddingBottom: theme.spacing[4],
    backgroundColor: theme.colors.KALE,
  },
  ground: { alignSelf: 'flex-start', padding: theme.spacing[2], backgroundColor: theme.colors.AVOCADO },
  sheet: {
    width: 320,
    maxWidth: '100%',
    height: 320,
    borderRadius: theme.radius.large,
    overflow: 'hidden',
    backgroundColor: theme.colors.WHITE,
  },
  steps: { gap: theme.spacing[4], padding: theme.spacing[6] },
});
