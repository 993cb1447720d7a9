/*
 * Puts a category's name in a level-two heading and, when a badge text is given, a small pill
 * beside it.
 */
import { StyleSheet, View } from 'react-native';

import { DisplayText } from '@/plinth/text';
import { theme } from '@/plinth/theme';

import { MenuCategoryBadge } from './MenuCategoryBadge';

interface MenuCategoriesGridCategoryHeadingProps {
  /**
   * Without a text no pill is rendered, so the row holds the heading alone.
   */
  badge?: string;
  /** The category's name. */
  children: string;
}

export function MenuCategoriesGridCategoryHeading({ badge, children }: MenuCategoriesGridCategoryHeadingProps) {
  return (
    <View style={styles.row}>
      <DisplayText role="heading" aria-level={2} sizeMatch={['40']}>
        {children}
      </DisplayText>
      {badge ? <MenuCategoryBadge>{badge}</MenuCategoryBadge> : null}
    </View>
  );
}

/**
 * A pill that doesn't fit beside a long name wraps below it, where the row gap separates the two.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: theme.spacing[3],
    rowGap: theme.spacing[1],
    marginBottom: theme.spacing[5],
  },
});
