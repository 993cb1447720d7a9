import { act, fireEvent, render, screen } from '@testing-library/react';
import { useState } from 'react';

import { launchUrl } from '@/device/links/launchUrl';
import { fakeOrderApi } from '@/order-api/testing/fakeOrderApi';
import { useNoticeBannersStackContext } from '@/plinth/notices';
import { AppProviders } from '@/ui/testing/AppProviders';
import { readTrackedEvents } from '@/ui/testing/readTrackedEvents';

import { ForceUpdateMode } from './ForceUpdateMode';
import { MaintenanceMode } from './MaintenanceMode';
import { useContentfulContentTypeEntry } from './useContentfulContentTypeEntry';

jest.mock('@/device/links/launchUrl', () => ({ launchUrl: jest.fn() }));
jest.mock('./useContentfulContentTypeEntry', () => ({ useContentfulContentTypeEntry: jest.fn() }));

const giveContent = (fields: object) =>
  jest.mocked(useContentfulContentTypeEntry).mockReturnValue({ data: { fields }, fetching: false });

beforeEach(() => {
  fakeOrderApi({});
  readTrackedEvents();
});

const ownPage = expect.stringContaining('com.ostrel.order');

it.each([
  [{}, ownPage],
  [{ cta: { fields: { playMarketUrl: '' } } }, ownPage],
  [{ cta: { fields: { playMarketUrl: 'https://store.example/ostrel' } } }, 'https://store.example/ostrel'],
])('always has a store to open: %j', async (fields, url) => {
  giveContent(fields);
  render(<ForceUpdateMode />, { wrapper: AppProviders });
  await act(async () => fireEvent.click(screen.getByRole('button', { name: 'Upgrade now' })));
  expect(launchUrl).toHaveBeenLastCalledWith(url);
  expect(readTrackedEvents().map(([name]) => name)).toEqual(['forced_update.viewed', 'forced_update.cta_tapped']);
});

it.each([
  [{}, "Apologies, we're down for maintenance right now."],
  [{ body: 'Back at noon.' }, 'Back at noon.'],
  [{ body: '' }, ''],
])('says what the company wants to be said: %j', (fields, text) => {
  giveContent(fields);
  render(<MaintenanceMode />, { wrapper: AppProviders });
  expect(screen.getByRole('heading').textContent).toBe(text);
});

it.each([[ForceUpdateMode], [MaintenanceMode]])('keeps notice banners off until it is over', async (Mode) => {
  giveContent({});
  function App() {
    const [isOver, setIsOver] = useState(false);
    const { stack, push } = useNoticeBannersStackContext();
    return (
      <>
        {!isOver && <Mode />}
        <button type="button" onClick={() => push({ text: 'Saved', palette: 'success' })}>
          Push
        </button>
        <button type="button" onClick={() => setIsOver(true)}>
          End
        </button>
        <output>{stack.length}</output>
      </>
    );
  }
  render(<App />, { wrapper: AppProviders });
  const count = () => document.querySelector('output')?.textContent;

  fireEvent.click(screen.getByText('Push'));
  expect(count()).toBe('0');
  fireEvent.click(screen.getByText('End'));
  expect(count()).toBe('0');
  fireEvent.click(screen.getByText('Push'));
  expect(count()).toBe('1');
});
