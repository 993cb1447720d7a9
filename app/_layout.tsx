export { RootLayout as default } from '@/shell/RootLayout';

/** So that a link from outside has the tabs below it. */
export const unstable_settings = { anchor: '(tabs)' };
