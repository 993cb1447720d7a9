/*
 * Wraps a set of cards in a column with dividers, under an optional heading.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { VStack } from '@/plinth/stacks';
import { BodyText } from '@/plinth/text';
import { theme, useResponsive } from '@/plinth/theme';

import { GROUP_HEADER_HEIGHT } from './GROUP_HEADER_HEIGHT';

/** Cards below each other, with a header that a phone has also without a heading. */
export function LocationResultsListsV2Group({ heading, children }: { heading?: string; children: ReactNode }) {
  const { isXS } = useResponsive().currentBreakpoint;
  // Wider screens drop the whole header when there is no heading. On a phone it stays, empty, to
  // keep the first card clear of the button.
  return (
    <View>
      {(heading || isXS) && (
        <View style={styles.header}>
          {heading && (
            <BodyText sizeMatch={['18']} role="heading" aria-level={2}>
              {heading}
            </BodyText>
          )}
        </View>
      )}
      <VStack gap={theme.spacing[1]} hasDivider dividerColor={theme.colors.LIGHT}>
        {children}
      </VStack>
    </View>
  );
}

/**
 * A minimum and not a fixed height, so a heading in enlarged text can grow beyond 40.
 */
const styles = StyleSheet.create({ header: { justifyContent: 'center', minHeight: GROUP_HEADER_HEIGHT } });
