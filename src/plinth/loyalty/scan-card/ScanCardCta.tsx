/*
 * Places a large button at the lower end of the panel.
 */
import { StyleSheet, View } from 'react-native';

import { Button, type ButtonProps } from '../../buttons/Button';

export type ScanCardCtaProps = Pick<ButtonProps, 'accessibilityLabel' | 'accessibilityHint' | 'onPress' | 'children'>;

export function ScanCardCta(props: ScanCardCtaProps) {
  return (
    <View style={styles.block}>
      <Button size="large" {...props} />
    </View>
  );
}

/**
 * The automatic margin takes the free height above the button and so pushes it down.
 */
const styles = StyleSheet.create({ block: { alignItems: 'center', marginTop: 'auto' } });
