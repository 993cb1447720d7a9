import { useNavigation } from 'expo-router';
import { useEffect, useRef } from 'react';

/** Gives a function that tells whether the calling component is still there. */
export function useCheckIfMounted(): () => boolean {
  const isMounted = useRef(false);
  useEffect(() => {
    isMounted.current = true;
    return () => {
      isMounted.current = false;
    };
  }, []);
  return () => isMounted.current;
}

/**
 * Gives a function that tells whether the guest is still on the screen on which they pressed. Ask it before a late answer
 * opens or closes a screen. When Back has closed the screen, and it was opened again, the router takes it for the old one.
 */
export function useCheckIfStillHere(): () => boolean {
  const navigation = useNavigation();
  const checkIfMounted = useCheckIfMounted();
  return () => checkIfMounted() && navigation.isFocused();
}
