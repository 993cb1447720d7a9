/*
 * Draws a short text in a rounded, coloured pill. The text size can be set by the caller and is
 * '12' otherwise, while the colours and the spacing are fixed and come from the theme.
 */
import { StyleSheet, View } from 'react-native';

import { LabelText, type LabelTextProps } from '@/plinth/text';
import { theme } from '@/plinth/theme';

/** A word beside a category's name, such as "New". */
export function MenuCategoryBadge({ sizeMatch = ['12'], children }: Pick<LabelTextProps, 'sizeMatch' | 'children'>) {
  return (
    <View style={styles.pill}>
      <LabelText sizeMatch={sizeMatch} style={styles.text}>
        {children}
      </LabelText>
    </View>
  );
}

const styles = StyleSheet.create({
  pill: {
    paddingVertical: theme.spacing[1],
    paddingHorizontal: theme.spacing[2],
    borderRadius: theme.radius.xlarge,
    backgroundColor: theme.colors.LIME,
  },
  text: { color: theme.colors.KALE },
});
