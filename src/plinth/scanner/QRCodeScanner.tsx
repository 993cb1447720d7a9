import { CameraView, useCameraPermissions } from 'expo-camera';
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet } from 'react-native';

import { useAppState } from '@/device/useAppState';

import type { QRCodeScannerProps } from './QRCodeScannerProps';

const onlyQrCodes = { barcodeTypes: ['qr' as const] };

/** Asks for the camera, and shows its picture in the whole parent. Until the guest agrees, nothing is drawn. */
export function QRCodeScanner({ onRequestPermissionResponse, onScanSuccess }: QRCodeScannerProps) {
  const [permission, , readPermission] = useCameraPermissions({ request: true });
  // The guest may come back from the phone's settings, where they have allowed it.
  useAppState({ onVisible: readPermission });
  const reportGrant = useEffectEvent(() => onRequestPermissionResponse(true));
  useEffect(() => {
    if (permission?.granted) reportGrant();
  }, [permission]);

  if (!permission?.granted) return null;
  return (
    <CameraView
      barcodeScannerSettings={onlyQrCodes}
      onBarcodeScanned={({ data }) => onScanSuccess(data)}
      style={StyleSheet.absoluteFill}
    />
  );
}
