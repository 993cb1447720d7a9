/*
 * Renders dialogs into a DOM and checks what a user would notice: where the focus is, whether the
 * page behind can be reached, and which dialog a key press closes. `Example` keeps `visible` in
 * its own state, so Escape has to travel through `onRequestClose` and come back as a new prop
 * before the dialog goes. `open` and `press` use an asynchronous `act`, so that pending effects
 * run before the next check. The last table calls `chooseAnimation` without rendering.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { Profiler, useState } from 'react';
import { Text } from 'react-native';

import { setWindowSize } from '../theme/setWindowSize';
import { chooseAnimation, Modal, type ModalProps } from './Modal';
import { ModalProvider, useModalContext } from './ModalProvider';

beforeEach(() => setWindowSize(1024));

const getDialog = (name: string) => screen.getByRole('dialog', { name });

/** A button that opens a dialog. */
function Example({ name, children }: { name: string; children?: ModalProps['children'] }) {
  const [visible, setVisible] = useState(false);
  return (
    <>
      <button type="button" onClick={() => setVisible(true)}>
        Open {name}
      </button>
      <Modal id={name} accessibilityLabel={name} visible={visible} onRequestClose={() => setVisible(false)}>
        <button type="button">Inside {name}</button>
        {children}
      </Modal>
    </>
  );
}

async function open(name: string) {
  const opener = screen.getByRole('button', { name: `Open ${name}` });
  // `fireEvent.click` doesn't move the focus as a real click does. Without this line there would
  // be no opener for the focus to return to.
  opener.focus();
  await act(async () => fireEvent.click(opener));
}

/**
 * The key goes to the element that has the focus at that moment and bubbles up from there, as a
 * real one would.
 */
const press = (key: string, options = {}) =>
  act(async () => fireEvent.keyDown(document.activeElement ?? document.body, { key, ...options }));

it('keeps the focus inside and the page unreachable, and restores both when it closes', async () => {
  const { container } = render(<Example name="Bag" />);
  await open('Bag');
  expect(document.activeElement).toBe(getDialog('Bag'));
  expect(container.inert).toBe(true);

  // The backdrop's button comes last in the dialog, so Tab has to wrap round to the first button,
  // and Shift+Tab back again. A simulated key press moves no focus by itself; the dialog's own
  // handling must do it.
  act(() => screen.getByRole('button', { name: 'dismiss dialog' }).focus());
  await press('Tab');
  expect(document.activeElement?.textContent).toBe('Inside Bag');
  await press('Tab', { shiftKey: true });
  expect(document.activeElement?.getAttribute('aria-label')).toBe('dismiss dialog');

  await press('Escape');
  expect(screen.queryByRole('dialog')).toBeNull();
  expect(document.activeElement?.textContent).toBe('Open Bag');
  expect(container.inert).toBe(false);
});

it('closes only the uppermost dialog', async () => {
  // The second dialog is a child of the first, so its opener lies inside the first one and must
  // get the focus back while that stays open.
  render(
    <Example name="Bag">
      <Example name="Warning" />
    </Example>,
  );
  await open('Bag');
  await open('Warning');
  await press('Escape');
  expect(screen.queryByRole('dialog', { name: 'Warning' })).toBeNull();
  expect(document.activeElement?.textContent).toBe('Open Warning');
  await press('Escape');
  expect(screen.queryByRole('dialog')).toBeNull();
});

it('stays open while Escape only ends a composed word', async () => {
  render(<Example name="Bag" />);
  await open('Bag');
  // Browsers mark a key that belongs to an input method in either of these two ways.
  for (const keyDetails of [{ isComposing: true }, { keyCode: 229 }]) await press('Escape', keyDetails);
  expect(screen.getByRole('dialog')).toBeTruthy();
});

it('asks its caller once to close it after a press on the backdrop', () => {
  const onRequestClose = jest.fn();
  render(<Modal visible backdropAccessibilityLabel="Dismiss dialog" onRequestClose={onRequestClose} />);
  fireEvent.click(screen.getByRole('button', { name: 'Dismiss dialog' }));
  expect(onRequestClose).toHaveBeenCalledTimes(1);
});

it('has no backdrop button and no close button without a handler', () => {
  render(<Modal visible />);
  expect(screen.getByRole('dialog')).toBeTruthy();
  expect(screen.queryByRole('button')).toBeNull();
});

function ActiveModalName() {
  const context = useModalContext();
  return <Text testID="active">{context?.hasActiveModal ? context.activeModal?.id : 'none'}</Text>;
}

// The columns are the dialogs left after the second drawing, whether "warning" was open above
// "bag" in the first, and the id that must be active at the end. In the third row "bag" and
// "warning" are open, "bag" goes, and "warning" stays active.
it.each([
  ['a hidden one', ['bag'], false, 'bag'],
  ['the one above it', ['bag'], true, 'bag'],
  ['the one below it', ['warning'], true, 'warning'],
  ['every one', [], false, 'none'],
])('activates the right dialog when %s has closed', (_, remaining, wasHidden, active) => {
  const draw = (ids: string[], hasHidden: boolean) => (
    <ModalProvider>
      <ActiveModalName />
      {hasHidden && <Modal id="hidden" visible={false} />}
      {ids.map((id) => (
        <Modal key={id} id={id} visible />
      ))}
    </ModalProvider>
  );
  const { rerender } = render(draw(wasHidden ? ['bag', 'warning'] : ['bag'], true));
  rerender(draw(remaining, false));
  expect(screen.getByTestId('active').textContent).toBe(active);
});

it('renders only itself when it opens', async () => {
  const handleDrawing = jest.fn();
  render(
    <ModalProvider>
      <Profiler id="rest" onRender={handleDrawing}>
        <Modal visible accessibilityLabel="Below" />
        <Modal visible={false} />
      </Profiler>
      <Example name="Bag" />
    </ModalProvider>,
  );
  // Drops the calls from mounting, so that only drawings caused by the opening count.
  handleDrawing.mockClear();
  await open('Bag');
  expect(getDialog('Bag')).toBeTruthy();
  expect(handleDrawing).not.toHaveBeenCalled();
});

it.each([
  ['a small one on a phone', { isXS: true }, { isSheet: true, windowType: 'fade' }],
  ['a small one on a wide screen', { isXS: false }, { isSheet: false, windowType: 'fade' }],
  ['a full one on a phone', { isXS: true, size: 'full' }, { isSheet: false, windowType: 'slide' }],
  ['one without a backdrop', { isXS: true, transparent: true }, { isSheet: false, windowType: 'slide' }],
  ['a still one', { isXS: true, animationType: 'none' }, { isSheet: false, windowType: 'none' }],
] as const)('chooses the animation of %s', (_, choice, expected) => {
  // The row is spread last, so its `size` or `transparent` replaces the default here.
  expect(chooseAnimation({ size: 'small', transparent: false, ...choice })).toEqual(expected);
});
