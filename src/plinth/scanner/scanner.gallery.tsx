/*
 * Shows the scanner in a fixed window with a button that opens and cancels it. The scanner is
 * mounted only while `isOpen` is true, and its callbacks write to the message below the window.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '../buttons/Button';
import { Specimen, Specimens } from '../gallery/Specimens';
import { BodyText } from '../text/texts';
import { COLORS } from '../theme/colors';
import { QRCodeScanner } from './QRCodeScanner';

export const title = 'Scanner';

export default function ScannerGallery() {
  const [isOpen, setIsOpen] = useState(false);
  const [message, setMessage] = useState('Nothing read yet.');
  // Closing unmounts the scanner, which ends the reading. Without it, the same code would be
  // reported again for as long as the camera saw it.
  const close = (text: string) => {
    setMessage(`Read: ${text}`);
    setIsOpen(false);
  };
  return (
    <Specimens title="QR-code scanner">
      <Specimen label="closes with the first code">
        <View style={styles.window}>
          {isOpen && (
            <QRCodeScanner onRequestPermissionResponse={() => setMessage('Hold steady.')} onScanSuccess={close} />
          )}
        </View>
        <BodyText size={4}>{message}</BodyText>
        <Button onPress={() => setIsOpen(!isOpen)}>{isOpen ? 'Cancel' : 'Scan'}</Button>
      </Specimen>
    </Specimens>
  );
}

const styles = StyleSheet.create({ window: { width: 320, height: 320, backgroundColor: COLORS.BLACK } });
