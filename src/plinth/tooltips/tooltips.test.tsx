import { act, fireEvent, render, screen } from '@testing-library/react';

import { WithTooltip } from './WithTooltip';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

it('shows its text on one press and hides it on the next, also where it would follow a pointer', async () => {
  const onShow = jest.fn();
  render(<WithTooltip text="Goes to the courier" triggerMode="hover" onShow={onShow} />);
  const toggle = screen.getByRole('button', { name: 'Toggle tooltip' });
  fireEvent.pointerEnter(toggle);
  expect(screen.queryByText('Goes to the courier')).toBeNull();

  fireEvent.click(toggle);
  expect(toggle.getAttribute('aria-describedby')).toBe(screen.getByText('Goes to the courier').id);
  fireEvent.click(toggle);
  await wait(200);
  expect(screen.queryByText('Goes to the courier')).toBeNull();
  expect(onShow).toHaveBeenCalledTimes(1);
});

it('goes by itself after its own time, not that of an earlier showing', async () => {
  render(<WithTooltip text="Saved" autoDismissTimeout={3000} />);
  const toggle = screen.getByRole('button');
  fireEvent.click(toggle);
  await wait(1000);
  fireEvent.click(toggle);
  await wait(500);
  fireEvent.click(toggle);
  await wait(2900);
  expect(screen.queryByText('Saved')).not.toBeNull();
  await wait(300);
  expect(screen.queryByText('Saved')).toBeNull();
});
