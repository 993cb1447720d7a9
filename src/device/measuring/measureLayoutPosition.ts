import type { RefObject } from 'react';
import type { HostInstance } from 'react-native';

import { findPositionInParent, type LayoutPosition } from './findPositionInParent';

/** A view's position in one of its parents, however far that is scrolled; undefined when the platform can't tell. */
export async function measureLayoutPosition(
  parentRef: RefObject<HostInstance | null>,
  childRef: RefObject<HostInstance | null>,
): Promise<LayoutPosition | undefined> {
  if (!parentRef.current || !childRef.current) throw new Error('Missing parent or child reference.');
  return findPositionInParent(parentRef.current, childRef.current);
}
