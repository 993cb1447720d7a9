import { Platform, Share } from 'react-native';

import { copyText } from '../copyText';
import { openNativeShare as openShareOnPhone } from './openNativeShare.ts';
import { openNativeShare as openShareInBrowser } from './openNativeShare.web.ts';

jest.mock('../copyText');

const dish = { message: 'Try this', url: 'https://ostrel.example/share/1', options: { subject: 'A dish' } };

let warn: jest.SpyInstance;
beforeEach(() => {
  warn = jest.spyOn(console, 'warn').mockImplementation();
});
afterEach(() => jest.restoreAllMocks());

it.each([
  ['android', 'Try this', { message: `Try this\n${dish.url}` }],
  ['android', '', { message: dish.url }],
  ['ios', 'Try this', { message: 'Try this', url: dish.url }],
  ['ios', '', { url: dish.url }],
  ['ios', `Join in: ${dish.url}`, { message: `Join in: ${dish.url}` }],
] as const)('shares the link once: on %s beside "%s"', async (system, message, content) => {
  jest.replaceProperty(Platform, 'OS', system);
  const share = jest.spyOn(Share, 'share').mockRejectedValue(new Error('No sheet'));
  await openShareOnPhone({ ...dish, message });
  expect(share).toHaveBeenCalledWith(content, dish.options);
  expect(warn).toHaveBeenCalledTimes(1);
});

it('copies the link in a browser that cannot share', async () => {
  await openShareInBrowser(dish);
  expect(copyText).toHaveBeenCalledWith(dish.url);
});

it('shares the link once in a browser, too', async () => {
  const share = jest.fn(async () => {});
  Object.assign(navigator, { canShare: () => true, share });
  const message = `Join in: ${dish.url}`;
  await openShareInBrowser({ ...dish, message });
  expect(share).toHaveBeenCalledWith({ title: 'A dish', text: message });
});

it('takes a dismissed share sheet for no failure', async () => {
  const share = jest.fn().mockRejectedValue(new DOMException('Dismissed', 'AbortError'));
  Object.assign(navigator, { canShare: () => true, share });
  await openShareInBrowser(dish);
  expect(share).toHaveBeenCalledWith({ title: 'A dish', text: 'Try this', url: dish.url });
  expect(warn).not.toHaveBeenCalled();
});
