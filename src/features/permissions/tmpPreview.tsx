import { registerRootComponent } from 'expo';
import { IntlProvider } from 'react-intl';
import { Text, View } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';

import { LaunchDarklyProviderContext } from '@/domain/flags/LaunchDarklyProviderContext';
import { useLaunchDarkly } from '@/domain/flags/useLaunchDarkly';
import { TelemetryProvider } from '@/domain/telemetry/TelemetryProvider';
import { useOrderAppFonts } from '@/plinth/theme';

import { PermissionsGate } from './PermissionsGate';

function Preview() {
  const flags = useLaunchDarkly();
  const [areFontsLoaded, error] = useOrderAppFonts();
  if (!areFontsLoaded && !error) return null;
  return (
    <SafeAreaProvider>
      <LaunchDarklyProviderContext value={{ ...flags, servedFlags: { 'DEZO-5256-geofencing-primer-variant': 'A' } }}>
        <IntlProvider locale="en-US" defaultLocale="en-US">
          <TelemetryProvider>
            <View style={{ flex: 1 }}>
              <PermissionsGate>
                <Text>The app</Text>
              </PermissionsGate>
            </View>
          </TelemetryProvider>
        </IntlProvider>
      </LaunchDarklyProviderContext>
    </SafeAreaProvider>
  );
}

registerRootComponent(Preview);
