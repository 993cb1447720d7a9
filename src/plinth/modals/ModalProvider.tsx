import { createContext, type PropsWithChildren, use, useEffect, useState } from 'react';

/** Keeps a list of the open dialogs, for components that must react to them. */
export function ModalProvider({ children }: PropsWithChildren) {
  const [modals, setModals] = useState<readonly ActiveModal[]>([]);
  // These functions stay the same while the provider is mounted.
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
  /** Removes the given dialog from the list; the one below is active again. Without an argument, it removes all. */
  resetActiveModal: (modal?: ActiveModal) => void;
};

export type ModalContextValue = ModalOperations & {
  /** The uppermost dialog. */
  activeModal?: ActiveModal;
  hasActiveModal: boolean;
};

export const ModalContext = createContext<ModalContextValue | undefined>(undefined);

/** The functions have their own context, so that a dialog doesn't render again when another one opens. */
const ModalOperationsContext = createContext<ModalOperations | undefined>(undefined);

/** Gives the open dialogs; undefined outside a `ModalProvider`. */
export function useModalContext(): ModalContextValue | undefined {
  return use(ModalContext);
}

/** Adds a dialog to the modal context while it is on the screen. */
export function useActiveModalRecord(isOnScreen: boolean, id?: string): void {
  const operations = use(ModalOperationsContext);
  useEffect(() => {
    if (!isOnScreen || !operations) return;
    const record = { id };
    operations.setActiveModal(record);
    return () => operations.resetActiveModal(record);
  }, [isOnScreen, id, operations]);
}
