import { useEffect } from 'react';
import { getStoredText } from '@/device/storage/getStoredText';
import { setStoredText } from '@/device/storage/setStoredText';
import { useIsLoggedIn } from '@/domain/session/useIsLoggedIn';
import { useIsLoggingIn } from '@/domain/session/useIsLoggingIn';
import type { Telemetry } from '@/domain/telemetry/TelemetryContext';
import { useTelemetry } from '@/domain/telemetry/useTelemetry';
import { datadog } from '@/services/monitoring/datadog';

import { checkIfEmployee } from './checkIfEmployee';
import { useCustomerData } from './useCustomerData';

const FIRST_OPEN_KEY = 'first_open';
const LAST_SESSION_KEY = 'last_session';

function trackOpening(userId: string, track: Telemetry['track']): void {
  const now = new Date().toISOString();
  if (!getStoredText(FIRST_OPEN_KEY)) {
    track('app.first_open', { userId });
    setStoredText(FIRST_OPEN_KEY, now);
  }
  track('app.session', { userId, lastSession: getStoredText(LAST_SESSION_KEY) ?? '' });
  setStoredText(LAST_SESSION_KEY, now);
}

/** Reports who uses the app, as soon as that is known and whenever it changes. */
export function useCustomerTelemetry(): void {
  const { isInitialized, track } = useTelemetry();
  const { customer } = useCustomerData();
  const isLoggingIn = useIsLoggingIn();
  const isLoggedIn = useIsLoggedIn();

  const userId = customer.id ?? '';
  const isEmployee = checkIfEmployee(customer.email);
  const isSettled = isInitialized && !isLoggingIn && (!isLoggedIn || userId !== '');

  useEffect(() => {
    if (!isSettled) return;
    datadog.setUser(userId, isEmployee);
    trackOpening(userId, track);
  }, [isSettled, userId, isEmployee, track]);
}
