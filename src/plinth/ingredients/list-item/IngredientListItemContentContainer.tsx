import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { SIZES } from '../../theme/sizes';

/** The name and its labels, which go on in the next line where they find no room. */
export function IngredientListItemContentContainer({ children }: { children: ReactNode }) {
  return <View style={styles.area}>{children}</View>;
}

const styles = StyleSheet.create({
  area: {
    flex: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: SIZES[3],
    rowGap: SIZES[2],
  },
});
