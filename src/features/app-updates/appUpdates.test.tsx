import { act, fireEvent, screen } from '@testing-library/react';
import { useState } from 'react';

import { launchUrl } from '@/device/links/launchUrl';
import { getPhoneSystem } from '@/device/platform/platform';
import { useContentfulContentTypeEntry } from '@/domain/content/contentEntries';
import { fakeOrderApi } from '@/order-api/testing/fakeOrderApi';
import { useNoticeBannersStack, useNoticeBannersStackContext } from '@/plinth/notices';
import { readTrackedEvents } from '@/ui/testing/readTrackedEvents';
import { renderInApp } from '@/ui/testing/renderInApp';

import { ForceUpdateMode } from './ForceUpdateMode';
import { MaintenanceMode } from './MaintenanceMode';

jest.mock('@/device/links/launchUrl', () => ({ launchUrl: jest.fn() }));
jest.mock('@/device/platform/platform', () => ({
  ...jest.requireActual('@/device/platform/platform'),
  getPhoneSystem: jest.fn(),
}));
jest.mock('@/domain/content/contentEntries', () => ({
  ...jest.requireActual('@/domain/content/contentEntries'),
  useContentfulContentTypeEntry: jest.fn(),
}));

const giveContent = (fields: object) =>
  jest.mocked(useContentfulContentTypeEntry).mockReturnValue({ data: { fields }, error: undefined, fetching: false });

beforeEach(() => {
  fakeOrderApi({});
  readTrackedEvents();
});

const ownPage = expect.stringContaining('com.ostrel.order');
const stores = { playMarketUrl: 'https://play.example/ostrel', appStoreUrl: 'https://apple.example/ostrel' };

it.each([
  ['android', {}, ownPage],
  ['android', { cta: { fields: { playMarketUrl: '' } } }, ownPage],
  ['android', { cta: { fields: stores } }, stores.playMarketUrl],
  ['ios', {}, expect.stringContaining('apps.apple.com')],
  ['ios', { cta: { fields: stores } }, stores.appStoreUrl],
] as const)('always has a store to open: on %s with %j', async (system, fields, url) => {
  jest.mocked(getPhoneSystem).mockReturnValue(system);
  giveContent(fields);
  await renderInApp(<ForceUpdateMode />);
  await act(async () => fireEvent.click(screen.getByRole('button', { name: 'Upgrade now' })));
  expect(launchUrl).toHaveBeenLastCalledWith(url);
  expect(readTrackedEvents().map(([name]) => name)).toEqual(['forced_update.viewed', 'forced_update.cta_tapped']);
});

it.each([
  [{}, "Apologies, we're down for maintenance right now."],
  [{ body: 'Back at noon.' }, 'Back at noon.'],
  [{ body: '' }, ''],
])('says what the company wants to be said: %j', async (fields, text) => {
  giveContent(fields);
  await renderInApp(<MaintenanceMode />);
  expect(screen.getByRole('heading').textContent).toBe(text);
});

it.each([[ForceUpdateMode], [MaintenanceMode]])('keeps notice banners off until it is over', async (Mode) => {
  giveContent({});
  function App() {
    const [isOver, setIsOver] = useState(false);
    const stack = useNoticeBannersStack();
    const { push } = useNoticeBannersStackContext();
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
  await renderInApp(<App />);
  const count = () => document.querySelector('output')?.textContent;

  fireEvent.click(screen.getByText('Push'));
  expect(count()).toBe('0');
  fireEvent.click(screen.getByText('End'));
  expect(count()).toBe('0');
  fireEvent.click(screen.getByText('Push'));
  expect(count()).toBe('1');
});
