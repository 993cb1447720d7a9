import { StyleSheet } from 'react-native';

import { SIZES } from '../theme/sizes';

/** Around each control at the end of the row: the text gives way to it. */
export const { ctaWrapper } = StyleSheet.create({
  ctaWrapper: { flexShrink: 0, justifyContent: 'center', marginLeft: SIZES[2] },
});
