import { webOnlyStyles } from '@/device/platform/platform';

import { getBreakpointPosition, getWindowGrowth, matchBreakpoint } from '../theme/breakpoints';
import type { ResponsiveTypeSize } from '../theme/responsiveTypeSizes';
import {
  type BODY,
  type DISPLAY,
  type DISPLAY_WIDE,
  type LABEL,
  type TITLE,
  TYPE_CONFIG,
  type TypePreset,
  type TypeScaleName,
} from '../theme/typeScales';
import { useWindowReading } from '../theme/useWindowReading';
import { BaseText, boldStyle, getTextLook, type TextLook, type TextProps, underlineStyle } from './Text';
import { getFluidTextStyles } from './useFluidTextStyles';

const scale = {
  scaleName: 'BODY',
  sizes: { 1: '24', 2: '18', 3: '16', 4: '14', 5: '12' },
  defaultSize: 3,
} as const;

export type BodyTextProps = ScaleTextProps<keyof typeof scale.sizes, keyof typeof BODY>;

export function BodyText({ size, sizeMatch, bold, underline, ...props }: BodyTextProps) {
  return <BaseText {...props} look={useScaleLook(scale, { size, sizeMatch, bold, underline })} />;
}

/** Keeps a title's last line from having a single word. Phones read these props, and browsers the style. */
const balanced = { textBreakStrategy: 'balanced', lineBreakStrategyIOS: 'push-out' } as const;

const balancedStyle = webOnlyStyles({ textWrapStyle: 'balance' });

const displayTextScale = {
  scaleName: 'DISPLAY',
  sizes: { 1: '48', 2: '40', 3: '32', 4: '24' },
  defaultSize: 1,
} as const;

export type DisplayTextProps = ScaleTextProps<keyof typeof displayTextScale.sizes, keyof typeof DISPLAY>;

export function DisplayText({ size, sizeMatch, bold, underline, ...props }: DisplayTextProps) {
  return (
    <BaseText {...balanced} {...props} look={useScaleLook(displayTextScale, { size, sizeMatch, bold, underline })} />
  );
}

const displayWideTextScale = {
  scaleName: 'DISPLAY_WIDE',
  sizes: { 1: '80', 2: '40', 3: '32', 4: '32' },
  defaultSize: 1,
} as const;

export type DisplayWideTextProps = ScaleTextProps<keyof typeof displayWideTextScale.sizes, keyof typeof DISPLAY_WIDE>;

export function DisplayWideText({ size, sizeMatch, bold, underline, ...props }: DisplayWideTextProps) {
  return (
    <BaseText
      {...balanced}
      {...props}
      look={useScaleLook(displayWideTextScale, { size, sizeMatch, bold, underline })}
    />
  );
}

const labelTextScale = {
  scaleName: 'LABEL',
  sizes: { 1: '14', 2: '12', 3: '10' },
  defaultSize: 1,
} as const;

export type LabelTextProps = ScaleTextProps<keyof typeof labelTextScale.sizes, keyof typeof LABEL>;

export function LabelText({ size, sizeMatch, bold, underline, ...props }: LabelTextProps) {
  return <BaseText {...props} look={useScaleLook(labelTextScale, { size, sizeMatch, bold, underline })} />;
}

const titleTextScale = {
  scaleName: 'TITLE',
  sizes: { 0: '120', 1: '80', 2: '64', 3: '48', 4: '40', 5: '32', 6: '24', 7: '18' },
  defaultSize: 1,
} as const;

export type TitleTextProps = ScaleTextProps<keyof typeof titleTextScale.sizes, keyof typeof TITLE>;

export function TitleText({ size, sizeMatch, bold, underline, ...props }: TitleTextProps) {
  return (
    <BaseText {...balanced} {...props} look={useScaleLook(titleTextScale, { size, sizeMatch, bold, underline })} />
  );
}

/** The sizes of a text component's scale, by number. */
type ScaleSizes<Index extends number> = {
  scaleName: TypeScaleName;
  sizes: Readonly<Record<Index, ResponsiveTypeSize>>;
  defaultSize: Index;
};

type ScaleTextProps<Index extends number, Size extends number> = Omit<TextProps, 'family'> & {
  /** A step of the scale. For most scales, 1 is the largest. The size grows with the window. */
  size?: Index;
  /** Exact sizes in px, one for each breakpoint, the narrowest first. They replace `size`. */
  sizeMatch?: readonly `${Size}`[];
};

type Choice<Index extends number> = Pick<ScaleTextProps<Index, number>, 'size' | 'sizeMatch' | 'bold' | 'underline'>;

function useScaleLook<Index extends number>(
  { scaleName, sizes, defaultSize }: ScaleSizes<Index>,
  { size = defaultSize, sizeMatch = [], bold = false, underline = false }: Choice<Index>,
): TextLook {
  const isMatched = sizeMatch.length > 0;
  // A single subscription serves both ways to set the size.
  const reading = useWindowReading(isMatched ? getBreakpointPosition : getWindowGrowth);
  const fluidSize = sizes[size] ?? sizes[defaultSize];
  const key = isMatched ? matchBreakpoint(reading, sizeMatch) : fluidSize;
  const growth = isMatched ? 'exact' : reading;

  return getTextLook(`${scaleName} ${key} ${growth} ${bold} ${underline}`, () => {
    const scale: Readonly<Record<string, TypePreset>> = TYPE_CONFIG[scaleName];
    return {
      ...(scale[key] ?? scale[sizes[defaultSize]]),
      ...(scaleName !== 'BODY' && scaleName !== 'LABEL' && balancedStyle),
      ...(bold && boldStyle),
      ...(underline && underlineStyle),
      ...(!isMatched && getFluidTextStyles(reading, fluidSize, scaleName)),
    };
  });
}
