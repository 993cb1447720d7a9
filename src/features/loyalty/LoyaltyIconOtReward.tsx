import { type StyleProp, View, type ViewStyle } from 'react-native';

import { LoyaltyIcons } from '@/plinth/icons';
import { ArtworkView } from '@/plinth/icons/ArtworkView';
import { theme } from '@/plinth/theme';

const { colors } = theme;

const SIZE = 32;

const grounds = {
  black: colors.BLACK,
  kale: colors.KALE,
  spinach: colors.SPINACH,
  white: colors.WHITE,
  'sweet-corn': colors.SWEET_CORN,
} as const;

type Ground = keyof typeof grounds;
export type OtRewardPalette = `${Ground}-${'fill' | 'outline'}`;

function getPaletteColors(palette: OtRewardPalette) {
  const isFilled = palette.endsWith('-fill');
  const color = grounds[palette.replace(/-(fill|outline)$/, '') as Ground];
  if (!isFilled) return { fillColor: 'transparent', strokeColor: color, textColor: color };
  const textColor = color === colors.SWEET_CORN ? colors.DARK_KALE : colors.OATMEAL;
  return { fillColor: color, strokeColor: color, textColor };
}

interface LoyaltyIconOtRewardProps {
  /** The palette's colors replace the single ones below. */
  palette?: OtRewardPalette;
  fillColor?: string;
  strokeColor?: string;
  textColor?: string;
  strokeWidth?: number;
  scale?: number;
  style?: StyleProp<ViewStyle>;
}

/** The programme's badge in any colors. The icon set has it only in the usual ones. */
export function LoyaltyIconOtReward({
  palette,
  fillColor = colors.BLACK,
  strokeColor = colors.BLACK,
  textColor = colors.OATMEAL,
  strokeWidth = 2,
  scale = 1,
  style,
}: LoyaltyIconOtRewardProps) {
  const look = palette ? getPaletteColors(palette) : { fillColor, strokeColor, textColor };
  const { grid, paths } = LoyaltyIcons.IconOtRewardBlackOutline;
  // The icon has two shapes. The badge's outline is the one with a line width.
  const ownPaths = paths.flatMap(({ d, lineWidth }) =>
    lineWidth
      ? [
          { d, color: look.fillColor },
          { d, color: look.strokeColor, lineWidth: (strokeWidth * grid[0]) / SIZE },
        ]
      : [{ d, color: look.textColor }],
  );
  return (
    <View style={[{ width: SIZE, height: SIZE, transform: [{ scale }] }, style]}>
      <ArtworkView artwork={{ grid, paths: ownPaths }} tint={look.textColor} width={SIZE} height={SIZE} />
    </View>
  );
}
