import { createContext, use } from 'react';

/** A dialog that is on the screen. */
export type ActiveModal = { id?: string };

export type ModalOperations = {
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
export const ModalOperationsContext = createContext<ModalOperations | undefined>(undefined);

/** What is known of the dialogs on the screen; nothing outside of a `ModalProvider`. */
export function useModalContext(): ModalContextValue | undefined {
  return use(ModalContext);
}
