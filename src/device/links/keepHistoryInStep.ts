import { noop } from '@/common/functions/functions';

/** A phone has no addresses, so there is nothing to keep in step. */
export function keepHistoryInStep(): void {}

export function addEntryBelow(_path: string): void {}

export function hearStepsFirst(_listener: (steps: number) => boolean): () => void {
  return noop;
}

export function hearOtherSteps(_listener: (steps: number) => boolean): void {}

export async function waitForReplacedPages(): Promise<void> {}
