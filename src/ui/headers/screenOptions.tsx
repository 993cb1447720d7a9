import type { NativeStackNavigationOptions } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import { BODY, FONTS, theme } from '@/plinth/theme';

import { DefaultHeaderLeft } from './DefaultHeaderLeft';

export const { APP_BACKGROUND } = theme.colors;

export const CONTENT_WITH_BG_COLOR_STYLES = { backgroundColor: APP_BACKGROUND } as const;

export const CONTENT_WITHOUT_BG_STYLES = { backgroundColor: 'transparent' } as const;

export const DEFAULT_SCREEN_OPTIONS = {
  headerShown: false,
  contentStyle: CONTENT_WITH_BG_COLOR_STYLES,
} as const satisfies NativeStackNavigationOptions;

/** The default back button, for the screens' `headerLeft` option. */
export const defaultHeaderLeft = () => <DefaultHeaderLeft />;

/** An empty text would be a heading without a name. With nothing at all, iOS would show the screen's title. */
const renderNoTitle = () => <View />;

/** The options for a header without a title. A screen with a title sets `headerTitle` itself. */
export const SCREEN_HEADER_OPTIONS = {
  headerShadowVisible: false,
  headerTintColor: theme.colors.GREEN_1,
  headerStyle: { backgroundColor: APP_BACKGROUND },
  headerTitleStyle: { fontFamily: FONTS.OSTREL_SANS_TEXT_REGULAR, fontSize: BODY[18].fontSize, fontWeight: 'normal' },
  headerTitleAlign: 'center',
  headerBackVisible: false,
  headerTitle: renderNoTitle,
  headerLeft: defaultHeaderLeft,
} as const satisfies NativeStackNavigationOptions;

/** The style for tabs with a single screen and no navigator of their own. */
export const SLOT_CONTAINER_STYLES = StyleSheet.create({ container: { flex: 1, backgroundColor: APP_BACKGROUND } });
