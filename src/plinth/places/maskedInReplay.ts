import { webOnlyProps } from '@/device/platform/webOnlyProps';

/** For texts that recordings of a visit must not show, such as where somebody lives. */
export const maskedInReplay = webOnlyProps({ dataSet: { ddPrivacy: 'mask' } });
