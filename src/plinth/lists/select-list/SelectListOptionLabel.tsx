/*
 * Renders an option's text, which may shrink and so wraps beside an icon instead of running past
 * the pill.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { BodyText } from '../../text/BodyText';

export function SelectListOptionLabel({ children }: { children?: ReactNode }) {
  return (
    <BodyText sizeMatch={['18']} style={styles.label}>
      {children}
    </BodyText>
  );
}

const styles = StyleSheet.create({ label: { flexShrink: 1 } });
