import type { ViewProps } from 'react-native';

export type ModalAnimatedContentProps = ViewProps & {
  isModalShown: boolean;
  /** Comes up from below the screen and goes down there again. */
  isAnimated: boolean;
};

export const SLIDE_IN_TIME = 500;
export const SLIDE_OUT_TIME = 100;
