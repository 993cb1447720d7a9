import { noop } from '@/common/functions/functions';

/** A phone has no page title, so this does nothing. */
export function useDocumentTitle(): (screenTitle: string | undefined) => void {
  return noop;
}
