import { StyleSheet } from 'react-native';

import { Alert } from '@/plinth/notices';
import type { BodyTextProps } from '@/plinth/text';
import { useResponsive } from '@/plinth/theme';

export function MenuHeaderAlert({ sizeMatch = ['12'], children }: Pick<BodyTextProps, 'sizeMatch' | 'children'>) {
  const { isXS } = useResponsive().currentBreakpoint;
  return (
    <Alert.Container palette="info" style={isXS && styles.wide}>
      <Alert.Text sizeMatch={sizeMatch} maxFontSizeMultiplier={1.3}>
        {children}
      </Alert.Text>
    </Alert.Container>
  );
}

const styles = StyleSheet.create({ wide: { width: '100%' } });
