import { noop } from '@/common/functions/functions';

/** Browsers keep to themselves who listens to a page: nothing is better than a guess. */
export function followScreenReader(_report: (isOn: boolean) => void): { remove: () => void } {
  return { remove: noop };
}
