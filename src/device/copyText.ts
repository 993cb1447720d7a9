import { setStringAsync } from 'expo-clipboard';

import { attempt } from './attempt';

/** Puts a text on the clipboard. Returns whether that worked. */
export async function copyText(text: string): Promise<boolean> {
  return attempt('Copying', async () => {
    if (!(await setStringAsync(text))) throw new Error('The clipboard is closed.');
  });
}
