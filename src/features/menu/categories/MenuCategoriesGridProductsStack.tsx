import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { useContainerSpacing } from '@/plinth/container';
import { HStack } from '@/plinth/stacks';
import { useResponsive } from '@/plinth/theme';

/** The dishes of a category. On a phone each is as wide as the screen. */
export function MenuCategoriesGridProductsStack({ children }: { children: ReactNode }) {
  const { match } = useResponsive();
  const spacing = useContainerSpacing();
  return (
    <View style={{ marginHorizontal: match([-spacing, 0]) }}>
      <HStack itemsPerRow={match([1, 2, 3, 4])} itemStyle={styles.cell}>
        {children}
      </HStack>
    </View>
  );
}

// The cards of a row are equally high.
const styles = StyleSheet.create({ cell: { display: 'flex' } });
