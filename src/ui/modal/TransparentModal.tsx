import { useTelemetry } from '@/domain/telemetry/telemetry';
import { TransparentModal as Frame, type TransparentModalProps } from '@/plinth/modals';

/** The frame of a route that lies over another: it reports when the guest closes it. */
export function TransparentModal({ onClose, ...props }: TransparentModalProps) {
  const { track } = useTelemetry();
  return (
    <Frame
      {...props}
      onClose={() => {
        track('modal.close');
        onClose?.();
      }}
    />
  );
}
