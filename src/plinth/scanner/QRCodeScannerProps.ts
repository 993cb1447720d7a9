export type QRCodeScannerProps = {
  /** Called with true when the guest allows the camera. A refusal isn't reported. */
  onRequestPermissionResponse: (isGranted: boolean) => void;
  /** Called for every reading, so repeatedly while the camera sees the same code. */
  onScanSuccess: (text: string) => void;
};
