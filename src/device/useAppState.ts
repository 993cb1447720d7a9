import { useEffect, useEffectEvent, useState } from 'react';
import { AppState } from 'react-native';

interface Options {
  /** Runs each time the app comes back to the foreground. */
  onVisible?: () => void;
  /** Keeps `onVisible` from running. */
  pause?: boolean;
}

/** Whether the app is in front of the guest: "active" when it is. */
export function useAppState({ onVisible, pause = false }: Options = {}): string {
  const [appState, setAppState] = useState<string>(AppState.currentState ?? 'active');

  const follow = useEffectEvent((next: string) => {
    setAppState(next);
    if (next === 'active' && appState !== 'active' && !pause) onVisible?.();
  });

  useEffect(() => {
    const subscription = AppState.addEventListener('change', (next) => follow(next));
    return () => subscription.remove();
  }, []);

  return appState;
}
