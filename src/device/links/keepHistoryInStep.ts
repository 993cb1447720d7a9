import { noop } from '@/common/functions/functions';

/** A phone has no addresses, so there is nothing to keep in step. */
export function keepHistoryInStep(): void {}

export function hearStepsFirst(_listener: (event: PopStateEvent) => void): () => void {
  return noop;
}
