import { use, useEffect } from 'react';

import { ModalOperationsContext } from './ModalContext';

/** Tells the modal context of a dialog while that is on the screen. */
export function useActiveModalRecord(isOnScreen: boolean, id?: string): void {
  const operations = use(ModalOperationsContext);
  useEffect(() => {
    if (!isOnScreen || !operations) return;
    const record = { id };
    operations.setActiveModal(record);
    return () => operations.resetActiveModal(record);
  }, [isOnScreen, id, operations]);
}
