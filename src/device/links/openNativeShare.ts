import { Share, type ShareOptions } from 'react-native';

import { attempt } from '../attempt';

export type NativeShare = { message: string; url: string; options?: ShareOptions };

/** Whether there is a share sheet. */
export const canShare = (): boolean => true;

export async function openNativeShare({ message, url, options }: NativeShare): Promise<void> {
  // Android shares nothing but the message.
  const text = message.includes(url) ? message : [message, url].filter(Boolean).join('\n');
  await attempt('Sharing', () => Share.share({ message: text, url }, options));
}
