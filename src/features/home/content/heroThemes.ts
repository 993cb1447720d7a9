import { theme } from '@/plinth/theme';

const { CREAM, DARK_KALE, KALE, OATMEAL } = theme.colors;

/** The colour of the texts over a picture, with the ground that they need until the picture is there. */
export const heroThemes = {
  light: { text: CREAM, ground: KALE, button: 'lime', outlineButton: 'limeOutlineFull', statusBar: 'light' },
  dark: { text: DARK_KALE, ground: OATMEAL, button: 'primary', outlineButton: 'outline', statusBar: 'dark' },
} as const;
