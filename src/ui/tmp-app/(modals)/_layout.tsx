import { Stack } from 'expo-router';
import { useResponsive } from '@/plinth/theme';
import { SCREEN_HEADER_OPTIONS } from '@/ui/headers/screenOptions';

export default function Layout() {
  const { isXS } = useResponsive().currentBreakpoint;
  return <Stack screenOptions={{ ...SCREEN_HEADER_OPTIONS, headerShown: isXS, presentation: isXS ? 'card' : 'transparentModal', headerTitle: 'Group Ordering' }} />;
}
