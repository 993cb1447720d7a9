export { AccountTabLayout as default } from '@/shell/layouts/ScreenStacks';

/** With this, a link from outside leads back to the tab's first screen. */
export const unstable_settings = { anchor: 'index' };
