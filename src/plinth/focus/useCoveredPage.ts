import { type RefObject, useLayoutEffect } from 'react';
import type { HostInstance } from 'react-native';

const layers: Element[] = [];
const covered = new Set<HTMLElement>();

/** What lies below the uppermost layer is out of reach; what opens above it, a payment's check for example, is not. */
function update(): void {
  for (const element of covered) element.inert = false;
  covered.clear();
  for (let below = layers.at(-1)?.previousElementSibling; below; below = below.previousElementSibling) {
    if (!(below instanceof HTMLElement) || below.inert) continue;
    below.inert = true;
    covered.add(below);
  }
}

/** For the browser: takes the page below a window away from pointer, keyboard and screen reader. */
export function useCoveredPage(window: RefObject<HostInstance | null>, isOpen: boolean): void {
  useLayoutEffect(() => {
    const element: unknown = window.current;
    const layer = element instanceof Element && element.closest('body > *');
    if (!isOpen || !layer) return;
    layers.push(layer);
    update();
    return () => {
      layers.splice(layers.indexOf(layer), 1);
      update();
    };
  }, [window, isOpen]);
}
