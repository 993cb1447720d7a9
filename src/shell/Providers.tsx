/*
 * Nests the contexts that the screens read, between the launch gate and `App`. A hook finds only
 * the providers above it, so the nesting is an order of dependence, and moving one further in
 * hides it from those it passes.
 */
import type { PropsWithChildren } from 'react';
import { IntlProvider } from 'react-intl';
import { StyleSheet } from 'react-native';

import { CustomerProvider } from '@/domain/customer/customer';
import { TelemetryProvider } from '@/domain/telemetry/telemetry';
import { GestureRoot } from '@/plinth/modals/GestureRoot';
import { ModalProvider } from '@/plinth/modals/ModalProvider';
import { NoticeBannersStackProvider } from '@/plinth/notices';
import { BoundScrollProvider } from '@/plinth/stacks';
import { BrazeProvider } from '@/services/messaging/BrazeProvider';

import { GlobalAppState } from './GlobalAppState';

/** The providers for all screens. The machines need the banners and the telemetry; all below need the machines. */
export function Providers({ children }: PropsWithChildren) {
  // `App` calls `useCustomer`, so `CustomerProvider` has to stay above it. The launch gate lies
  // outside of all this and takes the customer from the session's state instead.
  return (
    <GestureRoot style={StyleSheet.absoluteFill}>
      <IntlProvider locale="en-US" defaultLocale="en-US">
        <NoticeBannersStackProvider>
          <TelemetryProvider>
            <GlobalAppState>
              <ModalProvider>
                <CustomerProvider>
                  <BrazeProvider>
                    <BoundScrollProvider>{children}</BoundScrollProvider>
                  </BrazeProvider>
                </CustomerProvider>
              </ModalProvider>
            </GlobalAppState>
          </TelemetryProvider>
        </NoticeBannersStackProvider>
      </IntlProvider>
    </GestureRoot>
  );
}
