export type QRCodeScannerProps = {
  /** Only ever told true: who refuses the camera says nothing. */
  onRequestPermissionResponse: (isGranted: boolean) => void;
  /** Called for every reading: a code that is held still comes again and again. */
  onScanSuccess: (text: string) => void;
};
