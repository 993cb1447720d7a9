/*
 * Draws a square icon for a button and, if it stands beside a label, keeps it apart from that
 * label.
 */
import { View } from 'react-native';

import type { IconName } from '../icons/allIcons';
import { Icon } from '../icons/Icon';
import { SIZES } from '../theme/sizes';

type ButtonIconProps = {
  name: IconName;
  color: string | undefined;
  width: number;
  /** Where the icon stands beside the label; alone it needs no distance. */
  side?: 'left' | 'right';
};

/**
 * The margin lies on the side facing the label: an icon on the left gets it on its right.
 */
const distances = { left: { marginRight: SIZES[1] }, right: { marginLeft: SIZES[1] } };

export function ButtonIcon({ name, color, width, side }: ButtonIconProps) {
  return (
    <View testID="button-icon" style={side && distances[side]}>
      <Icon name={name} color={color} width={width} height={width} />
    </View>
  );
}
