import type { ReactNode } from 'react';

/** The label's position. When it changes, the label moves there. */
export type MovingLabelProps = { x: number; y: number; scale: number; children: ReactNode };
