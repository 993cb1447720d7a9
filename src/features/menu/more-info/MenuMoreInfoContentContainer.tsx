import { StyleSheet, View, type ViewProps } from 'react-native';

import { theme } from '@/plinth/theme';

export function MenuMoreInfoContentContainer({ style, ...props }: ViewProps) {
  return <View {...props} style={[styles.block, style]} />;
}

const styles = StyleSheet.create({ block: { gap: theme.spacing[4] } });
