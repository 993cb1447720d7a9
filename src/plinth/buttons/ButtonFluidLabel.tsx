import { StyleSheet, View } from 'react-native';

import { ButtonFluidText, type ButtonFluidTextProps } from './ButtonFluidText';

/** What the bar does. It takes the room that the other pieces leave. */
export function ButtonFluidLabel(props: ButtonFluidTextProps) {
  return (
    <View style={styles.room}>
      <ButtonFluidText sizeMatch={['22']} {...props} />
    </View>
  );
}

const styles = StyleSheet.create({ room: { flex: 1 } });
