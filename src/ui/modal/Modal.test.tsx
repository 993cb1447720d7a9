import { act, fireEvent, screen, waitFor } from '@testing-library/react';

import { keepHistoryInStep } from '@/device/links/keepHistoryInStep';
import { fakeOrderApi } from '@/order-api/testing/fakeOrderApi';
import { closeOnBack } from '@/plinth/focus/closeOnBack';
import { Modal as PlinthModal } from '@/plinth/modals';
import { useNoticeBannersStack, useNoticeBannersStackContext } from '@/plinth/notices';
import { setWindowSize } from '@/plinth/theme/setWindowSize';

import { readTrackedEvents } from '../testing/readTrackedEvents';
import { renderInApp } from '../testing/renderInApp';
import { Modal } from './Modal';

/** The handlers that were called, each with the number of banners at that moment. */
let closings: unknown[][];

function Example() {
  const stack = useNoticeBannersStack();
  const { push } = useNoticeBannersStackContext();
  const close = () => closings.push(readTrackedEvents());
  return (
    <>
      <Modal visible accessibilityLabel="Leave the group" onRequestClose={close}>
        <Modal.Header onClose={close}>Leave the group?</Modal.Header>
        <button
          type="button"
          onClick={() => {
            push({ text: 'Saved', palette: 'success' });
            push({ text: 'For another place', palette: 'success', targetId: 'elsewhere' });
          }}
        >
          Save
        </button>
      </Modal>
      <output>{stack.length}</output>
    </>
  );
}

beforeEach(() => {
  fakeOrderApi({});
  setWindowSize(1024);
  closings = [];
  readTrackedEvents();
});

it.each([
  ['Dismiss dialog', [['modal.close']]],
  ['Close dialog', []],
])('removes all banners when closed by "%s"', async (name, events) => {
  await renderInApp(<Example />);
  await act(async () => fireEvent.click(screen.getByRole('button', { name: 'Save' })));
  expect(document.querySelector('output')?.textContent).toBe('2');
  expect(screen.getByRole('dialog').textContent).toContain('Saved');

  await act(async () => fireEvent.click(screen.getByRole('button', { name })));
  expect(closings).toEqual([events]);
  expect(document.querySelector('output')?.textContent).toBe('0');
});

keepHistoryInStep();
closeOnBack();

it.each([
  ['the app', Modal],
  ['the design system', PlinthModal],
])("lets only the browser's Back lead away from a dialog of %s that can't be closed", async (_, Dialog) => {
  const leave = jest.fn();
  window.addEventListener('popstate', leave);
  window.history.pushState(null, '', '/locations');
  await renderInApp(<Dialog visible>Would you share your location?</Dialog>);
  expect(screen.getByRole('dialog')).toBeTruthy();
  expect(screen.queryByRole('button')).toBeNull();
  window.history.back();
  await waitFor(() => expect(window.location.pathname).not.toBe('/locations'));
  expect(leave).toHaveBeenCalled();
});
