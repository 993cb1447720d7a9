import { type RefObject, useEffect, useRef } from 'react';
import type { HostInstance } from 'react-native';

import { getBrowserElement } from '@/device/platform/platform';

const steps: Readonly<Record<string, number>> = { ArrowRight: 1, ArrowDown: 1, ArrowLeft: -1, ArrowUp: -1 };

function findRadios(group: Element): HTMLElement[] {
  const radios = group.querySelectorAll<HTMLElement>('[role="radio"], [role="menuitem"]');
  return [...radios].filter((radio) => !radio.matches(':disabled, [aria-disabled="true"]'));
}

const checkIfChosen = (radio: HTMLElement) => radio.matches('[aria-checked="true"], [aria-current="true"]');

/** Makes the tab key stop at the chosen radio, or at the first one if none is chosen. */
function setTabStop(group: Element): void {
  const radios = findRadios(group);
  const focused = radios.find((radio) => radio === document.activeElement);
  const stop = focused ?? radios.findLast(checkIfChosen) ?? radios[0];
  for (const radio of radios) {
    const tabIndex = radio === stop ? 0 : -1;
    if (radio.tabIndex !== tabIndex) radio.tabIndex = tabIndex;
  }
}

/**
 * Makes a group of radios, or a menu, a single stop for the tab key; the arrow keys move inside it. Pass the returned
 * ref to the group. By default, an arrow key also chooses. Turn that off where choosing closes the group.
 */
export function useRadioKeys({ arrowsChoose = true } = {}): RefObject<HostInstance | null> {
  const ref = useRef<HostInstance>(null);

  useEffect(() => {
    const group = getBrowserElement(ref.current);
    if (!group) return;
    const handleKey = (event: KeyboardEvent) => {
      const { key, target, defaultPrevented } = event;
      const step = steps[key];
      const radios = findRadios(group);
      const current = target instanceof HTMLElement ? radios.indexOf(target) : -1;
      if (!step || current < 0 || defaultPrevented) return;
      event.preventDefault();
      const next = radios.at((current + step) % radios.length);
      next?.focus();
      if (arrowsChoose) next?.click();
    };
    const update = () => setTabStop(group);
    const observer = new MutationObserver(update);
    const attributeFilter = ['aria-checked', 'aria-current', 'aria-disabled', 'tabindex'];
    observer.observe(group, { subtree: true, childList: true, attributeFilter });
    update();
    const listening = new AbortController();
    for (const event of ['focusin', 'focusout']) group.addEventListener(event, update, listening);
    group.addEventListener('keydown', handleKey, listening);
    return () => {
      observer.disconnect();
      listening.abort();
    };
  }, [arrowsChoose]);

  return ref;
}
