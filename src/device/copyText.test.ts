import { copyText } from './copyText';

it.each([true, false])('tells whether a browser without the newer clipboard has copied: %s', async (isCopied) => {
  jest.spyOn(console, 'warn').mockImplementation();
  Object.assign(document, { execCommand: () => isCopied });
  expect(await copyText('AB12')).toBe(isCopied);
});
