import { Stack } from 'expo-router';
import { IntlProvider } from 'react-intl';

import { ApiClientProvider } from '@/order-api/ApiClientProvider';

export function RootLayout() {
  return (
    <ApiClientProvider>
      <IntlProvider locale="en-US" defaultLocale="en-US">
        <Stack screenOptions={{ headerShown: false }} />
      </IntlProvider>
    </ApiClientProvider>
  );
}
