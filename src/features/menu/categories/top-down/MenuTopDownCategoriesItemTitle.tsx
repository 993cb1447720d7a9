import { StyleSheet, View } from 'react-native';

import { DisplayText } from '@/plinth/text';
import { theme } from '@/plinth/theme';

import { MenuCategoryBadge } from '../MenuCategoryBadge';

interface MenuTopDownCategoriesItemTitleProps {
  badge?: string;
  /** The category's name. */
  children: string;
}

export function MenuTopDownCategoriesItemTitle({ badge, children }: MenuTopDownCategoriesItemTitleProps) {
  return (
    <View style={styles.row}>
      <DisplayText sizeMatch={['24']}>{children}</DisplayText>
      {badge ? <MenuCategoryBadge>{badge}</MenuCategoryBadge> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: theme.spacing[2] },
});
