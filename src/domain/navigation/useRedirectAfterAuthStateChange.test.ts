import { act, renderHook } from '@testing-library/react';

import { useIsFirstAuthAttempt } from '@/domain/session/authState';

import {
  getInAppPath,
  useNavigateAfterRedirect,
  useRedirectAfterAuthStateChange,
} from './useRedirectAfterAuthStateChange';

/** The paths of the open screens, the top one last. */
let open: string[];
const mockRouter = {
  navigate: jest.fn((path: string) => open.at(-1) !== path && open.push(path)),
  replace: jest.fn((path: string) => open.splice(-1, 1, path)),
};
const mockReset = jest.fn(() => {
  open = ['/'];
});

jest.mock('expo-router', () => ({ useRouter: () => mockRouter }));
jest.mock('./navigationReset', () => ({
  ...jest.requireActual('./navigationReset'),
  useNavigationReset: () => mockReset,
}));
jest.mock('@/domain/session/authState', () => ({
  ...jest.requireActual('@/domain/session/authState'),
  useIsFirstAuthAttempt: jest.fn(),
}));

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  open = ['/', '/bag', '/join-or-sign-in'];
});
afterEach(() => jest.useRealTimers());

it.each([
  [true, false],
  [false, true],
])('opens the target once, above home, when two ask for it (replacing: %s, then %s)', async (...replacing) => {
  jest.mocked(useIsFirstAuthAttempt).mockReturnValue(false);
  for (const replace of replacing) {
    const { result, unmount } = renderHook(() => useRedirectAfterAuthStateChange(replace));
    result.current('/account/orders');
    unmount();
    await act(() => jest.advanceTimersByTimeAsync(10));
  }
  expect(open).toEqual(['/']);
  await act(() => jest.advanceTimersByTimeAsync(1000));
  expect(open).toEqual(['/', '/account/orders']);
  expect([mockReset, mockRouter.navigate, mockRouter.replace].map(({ mock }) => mock.calls.length)).toEqual([1, 1, 0]);
});

it('opens what else there is to show above the target', async () => {
  jest.mocked(useIsFirstAuthAttempt).mockReturnValue(false);
  renderHook(() => useRedirectAfterAuthStateChange()).result.current('/account/orders');
  renderHook(useNavigateAfterRedirect).result.current('/gift');
  await act(() => jest.advanceTimersByTimeAsync(2000));
  expect(open).toEqual(['/', '/account/orders', '/gift']);
});

it.each([
  [false, ['/', '/bag', '/join-or-sign-in', '/menu']],
  [true, ['/', '/bag', '/menu']],
])('goes on at once while the app is starting (replacing: %s)', (replace, expected) => {
  jest.mocked(useIsFirstAuthAttempt).mockReturnValue(true);
  renderHook(() => useRedirectAfterAuthStateChange(replace)).result.current('/menu');
  expect(open).toEqual(expected);
});

it.each([
  ['/account/orders', '/account/orders'],
  ['/menu?dish=1//2', '/menu?dish=1//2'],
  [undefined, '/'],
  ['', '/'],
  ['menu', '/'],
  ['https://elsewhere.example', '/'],
  ['//elsewhere.example', '/'],
  ['/\\elsewhere.example', '/'],
  ['/(tabs)//elsewhere:x/y', '/'],
])('leads from %j to %s', (path, expected) => {
  expect(getInAppPath(path)).toBe(expected);
});
