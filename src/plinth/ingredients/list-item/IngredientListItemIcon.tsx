/*
 * Puts an icon in the same round tile that a picture would fill, so rows of both kinds line up.
 */
import { StyleSheet, View } from 'react-native';

import type { IconName } from '../../icons/allIcons';
import { Icon } from '../../icons/Icon';
import { listItemTile } from './listItemTile';

export function IngredientListItemIcon({ name }: { name: IconName }) {
  return (
    <View style={[listItemTile, styles.centred]}>
      <Icon name={name} width={32} height={32} />
    </View>
  );
}

const styles = StyleSheet.create({ centred: { alignItems: 'center', justifyContent: 'center' } });
