/*
 * Shows reward cards one by one and then as a rail, with sample rewards in each palette. The cards
 * and the first rail read the same selected id and share one press handler, so a press in either
 * place changes both. The loading rail gets no rewards and no handler.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Specimen, Specimens } from '../../gallery/Specimens';
import { SIZES } from '../../theme/sizes';
import { getRewardIllustrationByPalette, type Reward, RewardCard, RewardsRail } from './RewardsRail';

export const title = 'Rewards';

const longName = 'Free rosemary focaccia, or any other bread of the season, with every main that you order';

/**
 * A reward without a palette is drawn as quinoa by the loop below. The ids must differ, because
 * they serve both as React keys and as the mark of the selected reward.
 */
const rewards: readonly Reward[] = [
  { id: '1', name: 'Free bread', extraDetails: 'Ends 12/31' },
  { id: '2', name: '$3 off your order', palette: 'kale', tag: 'Members' },
  { id: '3', name: longName, extraDetails: 'Ends 12/31', tag: 'New' },
  { id: '4', name: '$5 credit', palette: 'cucumber' },
  { id: '5', name: 'Birthday bowl', palette: 'kale', isDisabled: true, extraDetails: 'Not today' },
];

export default function RewardsGallery() {
  // One reward starts selected, so that this state can be seen without a press.
  const [selectedId, setSelectedId] = useState<string | undefined>('4');
  // A second press clears the selection: with '4' selected, '4' gives undefined and '2' gives '2'.
  const select = (id: string) => setSelectedId(id === selectedId ? undefined : id);
  // The name is taken out of each reward because the card expects it as its description; the other
  // fields pass through the spread.
  return (
    <>
      <Specimens title="Reward card">
        {rewards.map(({ name, palette = 'quinoa', ...reward }, index) => (
          <Specimen key={reward.id} label={reward.isDisabled ? `${palette}, disabled` : palette}>
            <View style={styles.card}>
              <RewardCard
                {...reward}
                palette={palette}
                description={name}
                isSelected={reward.id === selectedId}
                imageSource={getRewardIllustrationByPalette(palette, index)}
                onPress={select}
              />
            </View>
          </Specimen>
        ))}
        <Specimen label="without a picture">
          <View style={styles.card}>
            <RewardCard id="6" description="Free bread" />
          </View>
        </Specimen>
      </Specimens>
      <Specimens title="Rewards rail">
        <Specimen label="one is selected" isWide>
          <RewardsRail
            {...{ rewards }}
            selectedRewardId={selectedId}
            headerText="Your rewards"
            footerText="One reward for each order."
            outerOffset={-SIZES[4]}
            count={rewards.length}
            onPress={select}
          />
        </Specimen>
        <Specimen label="loading" isWide>
          <RewardsRail isLoading headerText="Your rewards" outerOffset={-SIZES[4]} />
        </Specimen>
      </Specimens>
    </>
  );
}

const styles = StyleSheet.create({ card: { width: 310 } });
