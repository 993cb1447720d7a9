/*
 * Renders a form's title as a heading of level 1 with room below. Without children the room stays,
 * but no heading is made, so screen readers don't meet an empty one.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { TitleText } from '../../text/TitleText';
import { SIZES } from '../../theme/sizes';

export function FormTitle({ children }: { children?: ReactNode }) {
  return (
    <View style={styles.title}>
      {children ? (
        <TitleText size={3} role="heading" aria-level={1}>
          {children}
        </TitleText>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({ title: { paddingBottom: SIZES[4] } });
