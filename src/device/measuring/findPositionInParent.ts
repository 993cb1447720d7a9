import type { HostInstance } from 'react-native';

export type LayoutPosition = { x: number; y: number };

export function findPositionInParent(parent: HostInstance, child: HostInstance): Promise<LayoutPosition | undefined> {
  return new Promise((resolve) => {
    child.measureLayout(
      parent,
      (x, y) => resolve({ x, y }),
      () => resolve(undefined),
    );
  });
}
