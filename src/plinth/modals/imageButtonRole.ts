import { webOnlyProps } from '@/device/platform/webOnlyProps';

/** A browser knows buttons, but none that are pictures. */
export const imageButtonRole = { accessibilityRole: 'imagebutton', ...webOnlyProps({ role: 'button' }) } as const;
