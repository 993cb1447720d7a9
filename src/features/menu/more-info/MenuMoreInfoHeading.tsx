import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { BodyText } from '@/plinth/text';

export function MenuMoreInfoHeading({ children }: { children: ReactNode }) {
  return (
    <BodyText sizeMatch={['22']} role="heading" aria-level={2} style={styles.heading}>
      {children}
    </BodyText>
  );
}

const styles = StyleSheet.create({ heading: { flex: 1, textAlign: 'center' } });
