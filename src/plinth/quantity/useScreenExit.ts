import { useNavigation } from 'expo-router';
import { useEffect, useEffectEvent } from 'react';

/** Runs the newest `action` when a control goes with its whole screen, not when it goes alone, with its line item. */
export function useScreenExit(action: () => unknown): void {
  const navigation = useNavigation();
  const leave = useEffectEvent(() => {
    if (!navigation.isFocused()) action();
  });
  useEffect(() => () => leave(), []);
}
