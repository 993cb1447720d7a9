/*
 * Tests the two steppers of a line item through what a guest sees and what the callbacks receive.
 * Time is faked, so the delays before a count is handed over can be checked to the millisecond.
 * The navigation is mocked down to one flag, which tells a screen that was left from a line item
 * that has gone.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';

import { logger } from '@/common/logger/logger';

import { LineItemQuantity, type LineItemQuantityProps } from './LineItemQuantity';
import { LineItemQuantityStepper } from './LineItemQuantityStepper';

let mockIsScreenLeft: boolean;
jest.mock('expo-router', () => ({
  // The flag is read when `isFocused` is called, not when the component mounts, so a test can
  // change it just before unmounting. Jest lets a mock factory use this outer variable because its
  // name starts with `mock`.
  useNavigation: () => ({ isFocused: () => !mockIsScreenLeft, addListener: () => () => {} }),
}));

beforeEach(() => {
  mockIsScreenLeft = false;
  jest.useFakeTimers();
});
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

const press = (name: string, times = 1) => {
  for (let done = 0; done < times; done++) fireEvent.click(screen.getByRole('button', { name }));
};
/**
 * The async variant also lets promises settle between timers, which the answers of
 * `onQuantityChange` need.
 */
const wait = (time: number) => act(() => jest.advanceTimersByTimeAsync(time));

describe('the stepper of the bag', () => {
  const plus = 'Increase product quantity';
  const minus = 'Decrease product quantity';
  const getCount = () => screen.getByLabelText('Current product quantity').textContent;

  // `log` keeps the calls of all three callbacks in one list, so that the tests can check their
  // order too. `answer` plays the order: its result is what `onQuantityChange` returns.
  function setUp(quantity: number, answer?: (refuse: () => void) => unknown) {
    const log: unknown[] = [];
    const draw = (newQuantity: number) => (
      <LineItemQuantityStepper
        quantity={newQuantity}
        onQuantityChangeStart={() => log.push('start')}
        onQuantityChange={(count, refuse) => {
          log.push(count);
          return answer?.(refuse);
        }}
        onQuantityChangeEnd={() => log.push('end')}
      />
    );
    const { rerender, unmount } = render(draw(quantity));
    // Mounting reports an end once. `splice(0)` checks that and empties the log, so each test
    // starts with an empty one.
    expect(log.splice(0)).toEqual(['end']);
    return { log, unmount, update: (newQuantity: number) => rerender(draw(newQuantity)) };
  }

  // The presses fall at 0, 0 and 999 ms. Each restarts the second, so nothing is handed over at
  // 1998 and 2 + 3 = 5 follows at 1999. When the order then holds 5 as well, that is no new change
  // to hand over.
  it('hands a burst of presses over once, a second after the last one', async () => {
    const { log, update } = setUp(2);
    press(plus, 2);
    await wait(999);
    press(plus);
    await wait(999);
    expect(log).toEqual(['start', 'start', 'start']);
    await wait(1);
    expect(log.splice(0)).toEqual(['start', 'start', 'start', 5, 'end']);

    update(5);
    await wait(5000);
    expect(log).toEqual(['end']);
    expect(getCount()).toBe('5');
  });

  // 2 goes to 3 and back to 2, while 0 can't go lower. In both cases the count ends equal to the
  // order's quantity, so there is nothing to tell.
  it.each([
    { presses: 'that lead back to the first count', quantity: 2, buttons: [plus, minus] },
    { presses: 'below nothing', quantity: 0, buttons: [minus, minus] },
  ])('hands nothing over after presses $presses', async ({ quantity, buttons }) => {
    const { log } = setUp(quantity);
    for (const button of buttons) press(button);
    await wait(5000);
    expect(log.at(-1)).toBe('end');
    expect(log).not.toContainEqual(expect.any(Number));
    expect(getCount()).toBe(String(quantity));
  });

  it('shows a change made elsewhere and does not undo it', async () => {
    const { log, update } = setUp(2);
    update(6);
    expect(getCount()).toBe('6');
    await wait(5000);
    expect(log).toEqual(['end']);
  });

  // The guest is at 4 when the order moves from 2 to 3. The 4 stays and is handed over as it is:
  // the presses aren't added again to the new 3.
  it('keeps what the guest is choosing while the order changes elsewhere', async () => {
    const { log, update } = setUp(2);
    press(plus, 2);
    update(3);
    await wait(1000);
    expect(log).toEqual(['start', 'start', 4, 'end']);
  });

  // The order's quantity stays 2 in all four cases. The third returns undefined at first and calls
  // `refuse` 700 ms later; the last gives no sign at all, so the 30 seconds must be enough for the
  // stepper to give up by itself.
  it.each([
    ['false', async () => false],
    ['a failure', () => Promise.reject(new Error('Sold out'))],
    ['a refusal that comes later', (refuse: () => void) => void setTimeout(refuse, 700)],
    ['no word at all', () => {}],
  ])('goes back to what the order holds after %s', async (_, answer) => {
    jest.spyOn(logger, 'error').mockReturnValue();
    setUp(2, answer);
    press(plus, 2);
    await wait(1000);
    await wait(30_000);
    expect(getCount()).toBe('2');
  });

  // The 3 is handed over at 1000 ms and refused at 1500. By then the guest has chosen 4, at 1200,
  // which must survive and go out at 2200. The test ends before the refusal of the 4 is due at
  // 2700.
  it('lets a late refusal not touch a newer choice', async () => {
    const { log } = setUp(2, () => new Promise((resolve) => setTimeout(resolve, 500, false)));
    press(plus);
    await wait(1200);
    press(plus);
    await wait(1000);
    expect(log.filter(Number)).toEqual([3, 4]);
    expect(getCount()).toBe('4');
  });

  // With 3 and 4 both sent, a 3 from the order is the answer to the older one, so the 4 stays.
  // Once the order has held 4, nothing is pending, and the same 3 counts as a real change.
  it('does not go back to an older count when the answer to that comes late', async () => {
    const { update } = setUp(2);
    for (const _count of [3, 4]) {
      press(plus);
      await wait(1000);
    }
    update(3);
    expect(getCount()).toBe('4');
    update(4);
    update(3);
    expect(getCount()).toBe('3');
  });

  // The order's quantity is 2 throughout, although 3 and then 2 were handed over. If [3, 2] were
  // still kept as sent, `followQuantity` would take the later 3 for a late answer and go on
  // showing 2.
  it('forgets a change that was taken back, whether or not the order ever held it', async () => {
    const { update } = setUp(2, async () => {});
    for (const name of [plus, minus]) {
      press(name);
      await wait(1000);
    }
    update(3);
    expect(getCount()).toBe('3');
  });

  // Unmounting on a focused screen means that the item was removed, so its pending count is
  // dropped. On a screen that was left, the 3 goes out during the unmount. The wait afterwards
  // proves that no timer hands it over again.
  it.each([
    ['nothing over once its line item has gone', false, []],
    ['over at once when the bag closes', true, [3]],
  ])('hands %s', async (_, isScreenLeft, handedOver) => {
    const { log, unmount } = setUp(2);
    press(plus);
    mockIsScreenLeft = isScreenLeft;
    unmount();
    expect(log).toEqual(['start', ...handedOver]);
    await wait(5000);
    expect(log).toHaveLength(1 + handedOver.length);
  });
});

