import type { RefObject } from 'react';
import type { HostInstance } from 'react-native';

import type { WindowMeasurement } from './Placement';

/** Answers at once, so that a floating view stands in its place before the frame is drawn. */
export function measureElementInWindow(ref: RefObject<HostInstance | null>): WindowMeasurement | undefined {
  return ref.current?.getBoundingClientRect();
}
