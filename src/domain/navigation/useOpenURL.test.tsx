import { act, renderHook } from '@testing-library/react';

import { launchUrl } from '@/device/links/launchUrl';
import { NoticeBannersStackProvider, useNoticeBannersStack } from '@/plinth/notices';

import { useOpenURL } from './useOpenURL';

const mockNavigate = jest.fn();
jest.mock('expo-router', () => ({ useRouter: () => ({ navigate: mockNavigate }) }));
jest.mock('@/device/links/launchUrl');

const site = 'https://order.ostrel.example';

beforeEach(() => {
  jest.clearAllMocks();
  jest.spyOn(console, 'warn').mockImplementation();
  jest.spyOn(console, 'error').mockImplementation();
});
afterEach(() => jest.restoreAllMocks());

async function open(url: string, errorText?: string) {
  const { result } = renderHook(() => ({ openURL: useOpenURL(), stack: useNoticeBannersStack() }), {
    wrapper: NoticeBannersStackProvider,
  });
  await act(() => result.current.openURL(url, errorText));
  return {
    inside: mockNavigate.mock.calls.flat(),
    outside: jest.mocked(launchUrl).mock.calls.flat(),
    notices: result.current.stack.map(({ text, palette }) => [text, palette]),
  };
}

it.each([
  ['/menu?category=soups', '/menu?category=soups'],
  [`${site}/hudson-square/menu?dish=1#top`, '/hudson-square/menu?dish=1#top'],
  [site.toUpperCase(), '/'],
  ['ostrel-order://gift/checkout/7', '/gift/checkout/7'],
])('opens %s as a screen of the app', async (url, path) => {
  expect(await open(url, 'Sorry')).toEqual({ inside: [path], outside: [], notices: [] });
});

it.each([
  'https://elsewhere.example/menu',
  'https://order.ostrel.example@elsewhere.example/menu',
  `${site}//elsewhere.example`,
  'tel:+12125550141',
])('hands %s to the platform as it is', async (url) => {
  expect(await open(url, 'Sorry')).toEqual({ inside: [], outside: [url], notices: [] });
});

it.each([
  'javascript:alert(1)',
  'data:text/html,hi',
  'file:///etc/hosts',
  '//elsewhere.example',
  '/\\elsewhere.example',
  '',
])('opens %j nowhere', async (url) => {
  expect(await open(url, 'Sorry')).toEqual({ inside: [], outside: [], notices: [['Sorry', 'caution']] });
  expect((await open(url)).notices).toEqual([]);
});

it.each(['/menu', 'tel:911'])('says so when %s does not open', async (url) => {
  mockNavigate.mockImplementation(() => {
    throw new Error('No such screen');
  });
  jest.mocked(launchUrl).mockRejectedValue(new Error('No such app'));
  expect((await open(url, 'Sorry')).notices).toEqual([['Sorry', 'caution']]);
});
