import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { webOnlyProps } from '@/device/platform/platform';
import { LoadingAnimation } from '@/ui/loading/LoadingAnimation';

/**
 * For the `screenLayout` of navigators: shows that a screen loads while its script is on its way. The router draws
 * nothing then, and the style sheet of the page hides the mark as soon as the screen draws something.
 */
export const renderScreen = ({ children }: { children: ReactNode }) => (
  <>
    <View role="status" {...whileEmpty} style={styles.screen}>
      <LoadingAnimation />
    </View>
    {children}
  </>
);

const whileEmpty = webOnlyProps({ dataSet: { shown: 'while-empty' } });
const styles = StyleSheet.create({ screen: { flex: 1 } });
