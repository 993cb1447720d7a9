/*
 * Supplies the contents of two layers that belong to the bag's loyalty section: the benefits that
 * points can buy, and the terms of a single reward. Both adapt data to shared loyalty components
 * and add the spacing.
 */
import { StyleSheet } from 'react-native';

import type { BagRewardEntry } from '@/domain/bag/bagRewardEntries';
import { useLoyaltyPointsRewards } from '@/domain/loyalty/loyaltyProfile';
import { useLoyaltyContent } from '@/domain/loyalty/useLoyaltyContent';
import { LoyaltyInfoBenefits } from '@/features/loyalty/LoyaltyInfoBenefits';
import { LoyaltyRewardTerms } from '@/features/loyalty/LoyaltyReward';
import { theme } from '@/plinth/theme';

/** The rewards for which the customer collects points. */
export function BagLoyaltyBenefits() {
  // The default covers the time before any rewards have arrived and the case of a failed load, so
  // the list below gets an array.
  const { pointsRewards = [], isFetchingPointsRewards, refetchPointsRewards } = useLoyaltyPointsRewards();
  const { homeProgressBenefitsDisclaimer } = useLoyaltyContent();
  return (
    <LoyaltyInfoBenefits
      loyaltyInfoBenefits={pointsRewards}
      isLoading={isFetchingPointsRewards}
      refetch={refetchPointsRewards}
      disclaimer={homeProgressBenefitsDisclaimer}
      outerContainerStyle={styles.benefits}
    />
  );
}

/** The small print of a reward that the bag offers. */
export function BagRewardTerms({ reward }: { reward: BagRewardEntry }) {
  // An entry of the other kind has neither terms nor an expiry date. The empty object makes both
  // undefined without a second branch.
  const { terms, expirationDate } = reward.__typename === 'Reward' ? reward : {};
  return (
    <LoyaltyRewardTerms title={reward.name ?? ''} terms={terms} expirationDate={expirationDate} style={styles.terms} />
  );
}

const styles = StyleSheet.create({
  benefits: { marginTop: theme.spacing[6], marginBottom: theme.spacing[10] },
  terms: { marginTop: theme.spacing[6], paddingHorizontal: 0 },
});
