import type { ReactNode } from 'react';

/** Where the label stands; it moves there from where it stood before. */
export type MovingLabelProps = { x: number; y: number; scale: number; children: ReactNode };
