import { StyleSheet } from 'react-native';

import { webOnlyStyles } from '@/device/platform/webOnlyStyles';
import { Scrollspy, type ScrollspyScrollViewProps } from '@/plinth/scrollspy';

/** Scrolls through all categories. */
export function MenuCategoriesGridContainer({ style, ...props }: ScrollspyScrollViewProps) {
  return <Scrollspy.ScrollView {...props} style={[styles.list, unanchored, style]} />;
}

// A list on its way to a category must not be moved by the browser too when dishes come in above.
const unanchored = webOnlyStyles({ overflowAnchor: 'none' });

const styles = StyleSheet.create({ list: { flex: 1 } });
