export { CustomNavigationHeader } from './CustomNavigationHeader';
export type { CustomNavigationHeaderButtonProps } from './CustomNavigationHeaderButton';
export type { CustomNavigationHeaderContainerProps } from './CustomNavigationHeaderContainer';
export type { CustomNavigationHeaderContentProps } from './CustomNavigationHeaderContent';
export type { CustomNavigationHeaderTextProps } from './CustomNavigationHeaderText';
export type { HeaderPalette } from './headerPalettes';
export {
  CUSTOM_NAVIGATION_HEADER_BUTTON_SIZE,
  CUSTOM_NAVIGATION_HEADER_CONTENT_HORIZONTAL_PADDING,
  CUSTOM_NAVIGATION_HEADER_HEIGHT,
  CUSTOM_NAVIGATION_HEADER_HORIZONTAL_PADDING,
} from './headerSizes';
export { MobileHeader, type MobileHeaderProps } from './MobileHeader';
export { ProgressBar, type ProgressBarProps, type ProgressNode } from './ProgressBar';
export { RunningLine, type RunningLineProps } from './RunningLine';
export { ScrollViewWithHeaderTitle, type ScrollViewWithHeaderTitleProps } from './ScrollViewWithHeaderTitle';
export { ShadowDivider, type ShadowDividerProps } from './ShadowDivider';
export { useBackgroundAnimation } from './useBackgroundAnimation';
export { useBorderAnimation } from './useBorderAnimation';
export { useGradientAnimation } from './useGradientAnimation';
export { useOpacityAnimation } from './useOpacityAnimation';
