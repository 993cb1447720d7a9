import { theme } from '@/plinth/theme';

const { CREAM, DARK_KALE, KALE, OATMEAL } = theme.colors;

/** The texts' color over a picture, and the background that makes them readable until the picture has loaded. */
export const heroThemes = {
  light: { text: CREAM, ground: KALE, button: 'lime', outlineButton: 'limeOutlineFull', statusBar: 'light' },
  dark: { text: DARK_KALE, ground: OATMEAL, button: 'primary', outlineButton: 'outline', statusBar: 'dark' },
} as const;
