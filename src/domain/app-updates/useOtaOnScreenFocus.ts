import { useIsFocused } from 'expo-router';
import { useEffect } from 'react';

import { useOtaMachine } from './OtaMachineContext';

/** Looks for an update whenever the caller's screen gets focus, unless that was done a moment ago. */
export function useOtaOnScreenFocus(): void {
  const otaMachineRef = useOtaMachine();
  const isFocused = useIsFocused();

  useEffect(() => {
    if (isFocused) otaMachineRef.send({ type: 'CHECK' });
  }, [otaMachineRef, isFocused]);
}
