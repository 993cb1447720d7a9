import type { ReactNode } from 'react';

export type OverlayProps = {
  show?: boolean;
  /** Is called for a press outside the content, for the system's back action and for Escape. */
  dismiss: () => void;
  /** The floating content. Place it with `AutomaticallyPlacedView`. */
  children: ReactNode;
};