describe('the badge of a line item', () => {
  const plus = 'Increase product quantity';
  const minus = 'Decrease product quantity';
  const draw = (props: Partial<LineItemQuantityProps>) => (
    <LineItemQuantity quantity={2} productSlug="harvest-bowl" {...props} />
  );
  const isOpen = () => screen.queryByRole('button', { name: plus }) !== null;

  it.each([
    [99, '99×'],
    [100, '99+'],
  ])('says for %i: %s', (quantity, label) => {
    render(draw({ quantity }));
    expect(screen.getByTestId('ot-line-item-card-quantity-harvest-bowl').textContent).toBe(label);
    expect(screen.queryByRole('button')).toBeNull();
  });

  // The presses at 1999 ms lead back to 2 and restart the three seconds, so the stepper is still
  // open at 4998 and closed at 4999.
  it('closes its stepper three seconds after it was opened or changed back', async () => {
    const onQuantityChange = jest.fn();
    render(draw({ onQuantityChange }));
    press('2×');
    await wait(1999);
    press(plus);
    press(minus);
    await wait(2999);
    expect(isOpen()).toBe(true);
    await wait(1);
    expect(isOpen()).toBe(false);
    expect(onQuantityChange).not.toHaveBeenCalled();
  });

  // The count goes from 2 to 1, where minus is switched off, and then up to 4. The callback is
  // replaced before the two seconds are over, so the one in use at the handover must be called.
  // Its promise fails 500 ms later, and until then plus is disabled.
  it('hands over to the newest callback, waits for it, and goes back after a failure', async () => {
    const logError = jest.spyOn(logger, 'error').mockReturnValue();
    const oldCallback = jest.fn();
    const newCallback = jest.fn(() => new Promise((_, reject) => setTimeout(reject, 500, 'Sold out')));
    const { rerender } = render(draw({ onQuantityChange: oldCallback }));
    press('2×');
    press(minus);
    expect(screen.getByRole('button', { name: minus }).getAttribute('aria-disabled')).toBe('true');
    press(plus, 3);
    rerender(draw({ onQuantityChange: newCallback }));
    expect(screen.queryByText('4×')).not.toBeNull();

    await wait(2000);
    expect(newCallback.mock.calls).toEqual([[4, expect.any(Function)]]);
    expect(oldCallback).not.toHaveBeenCalled();
    expect(screen.queryByText('4×')).toBeNull();
    expect(screen.getByRole('button', { name: plus }).getAttribute('aria-disabled')).toBe('true');

    await wait(500);
    expect(logError).toHaveBeenCalledWith('Sold out');
    expect(isOpen()).toBe(false);
    // Opened again, the stepper starts from the order's 2, and nothing is left of the refused 4.
    press('2×');
    expect(screen.queryAllByText('2×')).toHaveLength(2);
  });
});
