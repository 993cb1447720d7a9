export { RootLayout as default } from '@/shell/RootLayout';

/** With this, a screen that a link from outside opens has the tabs below it. */
export const unstable_settings = { anchor: '(tabs)' };
