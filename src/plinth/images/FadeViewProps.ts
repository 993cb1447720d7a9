import type { ViewProps } from 'react-native';

export type FadeViewProps = ViewProps & {
  /** Fades the content in and out. Then it is unmounted: it takes no space, and screen readers don't find it. */
  show: boolean;
  /** In ms. */
  duration?: number;
};
