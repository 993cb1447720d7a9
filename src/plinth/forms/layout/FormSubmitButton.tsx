import { StyleSheet, View } from 'react-native';

import { Button, type ButtonProps } from '../../buttons/Button';
import { SIZES } from '../../theme/sizes';

/** A large button with room above. Its `style` counts for that room too: a width has to hold for both. */
export function FormSubmitButton(props: ButtonProps) {
  return (
    <View style={[styles.room, props.style]}>
      <Button size="large" {...props} />
    </View>
  );
}

const styles = StyleSheet.create({ room: { paddingTop: SIZES[10] } });
