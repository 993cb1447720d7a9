import type { RefObject } from 'react';
import type { HostInstance } from 'react-native';

/** The side of its trigger on which a floating view stands. */
export type Placement = 'top' | 'right' | 'bottom' | 'left';

/** Where a view is in the window. */
export type WindowMeasurement = { x: number; y: number; width: number; height: number };

/** Answers at once, so that a floating view stands in its place before the frame is drawn. */
export function measureElementInWindow(ref: RefObject<HostInstance | null>): WindowMeasurement | undefined {
  return ref.current?.getBoundingClientRect();
}
