import type { useReorderTelemetry } from '../useReorderTelemetry';
import type { parseConflictResults } from './parseConflictResults';

type Flags = Omit<ReturnType<typeof parseConflictResults>, 'conflictType' | 'reorderResult'>;
type Senders = Pick<
  ReturnType<typeof useReorderTelemetry>,
  'cannotReorderTelemetry' | 'maxDeliveryTelemetry' | 'missingMenuTelemetry' | 'dressingUnavailableTelemetry'
>;

/** Reports the gravest thing that speaks against an answer. */
export function handleConflictTelemetry(conflict: Flags & Senders): void {
  if (conflict.isCannotReorder) conflict.cannotReorderTelemetry();
  else if (conflict.isMaxDelivery) conflict.maxDeliveryTelemetry();
  else if (conflict.isMissingMenu) conflict.missingMenuTelemetry();
  else if (conflict.isDressingUnavailable) conflict.dressingUnavailableTelemetry();
}
