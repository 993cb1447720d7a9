import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { SIZES } from '../../theme/sizes';

export type FormGroupProps = {
  /** Marks the group in a browser. */
  dataSet?: Record<string, string>;
  children?: ReactNode;
};

/** One field, or a few that belong together, with room below. */
export function FormGroup({ dataSet, children }: FormGroupProps) {
  return (
    <View {...(dataSet && { dataSet })} style={styles.group}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ group: { paddingBottom: SIZES[5] } });
