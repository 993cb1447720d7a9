/*
 * Draws the title of a PIN dialog in a padded block. The role and level let screen readers
 * announce it as a second-level heading.
 */
import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';

import { DisplayText } from '../../text/DisplayText';
import { SIZES } from '../../theme/sizes';

export function PinPromptHeading({ children }: PropsWithChildren) {
  return (
    <View style={styles.block}>
      <DisplayText role="heading" aria-level={2} sizeMatch={['40']}>
        {children}
      </DisplayText>
    </View>
  );
}

const styles = StyleSheet.create({ block: { paddingVertical: SIZES[5], paddingHorizontal: SIZES[4] } });
