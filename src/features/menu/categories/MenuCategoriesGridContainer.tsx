import { StyleSheet } from 'react-native';

import { Scrollspy, type ScrollspyScrollViewProps } from '@/plinth/scrollspy';

/** Scrolls through all categories. */
export function MenuCategoriesGridContainer({ style, ...props }: ScrollspyScrollViewProps) {
  return <Scrollspy.ScrollView {...props} style={[styles.list, style]} />;
}

const styles = StyleSheet.create({ list: { flex: 1 } });
