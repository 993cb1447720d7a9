/*
 * Wraps components under test in the session, language, notice, telemetry and messaging providers,
 * and starts a cart machine that they share through the global app state. The nesting order
 * matters, as a provider's hooks can only read contexts from further out.
 */
import type { PropsWithChildren } from 'react';
import { IntlProvider } from 'react-intl';

import { GlobalAppStateProvider } from '@/domain/app-state/globalAppState';
import { SessionProviders } from '@/domain/session/testing/SessionProviders';
import { TelemetryProvider } from '@/domain/telemetry/telemetry';
import { NoticeBannersStackProvider } from '@/plinth/notices';
import { BrazeProvider } from '@/services/messaging/BrazeProvider';

import { useInitCartMachine } from '../useCartMachine';

/**
 * A component of its own, because its hook has to run below the providers that CartProviders
 * renders. Called in CartProviders itself, it would not see their contexts.
 */
function Machines({ children }: PropsWithChildren) {
  const cartMachineRef = useInitCartMachine();
  return <GlobalAppStateProvider machines={{ cartMachineRef }}>{children}</GlobalAppStateProvider>;
}

/** The providers that components need to read or change the cart. */
export function CartProviders({ children }: PropsWithChildren) {
  return (
    <SessionProviders>
      <IntlProvider locale="en-US" defaultLocale="en-US">
        <NoticeBannersStackProvider>
          <TelemetryProvider>
            <Machines>
              <BrazeProvider>{children}</BrazeProvider>
            </Machines>
          </TelemetryProvider>
        </NoticeBannersStackProvider>
      </IntlProvider>
    </SessionProviders>
  );
}
