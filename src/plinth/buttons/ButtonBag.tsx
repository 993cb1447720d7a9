import { PixelRatio, StyleSheet, View } from 'react-native';

import { webOnlyStyles } from '@/device/platform/platform';

import { Icon } from '../icons/Icon';
import { BodyText } from '../text/texts';
import { COLORS } from '../theme/colors';
import { ELEVATIONS } from '../theme/elevations';
import { SIZES } from '../theme/sizes';
import { Button, type ButtonProps } from './Button';

export type ButtonBagProps = ButtonProps & { bagCount?: number };

/** A button that floats above a screen while the bag isn't empty. */
export function ButtonBag({ bagCount, style, ...props }: ButtonBagProps) {
  if (!bagCount) return null;
  return (
    <Button
      palette="lime"
      {...props}
      rightElement={() => <BagIcon bagCount={bagCount} />}
      style={[ELEVATIONS[12], style]}
    />
  );
}

/** A bag icon with the number of items in it. Like the number, it grows with the device's text size. */
export function BagIcon({ bagCount }: { bagCount: number }) {
  const size = SIZES[6] * PixelRatio.getFontScale();
  return (
    <View style={styles.bag}>
      <Icon name="IconBagFill" color={COLORS.GREEN_1} width={size} height={size} />
      <View style={styles.count}>
        <BodyText size={5} style={styles.number}>
          {bagCount > 9 ? '9+' : bagCount}
        </BodyText>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  bag: {
    marginLeft: SIZES[1],
    marginTop: -2,
    // Where a browser darkens pages by itself, the bag would turn white, and the number on it stay lime.
    ...webOnlyStyles({ colorScheme: 'only light' }),
  },
  count: { position: 'absolute', left: 0, right: 0, bottom: 1, alignItems: 'center' },
  number: { color: COLORS.LIME },
});
