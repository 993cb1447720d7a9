import { webOnlyProps, webOnlyStyles } from '@/device/platform/platform';

/** For a region that takes the focus itself when it opens. As a group it is not read out whole. */
export const focusableRegion = {
  props: webOnlyProps({ role: 'group', tabIndex: -1 }),
  style: webOnlyStyles({ outlineStyle: 'none' }),
};
