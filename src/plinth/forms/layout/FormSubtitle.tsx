import type { ReactNode } from 'react';
import { View } from 'react-native';

import { SIZES } from '../../theme/sizes';

export type FormSubtitleProps = {
  /** "row" puts a text and a link on one line. */
  direction?: 'column' | 'row';
  children?: ReactNode;
};

export function FormSubtitle({ direction = 'column', children }: FormSubtitleProps) {
  return <View style={{ flexDirection: direction, paddingBottom: SIZES[10] }}>{children}</View>;
}
