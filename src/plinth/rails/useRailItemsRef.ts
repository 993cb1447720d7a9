import { useRef } from 'react';
import type { HostInstance } from 'react-native';

/** The items of a rail by their position, so that they can be measured. */
export function useRailItemsRef() {
  return useRef(new Map<number, HostInstance>());
}

export type RailItemsRef = ReturnType<typeof useRailItemsRef>;
