import { launchUrl } from './launchUrl';
import { openUrl } from './openUrl';

jest.mock('./launchUrl');

const { launchUrl: launchInBrowser } = jest.requireActual<typeof import('./launchUrl.web')>('./launchUrl.web.ts');

let alert: jest.SpyInstance;
beforeEach(() => {
  jest.mocked(launchUrl).mockReset();
  alert = jest.spyOn(window, 'alert').mockImplementation();
  jest.spyOn(console, 'warn').mockImplementation();
});
afterEach(() => jest.restoreAllMocks());

it.each(['https://ostrel.example/menu', 'tel:+14155552671', 'SMS:?body=Hi', 'ostrel-order://bag'])(
  'opens %s',
  async (url) => {
    await openUrl(url, 'Sorry');
    expect(launchUrl).toHaveBeenCalledWith(url);
    expect(alert).not.toHaveBeenCalled();
  },
);

it.each([
  'javascript:alert(1)',
  ' javascript:alert(1)',
  'java\nscript:alert(1)',
  'data:text/html,hi',
  'file:///etc/hosts',
  'intent://scan',
  '//ostrel.example',
  '',
])('shows the alert instead of opening %j', async (url) => {
  await openUrl(url, 'Sorry');
  expect(launchUrl).not.toHaveBeenCalled();
  expect(alert).toHaveBeenCalledWith('Sorry');
});

it('shows the alert when the platform has no app for the address', async () => {
  jest.mocked(launchUrl).mockRejectedValue(new Error('No activity found'));
  await openUrl('tel:911', 'Sorry');
  expect(alert).toHaveBeenCalledWith('Sorry');
});

it('opens a page in a new tab that can’t reach back, or in this one where the browser has no tabs', async () => {
  const page = { opener: window };
  const open = jest.spyOn(window, 'open').mockReturnValue(page as never);
  await launchInBrowser('http://localhost/#terms');
  expect(page.opener).toBeNull();
  expect(window.location.hash).toBe('');

  open.mockReturnValue(null);
  await launchInBrowser('http://localhost/#terms');
  expect(window.location.hash).toBe('#terms');
});
