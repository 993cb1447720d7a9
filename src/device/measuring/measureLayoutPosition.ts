import type { RefObject } from 'react';
import type { HostInstance } from 'react-native';

import { findPositionInParent, type LayoutPosition } from './findPositionInParent';

/** Where a view lies in one that holds it, however far that is scrolled; nothing when the platform can't tell. */
export async function measureLayoutPosition(
  parentRef: RefObject<HostInstance | null>,
  childRef: RefObject<HostInstance | null>,
): Promise<LayoutPosition | undefined> {
  if (!parentRef.current || !childRef.current) throw new Error('Missing parent or child reference.');
  return findPositionInParent(parentRef.current, childRef.current);
}
