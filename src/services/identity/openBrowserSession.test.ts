import { openBrowserSession } from './openBrowserSession';

const appUrl = 'http://localhost/join-or-sign-in';

/** The provider's window. Its address can't be read while it shows another site. */
function openWindow() {
  const location = { href: 'about:blank', replace: (href: string) => (location.href = href) };
  const page = { closed: false, location, close: () => (page.closed = true) };
  jest.spyOn(window, 'open').mockReturnValue(page as unknown as Window);
  return page;
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  jest.runOnlyPendingTimers();
  jest.useRealTimers();
  jest.restoreAllMocks();
});

it('ends where the provider leads back to the app, and closes the window', async () => {
  const page = openWindow();
  const session = openBrowserSession('https://id.example', appUrl);
  page.location.href = `${appUrl}?code=1`;
  jest.advanceTimersByTime(100);
  expect(await session).toEqual({ type: 'success', url: `${appUrl}?code=1` });
  jest.advanceTimersByTime(300);
  expect(page.closed).toBe(true);
});

it('keeps the window for a page that follows at once', async () => {
  const page = openWindow();
  const first = openBrowserSession('https://id.example/logout', appUrl);
  page.location.href = appUrl;
  jest.advanceTimersByTime(100);
  await first;
  const second = openBrowserSession('https://id.example', appUrl);
  jest.advanceTimersByTime(1000);
  expect(page.closed).toBe(false);
  page.close();
  jest.advanceTimersByTime(100);
  expect(await second).toEqual({ type: 'dismiss' });
});

it('fails when the browser opens no window', async () => {
  jest.spyOn(window, 'open').mockReturnValue(null);
  await expect(openBrowserSession('https://id.example', appUrl)).rejects.toThrow();
});
