export { DecorativeText, type DecorativeTextProps } from './DecorativeText';
export { Text, type TextProps } from './Text';
export { TextSpace } from './TextSpace';
export {
  BodyText,
  type BodyTextProps,
  DisplayText,
  type DisplayTextProps,
  DisplayWideText,
  type DisplayWideTextProps,
  LabelText,
  type LabelTextProps,
  TitleText,
  type TitleTextProps,
} from './texts';
export { getResponsiveSizeRange, getStylePresets, useFluidTextStyles } from './useFluidTextStyles';
