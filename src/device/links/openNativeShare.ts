import { Share, type ShareContent, type ShareOptions } from 'react-native';

import { attempt } from '../attempt';
import { getPhoneSystem } from '../platform/platform';

export type NativeShare = { message: string; url: string; options?: ShareOptions };

/** Whether there is a share sheet. */
export const canShare = (): boolean => true;

export async function openNativeShare({ message, url, options }: NativeShare): Promise<void> {
  await attempt('Sharing', () => Share.share(getContent(message, url), options));
}

function getContent(message: string, url: string): ShareContent {
  if (message.includes(url)) return { message };
  // An iPhone adds the address itself. Android shares only the message, so the address becomes part of it.
  if (getPhoneSystem() === 'ios') return { message: message || undefined, url };
  return { message: [message, url].filter(Boolean).join('\n') };
}
