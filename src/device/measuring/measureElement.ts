import type { RefObject } from 'react';
import type { HostInstance } from 'react-native';

export type ElementMeasurement = {
  /** The position in the parent. */
  x: number;
  y: number;
  width: number;
  height: number;
  /** The position on the screen. */
  pageX: number;
  pageY: number;
};

export async function measureElement(ref: RefObject<HostInstance | null>): Promise<ElementMeasurement> {
  const element = ref.current;
  if (!element) throw new Error('Missing element reference.');
  return new Promise((resolve) => {
    element.measure((x, y, width, height, pageX, pageY) => resolve({ x, y, width, height, pageX, pageY }));
  });
}
