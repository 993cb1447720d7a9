import { setStringAsync } from 'expo-clipboard';

import { copyText as copyOnPhone } from './copyText.ts';
import { copyText as copyInBrowser } from './copyText.web.ts';

jest.mock('expo-clipboard');

const refuse = async () => Promise.reject(new Error('Not allowed'));

beforeEach(() => {
  jest.spyOn(console, 'warn').mockImplementation();
});

it.each([
  ['takes the text', async () => true, true],
  ['does not take it', async () => false, false],
  ['fails', refuse, false],
])('tells on a phone whether the clipboard %s', async (_, answer, isCopied) => {
  jest.mocked(setStringAsync).mockImplementation(answer);
  expect(await copyOnPhone('AB12')).toBe(isCopied);
  expect(setStringAsync).toHaveBeenLastCalledWith('AB12');
});

it.each([
  ['by the newer way', async () => {}, false, true, []],
  ['by the older way, when the newer one is refused', refuse, true, true, ['AB12']],
  ['by neither', refuse, false, false, []],
])('copies in a browser %s', async (_, writeText, takesCommand, isCopied, copiedByCommand) => {
  const copied: string[] = [];
  const clipboardData = { setData: (_type: string, text: string) => copied.push(text) };
  Object.assign(navigator, { clipboard: { writeText } });
  Object.assign(document, {
    execCommand: () =>
      takesCommand &&
      !document.dispatchEvent(Object.assign(new Event('copy', { cancelable: true }), { clipboardData })),
  });
  expect(await copyInBrowser('AB12')).toBe(isCopied);
  expect(copied).toEqual(copiedByCommand);
});
