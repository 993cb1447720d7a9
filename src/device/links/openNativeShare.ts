import { Share, type ShareOptions } from 'react-native';

import { attempt } from '../attempt';

export type NativeShare = { message: string; url: string; options?: ShareOptions };

export async function openNativeShare({ message, url, options }: NativeShare): Promise<void> {
  await attempt('Sharing', () => Share.share({ message: `${message}\n${url}`, url }, options));
}
