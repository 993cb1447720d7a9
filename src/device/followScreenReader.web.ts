import { noop } from '@/common/functions/functions';

/** Browsers don't reveal whether a screen reader is on, so this reports nothing rather than a guess. */
export function followScreenReader(_report: (isOn: boolean) => void): { remove: () => void } {
  return { remove: noop };
}
