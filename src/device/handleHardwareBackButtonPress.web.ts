import { noop } from '@/common/functions/functions';

/** A browser's back button can't be held up. */
export function handleHardwareBackButtonPress(_handler: () => boolean): () => void {
  return noop;
}
