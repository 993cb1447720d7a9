import { webOnlyProps } from '@/device/platform/platform';

/** For texts that session recordings must not show, such as a guest's address. */
export const maskedInReplay = webOnlyProps({ dataSet: { ddPrivacy: 'mask' } });

export type City = { city?: string; state?: string; zipCode?: string };

/** The last line of an address, such as "New York, NY 10013". */
export function getCityLine({ city = '', state = '', zipCode = '' }: City): string {
  return `${city}, ${state} ${zipCode}`;
}
