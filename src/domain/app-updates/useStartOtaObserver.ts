import { useEffect } from 'react';
import { AppState } from 'react-native';

import { useOtaMachine } from './OtaMachineContext';

/** Makes up for the check that fell due while the app was in the background. */
export function useStartOtaObserver(): void {
  const otaMachineRef = useOtaMachine();

  useEffect(() => {
    const subscription = AppState.addEventListener('change', (state) => {
      if (state === 'active') otaMachineRef.send({ type: 'FOREGROUND' });
    });
    return () => subscription.remove();
  }, [otaMachineRef]);
}
