import type { StyleProp, TextStyle } from 'react-native';

import { WEIGHT_MAP } from '../theme/fonts';
import { getBreakpointPosition } from '../theme/getBreakpointPosition';
import { getWindowGrowth } from '../theme/getFluidSize';
import { matchBreakpoint } from '../theme/matchBreakpoint';
import type { ResponsiveTypeSize } from '../theme/responsiveTypeSizes';
import { TYPE_CONFIG, type TypePreset, type TypeScaleName } from '../theme/typeScales';
import { useWindowReading } from '../theme/useWindowReading';
import type { TextProps } from './Text';
import { getFluidTextStyles } from './useFluidTextStyles';

/** How a text component names the sizes of its scale. */
export type ScaleSizes<Index extends number> = {
  scaleName: TypeScaleName;
  sizes: Readonly<Record<Index, ResponsiveTypeSize>>;
  defaultSize: Index;
};

export type ScaleTextProps<Index extends number, Size extends number> = TextProps & {
  /** A step of the scale, 1 being the largest of most. It grows with the window. */
  size?: Index;
  /** Exact sizes in px instead, one per breakpoint, the narrowest first. */
  sizeMatch?: readonly `${Size}`[];
};

type SizeChoice<Index extends number> = {
  size?: Index;
  sizeMatch?: readonly string[];
  bold?: boolean;
  style?: StyleProp<TextStyle>;
};

const boldStyle = { fontWeight: WEIGHT_MAP.bold };

export function useScaleStyle<Index extends number>(
  { scaleName, sizes, defaultSize }: ScaleSizes<Index>,
  { size = defaultSize, sizeMatch = [], bold, style }: SizeChoice<Index>,
): StyleProp<TextStyle> {
  const isMatched = sizeMatch.length > 0;
  // One subscription serves both ways to choose a size.
  const reading = useWindowReading(isMatched ? getBreakpointPosition : getWindowGrowth);

  const scale: Readonly<Record<string, TypePreset>> = TYPE_CONFIG[scaleName];
  const fluidSize = sizes[size] ?? sizes[defaultSize];
  const preset = scale[isMatched ? matchBreakpoint(reading, sizeMatch) : fluidSize] ?? scale[sizes[defaultSize]];
  return [preset, bold && boldStyle, !isMatched && getFluidTextStyles(reading, fluidSize, scaleName), style];
}
