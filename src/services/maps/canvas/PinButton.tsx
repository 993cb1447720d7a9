import { Pressable, StyleSheet } from 'react-native';
import type { SingleImageSource } from '@/plinth/images/ImageSource';
import { PlatformImage } from '@/plinth/images/PlatformImage';
import { focusRing } from '@/plinth/theme/focusRing';

import type { PlacedPin } from '../MapPin';
import { PIN_SIZE } from '../pins/PIN_IMAGES';

interface PinButtonProps {
  pin: PlacedPin;
  picture: SingleImageSource | undefined;
  onPress: (pinId: string) => void;
}

/** A pin of the browser's map, whose tip is where the button stands. */
export function PinButton({ pin, picture, onPress }: PinButtonProps) {
  return (
    <Pressable role="button" aria-label={pin.name || pin.address} onPress={() => onPress(pin.id)} style={styles.button}>
      <PlatformImage source={picture} contentFit="contain" priority="high" style={styles.picture} />
    </Pressable>
  );
}

/** A thumb needs more room than the picture takes. */
const WIDTH = 44;

const styles = StyleSheet.create({
  button: {
    ...focusRing,
    position: 'absolute',
    left: -WIDTH / 2,
    bottom: 0,
    width: WIDTH,
    height: WIDTH,
    alignItems: 'center',
    justifyContent: 'flex-end',
    borderRadius: WIDTH / 2,
  },
  picture: { width: PIN_SIZE, height: PIN_SIZE },
});
