import { setStringAsync } from 'expo-clipboard';

import { attempt } from './attempt';

/** Puts a text on the clipboard, and tells whether it is there. */
export async function copyText(text: string): Promise<boolean> {
  return attempt('Copying', async () => {
    if (!(await setStringAsync(text))) throw new Error('The clipboard is closed.');
  });
}
