import { useEffect, useEffectEvent, useRef, useSyncExternalStore } from 'react';
import { AppState } from 'react-native';

interface Options {
  /** Runs each time the app comes back to the foreground. */
  onVisible?: () => void;
  /** Keeps `onVisible` from running. */
  pause?: boolean;
}

function follow(onChange: () => void) {
  const subscription = AppState.addEventListener('change', onChange);
  return () => subscription.remove();
}

/** Whether the app is in front of the guest: "active" when it is. */
export function useAppState({ onVisible, pause = false }: Options = {}): string {
  // React renders this at once. A state of its own would come too late: a browser that keeps the page in its memory
  // freezes it right after it has told the page that it is hidden.
  const appState: string = useSyncExternalStore(follow, () => AppState.currentState ?? 'active');

  const last = useRef(appState);
  const comeBack = useEffectEvent(() => !pause && onVisible?.());
  useEffect(() => {
    if (appState === 'active' && last.current !== 'active') comeBack();
    last.current = appState;
  }, [appState]);

  return appState;
}
