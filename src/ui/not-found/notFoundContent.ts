/*
 * Centers the not-found content both ways; `flex: 1` gives it the height to center in.
 */
import { StyleSheet } from 'react-native';

import { theme } from '@/plinth/theme';

export const { notFoundContent } = StyleSheet.create({
  notFoundContent: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: theme.spacing[4],
    paddingVertical: theme.spacing[8],
  },
});
