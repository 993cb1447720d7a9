import type { ReactNode } from 'react';

export type OverlayProps = {
  show?: boolean;
  /** Called for a press anywhere but on the content, for the system's back action and for Escape. */
  dismiss: () => void;
  /** What floats: place it with `AutomaticallyPlacedView`. */
  children: ReactNode;
};
