import { noop } from '@/common/functions/functions';

/** A phone shows no title beside the app's own. */
export function useDocumentTitle(): (screenTitle: string | undefined) => void {
  return noop;
}
