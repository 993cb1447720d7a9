import { StyleSheet } from 'react-native';

import { Container, type ContainerProps } from '@/plinth/container';
import { theme, useResponsive } from '@/plinth/theme';

/** The row that tells where the order goes. */
export function MenuHeaderContentContainer({ style, ...props }: ContainerProps) {
  const { isLG } = useResponsive().minWidth;
  return <Container {...props} removeSpacing={isLG} style={[styles.row, style]} />;
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: theme.spacing[3],
    rowGap: theme.spacing[2],
  },
});
