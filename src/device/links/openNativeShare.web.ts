import { attempt } from '../attempt';
import { copyText } from '../copyText';
import type { NativeShare } from './openNativeShare';

export const canShare = (): boolean => typeof navigator.canShare === 'function';

/** A browser without a share sheet puts the link on the clipboard. */
export async function openNativeShare({ message, url, options }: NativeShare): Promise<void> {
  // Some messages contain the link.
  const content = { title: options?.subject, text: message, url: message.includes(url) ? undefined : url };
  await attempt('Sharing', async () => {
    if (!navigator.canShare?.(content)) return copyText(url);
    await navigator.share(content).catch((error: unknown) => {
      const isDismissal = error instanceof DOMException && error.name === 'AbortError';
      if (!isDismissal) throw error;
    });
  });
}
