import { useNavigationContainerRef, usePathname } from 'expo-router';
import { useEffect, useEffectEvent, useRef } from 'react';

import { useBrowserEventListener } from '@/device/useBrowserEventListener';
import { LONGEST_READ_MS } from '@/order-api/requests';
import { canTakeFocus, checkIfInReach } from '@/plinth/focus/findControls';
import { focusOnBeginning } from '@/plinth/focus/focusOnBeginning';

const CONTROLS = 'a, button, input, select, textarea, [tabindex="0"]';

/** Tells whether the control is there. */
type FocusOnControl = () => boolean;

/**
 * Takes the keyboard's focus, which the screen reader follows, to each page that the guest opens: to its heading, or on
 * the way back to the control that they had used there. What takes the focus itself, such as a dialog, keeps it.
 */
export function usePageFocus(): void {
  const pathname = usePathname();
  const navigation = useNavigationContainerRef();
  /** A dish, for one, can be opened again later, and then begins at its heading. So its address isn't enough. */
  const getPage = (path: string) => `${(navigation.getCurrentRoute() as { key: string } | undefined)?.key} ${path}`;
  /** The last control that was used on each page. */
  const controls = useRef(new Map<string, FocusOnControl>());
  const latest = useRef<Element>(null);
  /** Whether the browser's own button for back or forward was used last. */
  const isTravelling = useRef(false);

  const remember = ({ target }: Event) => {
    isTravelling.current = false;
    // Some browsers don't focus a button that is clicked.
    const element = target instanceof Element ? target : document.body;
    const control = element.closest<HTMLElement>(CONTROLS);
    latest.current = control ?? element;
    if (control) controls.current.set(getPage(pathname), recall(control));
  };
  useBrowserEventListener(document, 'keydown', remember, { capture: true });
  useBrowserEventListener(document, 'click', remember, { capture: true });
  useBrowserEventListener(window, 'popstate', () => {
    isTravelling.current = true;
  });

  const enter = useEffectEvent((path: string) => {
    // The app's first page begins like any other page in a browser.
    if (!latest.current && !isTravelling.current) return;
    // A page that the guest leaves for the one below is gone by now, with the button that they pressed there.
    const isBack = isTravelling.current || !latest.current?.isConnected;
    return enterPage(isBack ? controls.current.get(getPage(path)) : undefined);
  });
  useEffect(() => enter(pathname), [pathname]);
}

/** Focuses on a control again, also when its page has loaded anew and shows another one in its place. */
function recall(control: HTMLElement): FocusOnControl {
  const getName = (element: Element) => element.getAttribute('aria-label') ?? element.textContent;
  const name = getName(control);
  const findEquals = () =>
    [...document.querySelectorAll<HTMLElement>(CONTROLS)].filter((found) => getName(found) === name);
  const index = findEquals().indexOf(control);
  const reference = new WeakRef(control);
  return () => {
    const known = reference.deref();
    const found = known?.isConnected ? known : findEquals()[index];
    if (!found || !canTakeFocus(found)) return false;
    // A page that has loaded anew begins at its top, where the control may be out of sight.
    if (found !== document.activeElement) found.focus({ preventScroll: found === known });
    return true;
  };
}

/**
 * Keeps the focus where the page begins, or on the control, also while the page loads and draws itself anew. This ends
 * as soon as something else takes the focus, or the guest touches or scrolls the page, and at the latest when a page that
 * still loads has given up. Otherwise, it could interrupt a screen reader later.
 */
function enterPage(focusOnControl?: FocusOnControl): () => void {
  let place: Element | null = null;
  const enter = () => {
    const current = document.activeElement;
    if (current && current !== place && !current.matches('body, main, h1') && checkIfInReach(current)) return end();
    if (!focusOnControl?.()) focusOnBeginning();
    place = document.activeElement;
  };
  // What takes the focus itself does so in the same moment, and goes first.
  const look = () => queueMicrotask(() => signal.aborted || enter());
  const observer = new MutationObserver(look);
  const listening = new AbortController();
  const { signal } = listening;
  const end = () => {
    observer.disconnect();
    listening.abort();
    clearTimeout(timer);
  };
  const timer = setTimeout(end, LONGEST_READ_MS);

  observer.observe(document.body, { childList: true, subtree: true });
  document.addEventListener('focusin', look, { signal });
  for (const event of ['pointerdown', 'wheel']) {
    document.addEventListener(event, end, { signal, capture: true, passive: true });
  }
  look();
  return end;
}
