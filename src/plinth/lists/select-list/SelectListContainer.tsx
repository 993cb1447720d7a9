/*
 * Scrolls its options as one radiogroup, with the gap set on the content container because that is
 * what holds them.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { SIZES } from '../../theme/sizes';

export function SelectListContainer({ children }: { children?: ReactNode }) {
  return (
    <ScrollView role="radiogroup" contentContainerStyle={styles.options}>
      {children}
    </ScrollView>
  );
}

const styles = StyleSheet.create({ options: { gap: SIZES[2] } });
