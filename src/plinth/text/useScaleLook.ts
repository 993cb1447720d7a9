import { getBreakpointPosition } from '../theme/getBreakpointPosition';
import { getWindowGrowth } from '../theme/getFluidSize';
import { matchBreakpoint } from '../theme/matchBreakpoint';
import type { ResponsiveTypeSize } from '../theme/responsiveTypeSizes';
import { TYPE_CONFIG, type TypePreset, type TypeScaleName } from '../theme/typeScales';
import { useWindowReading } from '../theme/useWindowReading';
import { getTextLook, type TextLook } from './getTextLook';
import { boldStyle, type TextProps, underlineStyle } from './Text';
import { getFluidTextStyles } from './useFluidTextStyles';

/** How a text component numbers the sizes of its scale. */
export type ScaleSizes<Index extends number> = {
  scaleName: TypeScaleName;
  sizes: Readonly<Record<Index, ResponsiveTypeSize>>;
  defaultSize: Index;
};

export type ScaleTextProps<Index extends number, Size extends number> = Omit<TextProps, 'family'> & {
  /** A step of the scale, 1 being the largest of most. It grows with the window. */
  size?: Index;
  /** Exact sizes in px instead, one per breakpoint, the narrowest first. */
  sizeMatch?: readonly `${Size}`[];
};

type Choice<Index extends number> = Pick<ScaleTextProps<Index, number>, 'size' | 'sizeMatch' | 'bold' | 'underline'>;

export function useScaleLook<Index extends number>(
  { scaleName, sizes, defaultSize }: ScaleSizes<Index>,
  { size = defaultSize, sizeMatch = [], bold = false, underline = false }: Choice<Index>,
): TextLook {
  const isMatched = sizeMatch.length > 0;
  // One subscription serves both ways to choose a size.
  const reading = useWindowReading(isMatched ? getBreakpointPosition : getWindowGrowth);
  const fluidSize = sizes[size] ?? sizes[defaultSize];
  const key = isMatched ? matchBreakpoint(reading, sizeMatch) : fluidSize;
  const growth = isMatched ? 'exact' : reading;

  return getTextLook(`${scaleName} ${key} ${growth} ${bold} ${underline}`, () => {
    const scale: Readonly<Record<string, TypePreset>> = TYPE_CONFIG[scaleName];
    return {
      ...(scale[key] ?? scale[sizes[defaultSize]]),
      ...(bold && boldStyle),
      ...(underline && underlineStyle),
      ...(!isMatched && getFluidTextStyles(reading, fluidSize, scaleName)),
    };
  });
}
