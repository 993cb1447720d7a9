import type { HostInstance } from 'react-native';

import type { LayoutPosition } from './findPositionInParent';

/** The browser's `measureLayout` counts from what a scrolled parent shows, the phone's from where its content begins. */
export async function findPositionInParent(parent: HostInstance, child: HostInstance): Promise<LayoutPosition> {
  const parentBox = parent.getBoundingClientRect();
  const childBox = child.getBoundingClientRect();
  return {
    x: childBox.left - parentBox.left + parent.scrollLeft,
    y: childBox.top - parentBox.top + parent.scrollTop,
  };
}
