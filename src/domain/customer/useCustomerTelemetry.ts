import { useEffect } from 'react';

import { getSupportEmail } from '@/common/settings/appLinks';
import { getStoredText, setStoredText } from '@/device/storage/storage';
import { useIsLoggedIn, useIsLoggingIn } from '@/domain/session/authState';
import { type Telemetry, useTelemetry } from '@/domain/telemetry/telemetry';
import { datadog } from '@/services/monitoring/datadog';

import { useCustomerData } from './customer';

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

/** Whether the email address has the brand's own domain, like the support's address. */
function checkIfEmployee(email: string | null | undefined): boolean {
  const domain = getSupportEmail().replace(/^.*@/, '@').toLowerCase();
  return Boolean(email?.toLowerCase().endsWith(domain));
}
