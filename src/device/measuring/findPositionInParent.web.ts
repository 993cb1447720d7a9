import type { HostInstance } from 'react-native';

import type { LayoutPosition } from './findPositionInParent';

/**
 * The browser's `measureLayout` counts from the visible top of a scrolled parent, the phone's from its content's top.
 */
export async function findPositionInParent(parent: HostInstance, child: HostInstance): Promise<LayoutPosition> {
  const parentBox = parent.getBoundingClientRect();
  const childBox = child.getBoundingClientRect();
  return {
    x: childBox.left - parentBox.left + parent.scrollLeft,
    y: childBox.top - parentBox.top + parent.scrollTop,
  };
}
