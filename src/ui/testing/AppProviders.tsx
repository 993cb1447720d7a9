import type { PropsWithChildren } from 'react';
import { type EdgeInsets, SafeAreaInsetsContext } from 'react-native-safe-area-context';

import { CartProviders } from '@/domain/cart/testing/CartProviders';
import { CustomerProvider } from '@/domain/customer/customer';
import { ModalProvider } from '@/plinth/modals';

const noInsets: EdgeInsets = { top: 0, right: 0, bottom: 0, left: 0 };

/** What surrounds the app's screens, for tests. */
export function AppProviders({ insets, children }: PropsWithChildren<{ insets?: Partial<EdgeInsets> }>) {
  return (
    <SafeAreaInsetsContext value={{ ...noInsets, ...insets }}>
      <CartProviders>
        <ModalProvider>
          <CustomerProvider>{children}</CustomerProvider>
        </ModalProvider>
      </CartProviders>
    </SafeAreaInsetsContext>
  );
}
