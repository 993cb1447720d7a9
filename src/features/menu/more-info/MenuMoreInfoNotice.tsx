import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { BodyText } from '@/plinth/text';
import { theme } from '@/plinth/theme';

export function MenuMoreInfoNotice({ children }: { children: ReactNode }) {
  return (
    <View style={styles.box}>
      <BodyText sizeMatch={['14']}>{children}</BodyText>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { padding: theme.spacing[4], borderRadius: theme.radius.medium, backgroundColor: theme.colors.CUCUMBER },
});
