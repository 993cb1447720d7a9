/*
 * Tests the banners as a guest meets them: rendered in a provider, pushed through the context, and
 * read back from the page. `Screen` copies the context and the stack into the shared `banners` at
 * each drawing, so a test renders first, changes the stack inside `act`, and then reads both the
 * stored order and the visible text. Time is faked, so delays pass only through `wait`.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { Profiler, type ReactNode } from 'react';
import { AccessibilityInfo } from 'react-native';

import { calculateEstimatedReadingTimeInMs, NoticeBanner } from './NoticeBanner';
import { NoticeBannersStack } from './NoticeBannersStack';
import {
  type NoticeBannerEntry,
  type NoticeBannersStackContextValue,
  NoticeBannersStackProvider,
  useNoticeBannersStack,
  useNoticeBannersStackContext,
} from './NoticeBannersStackProvider';

let banners: NoticeBannersStackContextValue & { stack: readonly NoticeBannerEntry[] };

function Screen({ children }: { children?: ReactNode }) {
  // Replaced at each drawing, so after an `act` it holds the current stack. Within one `act` it
  // may still be the earlier one.
  banners = { ...useNoticeBannersStackContext(), stack: useNoticeBannersStack() };
  return children;
}

const page = (
  <NoticeBannersStackProvider>
    <Screen>
      <NoticeBannersStack />
    </Screen>
  </NoticeBannersStackProvider>
);

/**
 * Gives undefined when no banner is drawn, which tells an empty screen from a banner that is
 * merely waiting in the stack.
 */
const getShown = () => screen.queryByTestId('ot-notice-banner')?.textContent;
const getTexts = () => banners.stack.map(({ text }) => text);
/**
 * The async form also lets promises settle between timers, and `act` applies the state changes
 * that follow.
 */
const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

// The second text has three words once the outer spaces are cut and the inner ones merged: 3 / 120
// × 60,000 + 2000 = 3500.
it.each([
  ['', 2500],
  ['  Out   of\nstock ', 3500],
])('gives time to read %j', (text, ms) => {
  expect(calculateEstimatedReadingTimeInMs(text)).toBe(ms);
});

it('makes all changes of one turn in the order of the calls', () => {
  render(page);
  const { push, pop, remove, clear, enable, disable } = banners;
  // The second push with the id `error` is held back because the first one is already in the
  // stack, although nothing has been drawn between the two calls.
  act(() => {
    push({ text: 'old' });
    clear();
    push({ id: 'error', text: 'first' }, true);
    push({ id: 'error', text: 'second' }, true);
  });
  expect(getTexts()).toEqual(['first']);

  // Disabling only refuses new banners. Those already in the stack stay, so `first` is still at
  // the end.
  act(() => {
    disable();
    push({ text: 'dropped' });
    enable();
    push({ text: 'newer' }, true);
    push({ text: 'newest' }, true);
  });
  expect(getTexts()).toEqual(['newest', 'newer', 'first']);
  expect(new Set(banners.stack.map(({ id }) => id)).size).toBe(3);

  // Without the duplicate check, a second `error` joins the stack: again, newest, newer, first.
  // Removing that id takes out both again and first, and `pop` then drops newest, which leaves
  // newer.
  act(() => {
    push({ id: 'error', text: 'again' });
    remove('error');
    pop();
  });
  expect(getTexts()).toEqual(['newer']);
});

// Focus moves from the origin to the close button, which vanishes when pressed. An input gets the
// focus back. A button doesn't, since another press of the key would trigger it once more.
it.each([
  ['a field', 'input', 'INPUT'],
  ['no button, which a second press of the key would reach', 'button', 'BODY'],
])('returns the focus to %s', async (_, origin, expected) => {
  const { container } = render(
    <>
      <input />
      <button type="button">Add</button>
      {page}
    </>,
  );
  act(() => banners.push({ text: 'Saved' }));
  const close = screen.getByRole('button', { name: 'Close' });
  act(() => container.querySelector<HTMLElement>(origin)?.focus());
  act(() => close.focus());
  fireEvent.click(close);
  // Lets timers without a delay run before the focus is read.
  await wait(0);
  expect(document.activeElement?.tagName).toBe(expected);
});

// Duplicates are told by their id and not by their text, so both stay: one is shown and the other
// is counted in `+1`.
it('keeps both of two banners that say the same, as with the number and the code of a copied gift card', () => {
  render(page);
  act(() => {
    for (const id of ['number', 'code']) banners.push({ id, text: 'Copied' }, true);
  });
  expect([getTexts(), screen.getByText('+1')]).toEqual([['Copied', 'Copied'], expect.anything()]);
});

// The push goes to the inner provider, which has no stack component to draw it. The outer one must
// stay empty.
it('keeps the banners of a provider within another apart', () => {
  const { unmount } = render(
    <NoticeBannersStackProvider>
      <NoticeBannersStack />
      <NoticeBannersStackProvider>
        <Screen />
      </NoticeBannersStackProvider>
    </NoticeBannersStackProvider>,
  );
  act(() => banners.push({ text: 'Two dishes are sold out' }));
  expect([getTexts(), getShown()]).toEqual([['Two dishes are sold out'], undefined]);
  unmount();
  // React reports an error thrown while drawing to the console, which would clutter the output
  // here.
  jest.spyOn(console, 'error').mockImplementation();
  expect(() => render(<Screen />)).toThrow('must be used within a <NoticeBannersStackProvider>');
});

