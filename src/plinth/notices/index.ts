export { Alert, AlertContainer, type AlertContainerProps, AlertText, paletteStyles, sizeStyles } from './Alert';
export { FixedNoticeBanner, type FixedNoticeBannerProps } from './FixedNoticeBanner';
export { calculateEstimatedReadingTimeInMs, NoticeBanner, type NoticeBannerProps } from './NoticeBanner';
export {
  NoticeBannersStack,
  type NoticeBannersStackProps,
  NoticeBannersStackWrapper,
  type NoticeBannersStackWrapperProps,
} from './NoticeBannersStack';
export type { NoticeBannerEntry, NoticeBannersStackContextValue } from './NoticeBannersStackProvider';
export {
  NoticeBannersStackProvider,
  type NoticeBannersStackProviderProps,
  useIsFrontOverlay,
  useNoticeBannersStack,
  useNoticeBannersStackContext,
  usePushWhenGone,
} from './NoticeBannersStackProvider';
export { NOTICE_BANNER_PADDING, type NoticeBannerPadding, type NoticeBannerPalette } from './noticeBannerStyles';
export { useKeptInView, useNoticePlace } from './noticeRoom';
