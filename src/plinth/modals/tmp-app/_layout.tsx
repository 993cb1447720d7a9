/*
 * Sets up a small app with a home screen and a bag that opens over it, both inside one modal
 * provider.
 */
import { Stack } from 'expo-router';
import { ModalProvider } from '../ModalProvider';
/**
 * Keeps the home screen under the bag when the app starts at /bag, so going back has a target.
 */
export const unstable_settings = { initialRouteName: 'index' };
export default function Layout() {
  return (
    <ModalProvider>
      <Stack screenOptions={{ headerShown: false }}>
        <Stack.Screen name="index" />
        <Stack.Screen name="bag" options={{ presentation: 'transparentModal' }} />
      </Stack>
    </ModalProvider>
  );
}
