import type { ViewProps } from 'react-native';

export type FadeViewProps = ViewProps & {
  /** Fades the content in and out. Once it is gone it takes no room and is not there for anybody. */
  show: boolean;
  /** In ms. */
  duration?: number;
};
