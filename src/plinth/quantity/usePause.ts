import { useNavigation } from 'expo-router';
import { useEffect, useEffectEvent } from 'react';
import { AppState } from 'react-native';

/** Runs the newest `action` once `delay` ms have passed without another `change`; without a delay, never. */
export function usePause(delay: number | undefined, change: unknown, action: () => void): void {
  const run = useEffectEvent(action);

  // biome-ignore lint/correctness/useExhaustiveDependencies: each change starts the pause anew
  useEffect(() => {
    if (delay === undefined) return;
    const timer = setTimeout(() => run(), delay);
    return () => clearTimeout(timer);
  }, [delay, change]);
}

/**
 * The same for what a guest is choosing. The pause ends when the guest opens another screen, as this one may load anew
 * afterwards, and when they leave the app, as it may be closed.
 */
export function useChoicePause(delay: number | undefined, change: unknown, action: () => void): void {
  usePause(delay, change, action);

  const navigation = useNavigation();
  const leave = useEffectEvent(() => {
    if (delay !== undefined) action();
  });
  useEffect(() => navigation.addListener('blur', () => leave()), [navigation]);
  useEffect(() => {
    const subscription = AppState.addEventListener('change', (next) => {
      if (next === 'background') leave();
    });
    return () => subscription.remove();
  }, []);
}
