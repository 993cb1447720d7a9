import { useNavigation } from 'expo-router';
import { useEffect, useEffectEvent } from 'react';

/** Calls the newest `action` when a control unmounts with its whole screen, but not when it unmounts alone. */
export function useScreenExit(action: () => unknown): void {
  const navigation = useNavigation();
  const leave = useEffectEvent(() => {
    if (!navigation.isFocused()) action();
  });
  useEffect(() => () => leave(), []);
}
