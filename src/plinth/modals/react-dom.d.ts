declare module 'react-dom' {
  import type { ReactNode, ReactPortal } from 'react';

  /** Draws into another element of the page. */
  export function createPortal(children: ReactNode, container: Element): ReactPortal;
}
