/*
 * Tests the plain stepper, the toggle with a stepper, and the hook of the floating one. The first
 * two are pressed like a guest would, while the hook runs without any view and writes its
 * callbacks to a log. Fake timers stand for the guest's pauses. The mocked navigation can announce
 * that a screen was left, or merely say so when asked.
 */
import { act, fireEvent, render, renderHook, screen } from '@testing-library/react';

import { ButtonQuantityStepper, QuantityStepper } from './ButtonQuantityStepper';
import { useQuantityStepperV2 } from './useQuantityStepperV2';

let mockIsScreenLeft: boolean;
const mockListeners = new Set<() => void>();
/**
 * One object for all renders, so its identity doesn't change between them. The listeners are kept
 * outside in a set, where a test can call them, and unsubscribing takes them out again.
 */
const mockNavigation = {
  isFocused: () => !mockIsScreenLeft,
  addListener(_: 'blur', listener: () => void) {
    mockListeners.add(listener);
    return () => mockListeners.delete(listener);
  },
};
// Jest moves this call above the imports. That works because `mockNavigation` is read when the
// hook runs, not when the factory does.
jest.mock('expo-router', () => ({ useNavigation: () => mockNavigation }));

beforeEach(() => {
  mockIsScreenLeft = false;
  jest.useFakeTimers();
});
afterEach(() => {
  jest.useRealTimers();
});

const press = (name: string) => fireEvent.click(screen.getByRole('button', { name }));
const wait = (time: number) => act(() => jest.advanceTimersByTimeAsync(time));

// From 2, one press leads to 1, where the same button is named "Close" and no longer decreases.
// The mocks are shared by both renders, so the totals at the end include the first one: one more
// decrease, from 2 to 1, and no further close.
it('turns its minus at 1 into a way out, or switches it off', () => {
  const onClose = jest.fn();
  const onQuantityDecrease = jest.fn();
  const props = { initialQuantity: 2, onClose, onQuantityDecrease };
  const { unmount } = render(<QuantityStepper {...props} />);
  press('Decrease quantity');
  press('Close');
  expect(onQuantityDecrease.mock.calls).toEqual([[1]]);
  expect(onClose).toHaveBeenCalledTimes(1);
  expect(screen.queryByText('1')).not.toBeNull();
  unmount();

  render(<QuantityStepper {...props} minQuantityReachedBehaviour="disable" />);
  press('Decrease quantity');
  press('Decrease quantity');
  expect(onClose).toHaveBeenCalledTimes(1);
  expect(onQuantityDecrease).toHaveBeenCalledTimes(2);
});

describe('a toggle with a stepper', () => {
  // The last change comes at 1500 ms, so the 3 is submitted at 3500. The first `false` of the
  // visibility is reported on mounting.
  it('submits what it shows two seconds after the last change', async () => {
    const onSubmit = jest.fn();
    const onStepperVisibilityChange = jest.fn();
    render(<ButtonQuantityStepper {...{ onSubmit, onStepperVisibilityChange }} />);
    press('1×');
    press('Increase quantity');
    await wait(1500);
    press('Increase quantity');
    await wait(1999);
    expect(onSubmit).not.toHaveBeenCalled();
    await wait(1);
    expect(onStepperVisibilityChange.mock.calls).toEqual([[false], [true], [false]]);

    // `initialQuantity` was never raised, so the stepper opens at 1 although the toggle says 3×.
    // Left alone, it submits that 1: opening it is a choice already.
    press('3×');
    expect(screen.queryByText('1')).not.toBeNull();
    await wait(2000);
    expect(onSubmit.mock.calls).toEqual([[3], [1]]);
  });

  // The focused element is replaced on each turn, and without help the focus would be lost with
  // it. At 1 the first button of the stepper is "Close". `wait(0)` leaves time for the focus to
  // move.
  it('keeps the keyboard’s focus while toggle and stepper take turns', async () => {
    render(<ButtonQuantityStepper onSubmit={() => {}} />);
    const getFocused = () => document.activeElement?.getAttribute('aria-label') ?? document.activeElement?.textContent;
    act(() => screen.getByRole('button', { name: '1×' }).focus());
    press('1×');
    await wait(0);
    expect(getFocused()).toBe('Close');
    await wait(2000);
    expect(getFocused()).toBe('1×');
  });

  it('submits nothing when it is closed by hand', async () => {
    const onSubmit = jest.fn();
    render(<ButtonQuantityStepper onSubmit={onSubmit} iconName="IconPlus" accessibilityLabel="Add" />);
    press('Add');
    press('Close');
    await wait(5000);
    expect(onSubmit).not.toHaveBeenCalled();
    expect(screen.queryByRole('button', { name: 'Add' })).not.toBeNull();
  });
});

describe('the floating stepper', () => {
  function setUp() {
    const log: unknown[] = [];
    const { result, unmount } = renderHook(() =>
      useQuantityStepperV2({
        shouldResetOnTimeout: true,
        onChange: (quantity) => log.push(quantity),
        onShowStepper: () => log.push('shown'),
        onHideStepper: () => log.push('hidden'),
      }),
    );
    type Operation = 'showStepper' | 'increaseQuantity' | 'decreaseQuantity';
    // `result.current` is read at each call, because every render returns new values and an
    // operation kept from an older one could be outdated.
    return { log, unmount, result, call: (operation: Operation) => act(() => result.current[operation]()) };
  }

  // The second `showStepper` comes while the stepper is open: it neither reports "shown" again nor
  // resets the 2. Hiding is reported before the quantity.
  it('closes, reports the chosen quantity, and starts anew', async () => {
    const { log, result, call } = setUp();
    call('showStepper');
    call('increaseQuantity');
    call('showStepper');
    await wait(3000);
    expect(log).toEqual(['shown', 'hidden', 2]);
    call('showStepper');
    expect(result.current).toMatchObject({ isStepperShown: true, quantity: 1 });
  });

  // The stepper opens at 1, so one press leads to 0, which closes it without a report.
  it('adds nothing when the guest goes below 1', async () => {
    const { log, call } = setUp();
    call('showStepper');
    call('decreaseQuantity');
    await wait(3000);
    expect(log).toEqual(['shown', 'hidden']);
  });

  // The state is changed before the event, since listeners read it when the event arrives.
  const leaveApp = () => {
    jest.spyOn(document, 'visibilityState', 'get').mockReturnValue('hidden');
    document.dispatchEvent(new Event('visibilitychange'));
  };
  // Calls the listeners alone. `isFocused` still says true here, so the event itself must be
  // enough to close the stepper.
  const openScreen = () => {
    for (const listener of mockListeners) listener();
  };
  // The log is complete before any time passes. The timer that was running must not report the 1 a
  // second time.
  it.each([
    ['leaves the app', leaveApp],
    ['opens another screen', openScreen],
  ])('adds what was chosen at once, and only once, when the guest %s', async (_, leave) => {
    const { log, call } = setUp();
    call('showStepper');
    act(leave);
    expect(log).toEqual(['shown', 'hidden', 1]);
    await wait(3000);
    expect(log).toHaveLength(3);
  });

  // Both cases report "hidden", but whether the 1 is added depends on `isFocused` during the
  // unmount. The flag must therefore be set before it.
  it.each([
    ['adds nothing once its product has gone', false, []],
    ['adds what was chosen when its screen is left', true, [1]],
  ])('%s', async (_, isScreenLeft, added) => {
    const { log, call, unmount } = setUp();
    call('showStepper');
    mockIsScreenLeft = isScreenLeft;
    unmount();
    await wait(3000);
    expect(log).toEqual(['shown', 'hidden', ...added]);
  });
});
