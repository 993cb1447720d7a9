/*
 * Puts an optional icon in a column that keeps its width beside long text, and renders nothing,
 * padding included, when no name is given.
 */
import { StyleSheet, View } from 'react-native';

import type { IconName } from '../icons/allIcons';
import { Icon, type IconProps } from '../icons/Icon';
import { SIZES } from '../theme/sizes';

export type ListActionIconProps = Omit<IconProps, 'name'> & { iconName?: IconName };

export function ListActionIcon({ iconName, ...props }: ListActionIconProps) {
  if (!iconName) return null;
  return (
    <View style={styles.column}>
      <Icon name={iconName} {...props} />
    </View>
  );
}

const styles = StyleSheet.create({ column: { flexShrink: 0, paddingRight: SIZES[4] } });
