export type {
  CustomNavigationHeaderButtonProps,
  CustomNavigationHeaderContentProps,
  CustomNavigationHeaderTextProps,
} from './CustomNavigationHeader';
export { CustomNavigationHeader, useOpacityAnimation } from './CustomNavigationHeader';
export type { CustomNavigationHeaderContainerProps, HeaderPalette } from './CustomNavigationHeaderContainer';
export { useBackgroundAnimation, useBorderAnimation, useGradientAnimation } from './CustomNavigationHeaderContainer';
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
