import { noop } from '@/common/functions/functions';

/** A page can't stop a browser's back button. */
export function handleHardwareBackButtonPress(_handler: () => boolean): () => void {
  return noop;
}
