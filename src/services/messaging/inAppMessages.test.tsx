import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { IntlProvider } from 'react-intl';

import { notificationTaps } from '@/device/notificationTaps';

import { BrazeProvider } from './BrazeProvider';
import { type InAppMessage, onInAppMessageShow } from './inAppMessages';
import { showInAppMessage } from './StandInMessages';

jest.mock('./loadInAppMessageDialog', () => ({
  loadInAppMessageDialog: async () => jest.requireActual('./InAppMessageDialog'),
}));

const press = (name: string) => act(async () => fireEvent.click(screen.getByRole('button', { name })));

it('shows one message after the other, tells of each, and follows its link', async () => {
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
  await act(async () => [welcome, news].forEach(showInAppMessage));

  await screen.findByRole('dialog', { name: 'Welcome' });
  expect(shown).toEqual([welcome]);
  await press('See your rewards');
  expect(taps).toEqual([{ uri: '/rewards' }]);

  const dialog = await screen.findByRole('dialog', { name: 'Peas are back' });
  expect(dialog.textContent).toBe('Peas are backFor six weeks.');
  expect(shown).toEqual([welcome, news]);
  fireEvent.keyDown(dialog, { key: 'Escape' });
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull());
});
