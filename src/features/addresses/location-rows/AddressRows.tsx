import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { A11Y_SELECTORS, useA11ySelector } from '@/common/accessibility/a11ySelectors';
import { DoublePressGuard } from '@/plinth/buttons/DoublePressGuard';
import { useReturnedFocus } from '@/plinth/focus/useReturnedFocus';
import { VStack } from '@/plinth/stacks';
import { theme, useResponsive } from '@/plinth/theme';

interface Props {
  /** The ids of the addresses. */
  ids: readonly string[];
  children: ReactNode;
}

/** A list of delivery addresses. On a phone it covers the content below. */
export function AddressRows({ ids, children }: Props) {
  const { isXS } = useResponsive().currentBreakpoint;
  const selector = useA11ySelector(A11Y_SELECTORS.LOCATIONS.DELIVERY.ADDRESSES.CONTAINER);
  return (
    <ScrollView
      {...selector.props}
      keyboardShouldPersistTaps="handled"
      // The keyboard covers half of the list, so it closes when the customer scrolls.
      keyboardDismissMode="on-drag"
      style={isXS && styles.cover}
      contentContainerStyle={styles.content}
    >
      <View ref={useReturnedFocus(true, { toPage: true })}>
        <VStack gap={0}>{children}</VStack>
        {/* Other addresses come under the guest's finger while they type. */}
        <DoublePressGuard key={ids.join()} />
      </View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  cover: { ...StyleSheet.absoluteFill, zIndex: 1, backgroundColor: theme.colors.APP_BACKGROUND },
  content: { padding: theme.spacing[2] },
});
