import { useFocusEffect } from 'expo-router';
import { type RefObject, useCallback, useEffectEvent } from 'react';
import { BackHandler, type HostInstance } from 'react-native';

export interface CloseRequestOptions {
  /** Whether the browser's Back closes only this. Otherwise, it leaves the page. */
  closesOnBack?: boolean;
}

/** While something is open inside a screen, the system's back action closes that, not the screen. */
export function useCloseRequest(
  _region: RefObject<HostInstance | null>,
  isOpen: boolean,
  close?: () => void,
  _options?: CloseRequestOptions,
): void {
  const handleBack = useEffectEvent(() => {
    close?.();
    return close !== undefined;
  });

  useFocusEffect(
    // `useFocusEffect` runs again whenever it gets another function.
    useCallback(() => {
      if (!isOpen) return;
      const subscription = BackHandler.addEventListener('hardwareBackPress', () => handleBack());
      return () => subscription.remove();
    }, [isOpen]),
  );
}
