/*
 * Centers the icon vertically in the row, however tall the texts become.
 */
import { StyleSheet } from 'react-native';

import { Icon } from '../../icons/Icon';

export function GiftCardOrderCardIcon() {
  return <Icon name="IconPromo" style={styles.icon} />;
}

const styles = StyleSheet.create({ icon: { alignSelf: 'center' } });
