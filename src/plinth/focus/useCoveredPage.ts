import { type RefObject, useLayoutEffect } from 'react';
import type { HostInstance } from 'react-native';

const layers: Element[] = [];
const covered = new Set<HTMLElement>();

/** Makes everything below the top layer inert. Elements that open above it, such as a payment's check, stay usable. */
function update(): void {
  for (const element of covered) element.inert = false;
  covered.clear();
  for (let below = layers.at(-1)?.previousElementSibling; below; below = below.previousElementSibling) {
    if (!(below instanceof HTMLElement) || below.inert) continue;
    below.inert = true;
    covered.add(below);
  }
}

/** For browsers: makes the page below a window unreachable for the pointer, the keyboard and the screen reader. */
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
