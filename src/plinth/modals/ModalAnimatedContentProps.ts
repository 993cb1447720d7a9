import type { ViewProps } from 'react-native';

export type ModalAnimatedContentProps = ViewProps & {
  isModalShown: boolean;
  /** Whether the dialog slides in from below the screen and out again. */
  isAnimated: boolean;
};

export const SLIDE_IN_TIME = 500;
export const SLIDE_OUT_TIME = 100;
