import { act, fireEvent, renderHook, screen } from '@testing-library/react';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';

import { removeStoredText } from '@/device/storage/storage';
import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import { useIsLoggedIn, useIsLoggingIn } from '@/domain/session/authState';
import { useResetSierraOnLogout } from '@/domain/support/useResetSierraOnLogout';
import { openAccountPage } from '@/features/account/testing/openAccountPage';
import { forgetConversation, readChatPageNews } from '@/services/support-chat/supportChat';

import { ChatScreen } from './ChatScreen';

jest.mock('@/order-api/cache/storage/entryStore', () => jest.requireActual('@/order-api/cache/storage/entryStore.ts'));
jest.mock('@/domain/flags/useFeatureFlag', () => ({ useFeatureFlag: jest.fn(() => true) }));
jest.mock('@/services/support-chat/supportChat', () => ({
  ...jest.requireActual('@/services/support-chat/supportChat'),
  forgetConversation: jest.fn(),
}));
jest.mock('@/domain/session/authState', () => {
  const authState = jest.requireActual('@/domain/session/authState');
  return {
    ...authState,
    useIsLoggedIn: jest.fn(authState.useIsLoggedIn),
    useIsLoggingIn: jest.fn(authState.useIsLoggingIn),
  };
});

it.each([
  ['', {}],
  ['7', {}],
  ['null', {}],
  ['{"opened":true}', { opened: true }],
  ['{oops', { error: 'Failed to parse JSON message.' }],
])('reads %j of the page', (text, news) => {
  expect(readChatPageNews(text)).toEqual(news);
});

it('identifies the customer to the page, and shows it once it is open', async () => {
  jest.mocked(useFeatureFlag).mockReturnValue(true as never);
  await openAccountPage({ 'chat/index': ChatScreen }, '/chat', {
    ChatToken: { data: { chatToken: { __typename: 'ChatToken', token: 'HUSH' } } },
  });
  const frame = await screen.findByTitle<HTMLIFrameElement>('Sierra Chat');
  const post = jest.spyOn(frame.contentWindow as Window, 'postMessage');
  const say = (news: object) => {
    const message = { data: JSON.stringify(news), origin: new URL(frame.src).origin, source: frame.contentWindow };
    return act(async () => fireEvent(window, new MessageEvent('message', message)));
  };
  await say({ loaded: true, ready: true });
  expect(post.mock.calls.map(([text]) => JSON.parse(String(text)))).toEqual([
    { type: 'INITIALIZE', customerId: '7', authToken: 'HUSH', platform: 'android' },
    { type: 'OPEN' },
  ]);
  expect(screen.getByRole('button', { name: 'Close Chat' })).toBeTruthy();
  await say({ opened: true });
  expect(screen.queryByRole('button', { name: 'Close Chat' })).toBeNull();

  // Back online, the app asks again for all that is on the screen.
  await act(async () => {
    for (const type of ['offline', 'online']) fireEvent(window, new Event(type));
  });
  expect(screen.getByTitle('Sierra Chat')).toBe(frame);
});

const ChatOnPhone = () => (
  <SafeAreaInsetsContext value={{ top: 0, right: 0, bottom: 48, left: 0 }}>
    <ChatScreen />
  </SafeAreaInsetsContext>
);

it("keeps the field for messages clear of the phone's own bar", async () => {
  await openAccountPage({ 'chat/index': ChatOnPhone }, '/chat');
  expect(getComputedStyle(screen.getByRole('dialog')).paddingBottom).toBe('48px');
});

it("ends a customer's conversation with their session, also one that ended while the app was closed", () => {
  removeStoredText('had-customer-chat');
  const calls: number[] = [];
  const run = (isLoggedIn: boolean) => {
    jest.mocked(useIsLoggingIn).mockReturnValue(false);
    jest.mocked(useIsLoggedIn).mockReturnValue(isLoggedIn);
    renderHook(useResetSierraOnLogout).unmount();
    calls.push(jest.mocked(forgetConversation).mock.calls.length);
  };
  for (const isLoggedIn of [false, true, false, false]) run(isLoggedIn);
  expect(calls).toEqual([0, 0, 1, 1]);
});
