import { act, fireEvent, render, screen } from '@testing-library/react';
import { IntlProvider } from 'react-intl';

import { notificationTaps } from '@/device/notificationTaps';

import { BrazeProvider } from './BrazeProvider';
import { braze } from './braze';
import { showInAppMessage } from './InAppMessageQueue';
import { type InAppMessage, onInAppMessageShow } from './inAppMessages';

jest.mock('./loadInAppMessageDialog', () => ({
  loadInAppMessageDialog: async () => jest.requireActual('./InAppMessageDialog'),
}));

const press = (name: string) => act(async () => fireEvent.click(screen.getByRole('button', { name })));

const findDialog = (name: string) => screen.findByRole('dialog', { name }, { timeout: 5000 });

it('shows one message after the other, tells of each, follows its link, and none after the sign-out', async () => {
  const shown: InAppMessage[] = [];
  const taps: unknown[] = [];
  onInAppMessageShow((message) => void shown.push(message));
  notificationTaps.follow(({ data }) => void taps.push(data));
  render(
    <IntlProvider locale="en-US" defaultLocale="en-US">
      <BrazeProvider />
    </IntlProvider>,
  );
  const welcome = { title: 'Welcome', button: 'See your rewards', url: '/rewards', extras: { ID: 'welcome' } };
  const news = { title: 'Peas are back', body: 'For six weeks.' };
  await act(async () => [welcome, news, welcome].forEach(showInAppMessage));

  await findDialog('Welcome');
  expect(shown).toEqual([welcome]);
  await press('See your rewards');
  expect(taps).toEqual([{ uri: '/rewards' }]);

  const dialog = await findDialog('Peas are back');
  expect(dialog.textContent).toBe('Peas are backFor six weeks.');
  expect(shown).toEqual([welcome, news]);
  await act(() => braze.forgetCustomer());
  expect(screen.queryByRole('dialog')).toBeNull();
});
