import { createContext, type PropsWithChildren, use, useEffect, useState } from 'react';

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

/** A dialog that is on the screen. */
type ActiveModal = { id?: string };

type ModalOperations = {
  setActiveModal: (modal: ActiveModal) => void;
  /** Forgets the given dialog; the one that lies below it, if any, is active again. Without one it forgets them all. */
  resetActiveModal: (modal?: ActiveModal) => void;
};

export type ModalContextValue = ModalOperations & {
  /** The uppermost one. */
  activeModal?: ActiveModal;
  hasActiveModal: boolean;
};

export const ModalContext = createContext<ModalContextValue | undefined>(undefined);

/** Apart from the rest, so that no dialog is drawn again because another one opens. */
const ModalOperationsContext = createContext<ModalOperations | undefined>(undefined);

/** What is known of the dialogs on the screen; nothing outside of a `ModalProvider`. */
export function useModalContext(): ModalContextValue | undefined {
  return use(ModalContext);
}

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
