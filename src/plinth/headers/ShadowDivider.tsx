import { processColor, StyleSheet, View } from 'react-native';

import { COLORS } from '../theme/colors';
import { SIZES } from '../theme/sizes';

export type ShadowDividerProps = {
  /** The direction in which it fades out. */
  orientation?: 'down' | 'up';
  height?: number;
  color?: string;
  /** Moves the strip down, in px. The part outside its place is cut off. */
  offset?: number;
};

/** Gives the same color with almost no opacity. */
function getFaintColor(color: string): string {
  const argb = Number(processColor(color));
  const [red, green, blue] = [16, 8, 0].map((shift) => (argb >> shift) & 255);
  return `rgba(${red}, ${green}, ${blue}, 0.05)`;
}

/** A gradient at the edge of a fixed bar, below which content fades out. */
export function ShadowDivider({
  orientation = 'down',
  height = SIZES[3],
  color = COLORS.GRAY,
  offset = 0,
}: ShadowDividerProps) {
  const direction = orientation === 'down' ? 'to bottom' : 'to top';
  const backgroundImage = `linear-gradient(${direction}, ${color}, ${getFaintColor(color)})`;
  return (
    <View style={styles.frame}>
      <View style={{ height, backgroundImage, transform: [{ translateY: offset }] }} />
    </View>
  );
}

const styles = StyleSheet.create({ frame: { overflow: 'hidden', pointerEvents: 'none' } });
