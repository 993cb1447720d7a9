/*
 * Puts two pages in a stack; only the credit page shows a header.
 */
import { Stack } from 'expo-router';
export default function Layout() {
  return <Stack screenOptions={{ headerShadowVisible: false }}><Stack.Screen name="index" options={{ headerShown: false }} /><Stack.Screen name="credit" options={{ title: 'Available credit' }} /></Stack>;
}
