/** The browser's own bars also appear and disappear, but they are lower than any keyboard. */
const LOWEST_KEYBOARD = 120;

/** A phone's browser doesn't report its keyboard. But the visible part of the page shrinks by the keyboard's height. */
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
