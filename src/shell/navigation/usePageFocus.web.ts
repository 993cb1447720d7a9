import { usePathname } from 'expo-router';
import { useEffect, useRef } from 'react';

import { useBrowserEventListener } from '@/device/useBrowserEventListener';
import { canTakeFocus, checkIfInReach } from '@/plinth/focus/findControls';
import { focusOnBeginning } from '@/plinth/focus/focusOnBeginning';

/**
 * Takes the keyboard's focus, which the screen reader follows, to each page that the guest opens: to its heading, or on
 * the way back to the control that they had used there. What takes the focus itself, such as a dialog, keeps it.
 */
export function usePageFocus(): void {
  const pathname = usePathname();
  /** The last control that was used on each page. */
  const controls = useRef(new Map<string, WeakRef<HTMLElement>>());
  const latest = useRef<Element>(null);
  /** Whether the browser's own button for back or forward was used last. */
  const isTravelling = useRef(false);

  const remember = () => {
    isTravelling.current = false;
    const control = document.activeElement;
    latest.current = control;
    if (control instanceof HTMLElement) controls.current.set(pathname, new WeakRef(control));
  };
  useBrowserEventListener(document, 'keydown', remember, { capture: true });
  useBrowserEventListener(document, 'click', remember, { capture: true });
  useBrowserEventListener(window, 'popstate', () => {
    isTravelling.current = true;
  });

  useEffect(() => {
    // The app's first page begins like any other page in a browser.
    if (!latest.current && !isTravelling.current) return;
    // A page that the guest leaves for the one below is gone by now, with the button that they pressed there.
    const isBack = isTravelling.current || !latest.current?.isConnected;
    return enterPage(isBack ? controls.current.get(pathname)?.deref() : undefined);
  }, [pathname]);
}

/** Keeps the focus where the page begins, also while the page loads, until something else takes it. */
function enterPage(control: HTMLElement | undefined): () => void {
  const enter = () => {
    const current = document.activeElement;
    if (current && !current.matches('body, main, h1') && checkIfInReach(current)) observer.disconnect();
    else if (control && canTakeFocus(control)) control.focus({ preventScroll: true });
    else focusOnBeginning();
  };
  // What takes the focus itself does so in the same moment, and goes first.
  const observer = new MutationObserver(() => queueMicrotask(enter));
  observer.observe(document.body, { childList: true, subtree: true });
  queueMicrotask(enter);
  return () => observer.disconnect();
}
