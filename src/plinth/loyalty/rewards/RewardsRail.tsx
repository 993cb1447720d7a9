import { StyleSheet, View } from 'react-native';

import { slugify } from '@/common/text/slugify';

import { LoadingPlaceholder } from '../../loading/LoadingPlaceholder';
import { HorizontalScrollRail, type HorizontalScrollRailProps } from '../../rails/HorizontalScrollRail';
import { SIZES } from '../../theme/sizes';
import { useResponsive } from '../../theme/useResponsive';
import { getRewardIllustrationByPalette } from './getRewardIllustrationByPalette';
import { RewardCard } from './RewardCard';
import type { RewardPalette } from './rewardPalettes';

export type Reward = {
  id: string;
  name: string;
  extraDetails?: string;
  tag?: string;
  palette?: RewardPalette;
  isDisabled?: boolean;
};

export type RewardsRailProps = Omit<HorizontalScrollRailProps, 'children' | 'heading'> & {
  rewards?: readonly Reward[];
  selectedRewardId?: string;
  isLoading?: boolean;
  headerText?: string;
  onPress?: (id: string) => void;
};

const placeholders = ['first', 'second', 'third'];

/** A guest's rewards in a row. It is not there at all when they have none. */
export function RewardsRail({
  rewards = [],
  selectedRewardId,
  isLoading = false,
  headerText,
  subtitle,
  footerText,
  headerVariation,
  withoutHeaderBorder,
  outerOffset = -SIZES[6],
  onPress,
  ...props
}: RewardsRailProps) {
  const { match } = useResponsive();
  const header = { heading: headerText, subtitle, headerVariation, withoutHeaderBorder, outerOffset } as const;

  if (isLoading) {
    return (
      <>
        <HorizontalScrollRail {...header} testID="rewards-rail.loading" scrollEnabled={false} showNavControls={false}>
          {placeholders.map((key) => (
            <View key={key} style={styles.slot}>
              <LoadingPlaceholder rowHeight={120} palette="cream" />
            </View>
          ))}
        </HorizontalScrollRail>
        {/* Where the footer will stand. */}
        <View style={{ height: match([26, 34]) }} />
      </>
    );
  }

  if (rewards.length === 0) return null;
  return (
    <HorizontalScrollRail
      {...header}
      footerText={footerText}
      showNavControls={match([false, true])}
      countPosition={match(['right', 'left'])}
      {...props}
    >
      {rewards.map(({ id, name, palette = 'quinoa', ...reward }, index) => {
        const isSelected = id === selectedRewardId;
        return (
          <View key={id} style={styles.slot}>
            <RewardCard
              {...reward}
              {...{ id, palette, isSelected, onPress }}
              description={name}
              imageSource={getRewardIllustrationByPalette(palette, index)}
              testID={`reward-card-${isSelected ? 'selected-' : ''}${slugify(name)}`}
            />
          </View>
        );
      })}
    </HorizontalScrollRail>
  );
}

const styles = StyleSheet.create({ slot: { flex: 1, width: 310, minHeight: 120, marginVertical: SIZES[1] } });
