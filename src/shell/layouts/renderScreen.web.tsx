import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { webOnlyProps } from '@/device/platform/platform';
import { LoadingAnimation } from '@/ui/loading/LoadingAnimation';

/**
 * For navigators' `screenLayout`: shows a loading mark while a screen's script is loading. The router draws nothing
 * meanwhile. The page's style sheet hides the mark once the screen draws something.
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
