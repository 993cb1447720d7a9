import { StyleSheet } from 'react-native';

import { Container, type ContainerProps } from '@/plinth/container';
import { theme, useResponsive } from '@/plinth/theme';

export function MenuHeaderAlertsContainer({ style, ...props }: ContainerProps) {
  const { isLG } = useResponsive().minWidth;
  return <Container {...props} removeSpacing={isLG} style={[styles.column, style]} />;
}

const styles = StyleSheet.create({ column: { alignItems: 'flex-start', gap: theme.spacing[2] } });
