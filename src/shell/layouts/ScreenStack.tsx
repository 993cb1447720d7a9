import { type NativeStackNavigationOptions, Stack } from 'expo-router';

import { useResponsive } from '@/plinth/theme';
import { useRouteTitles } from '@/ui/headers/useRouteTitles';

import { getScreenOptions } from '../navigation/getScreenOptions';
import type { ScreenEntries } from '../navigation/screens';
import { renderScreen } from './renderScreen';

type Props = { screens: ScreenEntries; screenOptions: NativeStackNavigationOptions };

/**
 * A stack whose screens are described in a table. Routes that the table lacks have the stack's options alone. A screen
 * without a title has the brand's name: its header would show the name of its file.
 */
export function ScreenStack({ screens, screenOptions }: Props) {
  const titles = useRouteTitles();
  const { match } = useResponsive();
  return (
    <Stack screenLayout={renderScreen} screenOptions={{ title: 'Ostrel', ...screenOptions }}>
      {Object.entries(screens).map(([name, screen]) => (
        <Stack.Screen key={name} name={name} options={getScreenOptions(screen, titles, match)} />
      ))}
    </Stack>
  );
}
