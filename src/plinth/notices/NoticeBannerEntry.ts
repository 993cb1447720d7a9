import type { NoticeBannerProps } from './NoticeBanner';

export type NoticeBannerEntry = NoticeBannerProps & {
  /** To take the banner off again, and to push it only once. One is made when none is given. */
  id?: string;
  /** The stack view that shows the banner; by default the one over all screens. */
  targetId?: string;
};
