import { Stack } from 'expo-router';
import { SCREEN_HEADER_OPTIONS } from '@/ui/headers/screenOptions';

export default function Layout() {
  return <Stack screenOptions={{ ...SCREEN_HEADER_OPTIONS, headerShown: false }} />;
}
