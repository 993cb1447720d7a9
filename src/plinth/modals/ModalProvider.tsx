import { type PropsWithChildren, useState } from 'react';

import { type ActiveModal, ModalContext, type ModalOperations, ModalOperationsContext } from './ModalContext';

/** Knows which dialogs are on the screen, for what has to make room for them. */
export function ModalProvider({ children }: PropsWithChildren) {
  const [modals, setModals] = useState<readonly ActiveModal[]>([]);
  // One and the same for the provider's whole life.
  const [operations] = useState<ModalOperations>(() => ({
    setActiveModal: (modal) => setModals((others) => [...others, modal]),
    resetActiveModal: (modal) => setModals((others) => (modal ? others.filter((other) => other !== modal) : [])),
  }));
  const activeModal = modals.at(-1);
  return (
    <ModalOperationsContext value={operations}>
      <ModalContext value={{ ...operations, activeModal, hasActiveModal: activeModal !== undefined }}>
        {children}
      </ModalContext>
    </ModalOperationsContext>
  );
}