// Three words give 3500 ms. The first banner has been visible for 3000 of them when `Copied`
// covers it for 1800. Afterwards it starts over: still there 3400 ms later, and gone after 100
// more.
it('shows the newest banner for its own time, and then the older ones with their full time', async () => {
  const { rerender } = render(page);
  act(() => banners.push({ text: 'Three words here' }));
  await wait(3000);
  act(() => banners.push({ text: 'Copied', autoHideTimeout: 1800 }));
  // A banner with a `targetId` is neither shown nor counted by this stack, so the number stays at
  // `+1`, and it remains in the stack at the end.
  act(() => banners.push({ text: 'Elsewhere', targetId: 'rate-order-banner' }));
  expect([getShown(), screen.getByText('+1')]).toEqual(['Copied', expect.anything()]);

  await wait(1700);
  rerender(page);
  await wait(100);
  expect(getShown()).toBe('Three words here');
  await wait(3400);
  expect(getShown()).toBe('Three words here');
  await wait(100);
  expect([getShown(), getTexts()]).toEqual([undefined, ['Elsewhere']]);
});

// Closing concerns the one banner that is visible, even if others share its id. `remove` goes by
// the id and takes all of them.
it('closes one of several banners with the same id, and removes them together', () => {
  render(page);
  act(() => {
    for (const text of ['No sides', 'No drinks', 'No salads']) banners.push({ id: 'failure', text });
  });
  fireEvent.click(screen.getByRole('button', { name: 'Close' }));
  expect([getShown(), getTexts()]).toEqual(['No drinks', ['No drinks', 'No sides']]);
  act(() => banners.remove('failure'));
  expect(getTexts()).toEqual([]);
});

// The observer notes the visible text after each batch of changes to the page. If replacing took
// two drawings, `Saved` would show up between the two `Add a card` entries.
it('shows a banner that replaces the one with its id once, in one drawing, and for its full time', async () => {
  render(page);
  const draws: (string | null | undefined)[] = [];
  const observer = new MutationObserver(() => draws.push(getShown()));
  observer.observe(document.body, { childList: true, subtree: true });
  const warn = () => act(async () => banners.replace({ id: 'card', text: 'Add a card' }));
  act(() => banners.push({ text: 'Saved' }));
  await warn();
  await wait(3000);
  await warn();
  observer.disconnect();
  expect([getTexts(), draws]).toEqual([
    ['Add a card', 'Saved'],
    ['Saved', 'Add a card', 'Add a card'],
  ]);
  // The second call starts the 3500 ms anew. Counted from the first call, the banner would have
  // gone 500 ms after the second.
  await wait(3400);
  expect(getShown()).toBe('Add a card');
  await wait(100);
  expect(getShown()).toBe('Saved');
});

// The callback pushes the same id with the duplicate check on. That works only if the closed
// banner has left the stack before `onClose` runs, or else the new one would be held back.
it('removes a closed banner before it calls back, and shows a new one with the same id', () => {
  render(page);
  const onClose = jest.fn(() => banners.push({ id: 'card', text: 'Still declined' }, true));
  act(() => banners.push({ id: 'card', text: 'Card declined', autoHideTimeout: 'never', onClose }));
  fireEvent.click(screen.getByRole('button', { name: 'Close' }));
  expect(onClose).toHaveBeenCalledTimes(1);
  expect(getShown()).toBe('Still declined');
});

// The element around the banner ignores presses while the banner moves in, and takes them again
// once 300 ms have passed.
it('leaves presses to the buttons that it passes over on its way in', async () => {
  render(<NoticeBanner text="Saved" />);
  const getTouches = () => {
    const way = screen.getByTestId('ot-notice-banner').parentElement;
    return way && getComputedStyle(way).pointerEvents;
  };
  expect(getTouches()).toBe('none');
  await wait(300);
  expect(getTouches()).not.toBe('none');
});

it('has screen readers read a message out', () => {
  const announce = jest.spyOn(AccessibilityInfo, 'announceForAccessibility');
  render(page);
  act(() => banners.push({ text: 'Payment failed', palette: 'caution' }));
  expect(announce.mock.calls).toEqual([['Payment failed']]);
  expect(screen.getByRole('alert').textContent).toBe('Payment failed');
});

// Another `key` makes React discard the stack component and mount a new one, as when a dialog
// draws the banners instead of the screen. The time goes on: 2000 ms before and 1500 after make
// the 3500 for three words. The spy is cleared because it may hold calls from the test before.
it('neither reads a banner out again nor gives it more time when a dialog takes it over', async () => {
  const announce = jest.spyOn(AccessibilityInfo, 'announceForAccessibility').mockClear();
  const renderIn = (place: string) => (
    <NoticeBannersStackProvider>
      <Screen>
        <NoticeBannersStack key={place} />
      </Screen>
    </NoticeBannersStackProvider>
  );
  const { rerender } = render(renderIn('screen'));
  act(() => banners.push({ text: 'Three words here' }));
  await wait(2000);
  rerender(renderIn('dialog'));
  expect([getShown(), screen.queryByRole('alert')]).toEqual(['Three words here', null]);
  expect(announce).toHaveBeenCalledTimes(1);
  await wait(1500);
  expect(getShown()).toBeUndefined();
});

function Checkout() {
  const { push } = useNoticeBannersStackContext();
  return (
    <button type="button" onClick={() => push({ text: 'Card declined' })}>
      Pay
    </button>
  );
}

// `Checkout` reads only the context with the operations. The single drawing is the mount, so a
// change of the stack must not alter that context's value.
it('does not render components again that only push banners', () => {
  const handleDrawing = jest.fn();
  render(
    <NoticeBannersStackProvider>
      <Profiler id="checkout" onRender={handleDrawing}>
        <Checkout />
      </Profiler>
      <NoticeBannersStack />
    </NoticeBannersStackProvider>,
  );
  fireEvent.click(screen.getByRole('button', { name: 'Pay' }));
  expect(getShown()).toBe('Card declined');
  expect(handleDrawing).toHaveBeenCalledTimes(1);
});
