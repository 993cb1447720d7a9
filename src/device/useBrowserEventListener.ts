import { type RefObject, useEffect, useEffectEvent } from 'react';
import { Platform } from 'react-native';

type Target = Pick<EventTarget, 'addEventListener' | 'removeEventListener'>;

/** Calls the newest handler for an event of the browser's window or of an element. On a phone, it does nothing. */
export function useBrowserEventListener<Name extends keyof WindowEventMap>(
  target: Target | RefObject<unknown> | null | undefined,
  eventName: Name,
  handler: (event: WindowEventMap[Name]) => void,
  options?: AddEventListenerOptions,
  disabled = false,
): void {
  const handle = useEffectEvent(handler);
  const { capture, once, passive } = options ?? {};

  useEffect(() => {
    const element = target && 'current' in target ? (target.current as Target | null) : target;
    if (Platform.OS !== 'web' || disabled || !element) return;
    const listener = (event: Event) => handle(event as WindowEventMap[Name]);
    element.addEventListener(eventName, listener, { capture, once, passive });
    return () => element.removeEventListener(eventName, listener, { capture });
  }, [target, eventName, disabled, capture, once, passive]);
}
