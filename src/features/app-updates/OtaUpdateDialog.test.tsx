/*
 * Tests when the update dialog opens, what it offers and what it holds back. The update state and
 * the flags are mocked, while the routes, the modal context and the notice banners are real, so
 * the tests can see how the dialog gets on with them. Each test sets the state first and then
 * opens the app at a URL.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { router, Stack } from 'expo-router';

import { useOtaUpdateMachine } from '@/domain/app-updates/OtaMachineProvider';
import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import { fakeOrderApi } from '@/order-api/testing/fakeOrderApi';
import { useModalContext } from '@/plinth/modals/ModalProvider';
import { useNoticeBannersStack } from '@/plinth/notices';
import { readTrackedEvents } from '@/ui/testing/readTrackedEvents';
import { renderRoutes } from '@/ui/testing/renderRoutes';

import { loadOtaUpdateDialogContent } from './loadOtaUpdateDialogContent';
import { OtaUpdateDialog } from './OtaUpdateDialog';

// By default the real content loads at once. As a mock function, the loader can be held back by a
// single test.
jest.mock('./loadOtaUpdateDialogContent', () => ({
  loadOtaUpdateDialogContent: jest.fn(async () => jest.requireActual('./OtaUpdateDialogContent')),
}));
jest.mock('@/domain/app-updates/OtaMachineProvider', () => ({ useOtaUpdateMachine: jest.fn() }));
jest.mock('@/domain/flags/useFeatureFlag', () => ({ useFeatureFlag: jest.fn() }));

const send = jest.fn();

/**
 * A state other than the three named here, such as 'none', leaves all the flags false, so there is
 * nothing to offer. Changing the mock doesn't render anything by itself.
 */
function setState(state: string) {
  jest.mocked(useOtaUpdateMachine).mockReturnValue({
    availableUpdate: { id: 'u2' },
    updateState: {
      hasPendingUpdate: state === 'ready',
      isRestartingApp: state === 'restarting',
      hasFailedToRestartApp: state === 'failed',
    },
    send,
  });
}

const Page = () => null;

/**
 * Layout writes this on each render, so a test reads the value of the latest one.
 */
let hasDialog: boolean | undefined;

function Layout() {
  hasDialog = useModalContext()?.hasActiveModal;
  return (
    <>
      <OtaUpdateDialog />
      <output>{useNoticeBannersStack().length}</output>
      <Stack />
    </>
  );
}

/**
 * Flags that aren't in the list are off.
 */
async function openApp(url: string, flags = ['OTA-update-in-app-checker-enabled']) {
  jest.mocked(useFeatureFlag).mockImplementation((key) => flags.includes(key) as never);
  fakeOrderApi({});
  readTrackedEvents();
  const routes = {
    _layout: Layout,
    '(tabs)/index': Page,
    '(tabs)/gift/checkout/[assetId]': Page,
    '(modals)/bag': Page,
  };
  await renderRoutes(routes, url);
}

const buttons = () => screen.queryAllByRole('button').map(({ textContent }) => textContent);

// The second flag takes away the choice to wait. In the last row no flag is on, so the content
// isn't even loaded.
it.each([
  ['ready', ['OTA-update-in-app-checker-enabled'], ['Apply update', 'Update later']],
  ['ready', ['OTA-update-in-app-checker-enabled', 'OTA-update-is-force-update-enabled'], ['Apply update']],
  ['failed', ['OTA-update-in-app-checker-enabled'], []],
  ['ready', [], []],
])('offers what there is to do: %s with %j', async (state, flags, expected) => {
  setState(state);
  await openApp('/', flags);
  expect(buttons()).toEqual(expected);
});

// The output element holds the number of notice banners, so 1 means that the guest was told.
it('puts the update off, and says when it comes', async () => {
  setState('ready');
  await openApp('/');
  await act(async () => fireEvent.click(screen.getByRole('button', { name: 'Update later' })));
  expect(send.mock.calls).toEqual([['UPDATE_LATER']]);
  expect(document.querySelector('output')?.textContent).toBe('1');
  expect(readTrackedEvents()).toEqual([['ota_update.update_later.pressed', { updateId: 'u2' }]]);
});

// The bag lies outside the tabs group. The gift checkout lies inside it and is recognized by its
// path alone.
it.each(['/bag', '/gift/checkout/7'])('waits until the guest has left %s', async (url) => {
  setState('ready');
  await openApp(url);
  expect(screen.queryByRole('dialog')).toBeNull();
  await act(async () => router.replace('/'));
  await waitFor(() => expect(screen.getByRole('dialog')).toBeTruthy());
});

// The loader stays pending until arrive is called, which separates the time before the content is
// there from the time after.
it('loads its script before there is an update, and holds back no other dialog without it', async () => {
  let arrive = () => {};
  jest.mocked(loadOtaUpdateDialogContent).mockImplementationOnce(async () => {
    await new Promise<void>((resolve) => (arrive = resolve));
    return jest.requireActual('./OtaUpdateDialogContent');
  });
  setState('none');
  await openApp('/');
  setState('ready');
  // The new route parameter is there to make the dialog render again and read the changed state.
  await act(async () => router.setParams({ again: 'yes' }));
  // An update is ready, but without its content the dialog must not register as active, or others
  // would wait for something that can't be seen.
  expect(hasDialog).toBe(false);
  await act(async () => arrive());
  expect([hasDialog, buttons().length]).toEqual([true, 2]);
});
