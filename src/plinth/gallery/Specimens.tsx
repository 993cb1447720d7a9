/*
 * Lays out the examples of a gallery page: a group puts its heading above a wrapping row, and each
 * example in it carries its label underneath. Groups use heading level 2, below the page's own
 * title.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { BodyText, TitleText } from '../text/texts';
import { COLORS } from '../theme/colors';
import { SIZES } from '../theme/sizes';

/** A group of related examples under a heading. */
export function Specimens({ title, children }: { title: string; children: ReactNode }) {
  return (
    <View style={styles.group}>
      <TitleText size={5} role="heading" aria-level={2}>
        {title}
      </TitleText>
      <View style={styles.examples}>{children}</View>
    </View>
  );
}

/** An example with its label. `isWide` makes it as wide as the page. */
export function Specimen({ label, isWide, children }: { label: string; isWide?: boolean; children: ReactNode }) {
  return (
    <View style={[styles.example, isWide && styles.wide]}>
      {children}
      <BodyText size={5} style={styles.label}>
        {label}
      </BodyText>
    </View>
  );
}

/**
 * An example is as wide as its content but never wider than the row, so a large one shrinks to a
 * narrow page instead of running over its edge.
 */
const styles = StyleSheet.create({
  group: { gap: SIZES[5] },
  examples: { flexDirection: 'row', flexWrap: 'wrap', gap: SIZES[6] },
  example: { gap: SIZES[2], maxWidth: '100%' },
  wide: { width: '100%' },
  label: { color: COLORS.CHARCOAL },
});
