import { webOnlyProps, webOnlyStyles } from '@/device/platform/platform';

/** For a region that takes the focus itself. As a "group", a screen reader doesn't read its whole content. */
export const focusableRegion = {
  props: webOnlyProps({ role: 'group', tabIndex: -1 }),
  style: webOnlyStyles({ outlineStyle: 'none' }),
};
