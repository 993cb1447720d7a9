/** The side of its trigger on which a floating view stands. */
export type Placement = 'top' | 'right' | 'bottom' | 'left';

/** Where a view is in the window. */
export type WindowMeasurement = { x: number; y: number; width: number; height: number };
