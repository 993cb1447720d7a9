/** The browser's own bars come and go as well; no keyboard is as low as they are. */
const LOWEST_KEYBOARD = 120;

/** A phone's browser says nothing of its keyboard, but the part of the page that one can see shrinks by it. */
export function getKeyboardHeight(): number {
  const visible = globalThis.visualViewport;
  if (visible?.scale !== 1) return 0;
  const hiddenHeight = document.documentElement.clientHeight - visible.height;
  return hiddenHeight >= LOWEST_KEYBOARD ? Math.round(hiddenHeight) : 0;
}

export function getKeyboardTop(): number {
  const visible = globalThis.visualViewport;
  return visible && getKeyboardHeight() > 0 ? visible.offsetTop + visible.height : Number.POSITIVE_INFINITY;
}

export function subscribeToKeyboard(onChange: () => void): () => void {
  const visible = globalThis.visualViewport;
  visible?.addEventListener('resize', onChange);
  return () => visible?.removeEventListener('resize', onChange);
}
