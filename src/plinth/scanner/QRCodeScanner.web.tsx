import { frameLoop, type QRCamera, QRCanvas, rearCamera } from 'qr/dom.js';
import { useEffect, useEffectEvent, useRef } from 'react';

import type { QRCodeScannerProps } from './QRCodeScannerProps';

/** Has its own reader: few browsers can read codes, and the phone's package would load one from another server. */
export function QRCodeScanner({ onRequestPermissionResponse, onScanSuccess }: QRCodeScannerProps) {
  const video = useRef<HTMLVideoElement>(null);
  const reportGrant = useEffectEvent(() => onRequestPermissionResponse(true));
  const reportCode = useEffectEvent(onScanSuccess);

  useEffect(() => {
    if (!video.current) return;
    const player = video.current;
    const reader = new QRCanvas({}, { async: true });
    const closing = new AbortController();

    const read = (camera: QRCamera) => {
      // The guest may have left before the camera was ready.
      if (closing.signal.aborted) return camera.stop();
      reportGrant();
      const stopReading = frameLoop(async () => {
        const code = await camera.readFrame(reader, true);
        if (typeof code === 'string' && !closing.signal.aborted) reportCode(code);
      }, player);
      closing.signal.addEventListener('abort', () => {
        stopReading();
        camera.stop();
      });
    };
    // Without a camera or the permission to use it, the scanner stays empty.
    rearCamera(player).then(read, () => {});

    return () => closing.abort();
  }, []);

  return (
    <video
      ref={video}
      muted
      playsInline
      style={{ position: 'absolute', width: '100%', height: '100%', objectFit: 'cover' }}
    />
  );
}
