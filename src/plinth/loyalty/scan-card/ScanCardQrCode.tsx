/*
 * Draws a text as a QR code on a white hexagon, and logs a failure to encode it instead of
 * throwing.
 */
import { StyleSheet, View } from 'react-native';
import QRCode from 'react-native-qrcode-svg';

import { logger } from '@/common/logger/logger';

import { Icon } from '../../icons/Icon';
import { COLORS } from '../../theme/colors';
import { OPACITY } from '../../theme/opacity';
import { SIZES } from '../../theme/sizes';

const SIZE = 200;
/**
 * Serves as the box's padding and, taken off twice, in the code's size; change it in one place
 * only and the code no longer fits the box.
 */
const PADDING = SIZES[11];

export type ScanCardQrCodeProps = {
  /** What the code says. */
  value: string;
};

export function ScanCardQrCode({ value }: ScanCardQrCodeProps) {
  return (
    <View role="img" aria-label="QR code" style={styles.box}>
      <View style={styles.hexagon}>
        <Icon name="IconQrCodeHexagon" width="100%" height="100%" color={COLORS.WHITE} />
      </View>
      <View style={styles.code}>
        <QRCode
          value={value}
          size={SIZE - 2 * PADDING}
          color={COLORS.BLACK}
          backgroundColor={OPACITY.TRANSPARENT}
          // A text too long for a code, or none, must not take the screen down.
          onError={(error: unknown) => logger.error(error)}
        />
      </View>
    </View>
  );
}

/**
 * The hexagon is taken out of the layout to fill the box, and zIndex keeps the code above it.
 */
const styles = StyleSheet.create({
  box: { width: SIZE, height: SIZE, marginTop: 'auto', padding: PADDING, borderRadius: SIZE },
  hexagon: StyleSheet.absoluteFill,
  code: { zIndex: 1 },
});
