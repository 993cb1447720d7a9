/*
 * Shows illustrations in two sets: a few at 80 by 80 on the colours of cards, and then every
 * export of the index at 200 by 200. The second set reads the module itself, so a new export
 * appears without a change here.
 */
import { StyleSheet, View } from 'react-native';

import { Specimen, Specimens } from '../gallery/Specimens';
import { Image } from '../images/Image';
import { COLORS } from '../theme/colors';
import { RADIUS } from '../theme/radius';
import * as illustrations from './index';

export const title = 'Illustrations';

const { IllusCredit_1, IllusEmpty_2, IllusRewardCardTomatoPremium, IllusSprout } = illustrations;

/**
 * The label serves as the key and must be unique. The picture couldn't, since white and linen
 * share one.
 */
const cards = [
  { label: 'quinoa', picture: IllusSprout, backgroundColor: COLORS.QUINOA },
  { label: 'cucumber', picture: IllusCredit_1, backgroundColor: COLORS.CUCUMBER },
  { label: 'kale', picture: IllusRewardCardTomatoPremium, backgroundColor: COLORS.KALE },
  { label: 'white', picture: IllusEmpty_2, backgroundColor: COLORS.WHITE },
  { label: 'linen', picture: IllusEmpty_2, backgroundColor: COLORS.LINEN },
];

export default function IllustrationsGallery() {
  // In the full set the name decides the ground: `IllusRewardCardTomatoPremium` ends in "Premium"
  // and gets kale, while `IllusSprout` gets no colour. A picture meant for a dark ground needs
  // that ending.
  return (
    <>
      <Specimens title="Small, on the grounds of cards">
        {cards.map(({ label, picture, backgroundColor }) => (
          <Specimen key={label} label={label}>
            <View style={[styles.ground, { backgroundColor }]}>
              <Image source={picture} alt="" style={styles.small} />
            </View>
          </Specimen>
        ))}
      </Specimens>
      <Specimens title="All">
        {Object.entries(illustrations).map(([name, picture]) => (
          <Specimen key={name} label={name}>
            <View style={[styles.ground, name.endsWith('Premium') && styles.kale]}>
              <Image source={picture} alt="" contentFit="contain" style={styles.large} />
            </View>
          </Specimen>
        ))}
      </Specimens>
    </>
  );
}

const styles = StyleSheet.create({
  ground: { padding: 16, borderRadius: RADIUS.large },
  kale: { backgroundColor: COLORS.KALE },
  small: { width: 80, height: 80 },
  large: { width: 200, height: 200 },
});
