import type { CSSProperties } from 'react';
import { Platform } from 'react-native';

/** Cursors, focus outlines, transitions and what else only a browser draws: the phone's views get none of it. */
export function webOnlyStyles(style: CSSProperties): object {
  return Platform.OS === 'web' ? style : {};
}
