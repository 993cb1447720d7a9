import { waitFor } from '@testing-library/react';

import { keepHistoryInStep } from './keepHistoryInStep';

it.each([
  ['at once', 0, 1],
  ['too late for the router', 120, 0],
])('writes the next address where a step back leads that comes %s', async (_, delay, timesHeard) => {
  keepHistoryInStep();
  const listener = jest.fn();
  window.addEventListener('popstate', listener);
  history.pushState({ id: 'menu' }, '', '/fort-greene/menu');
  history.pushState({ id: 'question' }, '', '/reorder-confirm-location');

  const start = performance.now();
  jest
    .spyOn(performance, 'now')
    .mockReturnValueOnce(start)
    .mockReturnValue(start + delay);
  history.go(-1);
  history.replaceState({ id: 'menu' }, '', '/hudson-square/menu');
  await waitFor(() => expect([window.location.pathname, history.state.id]).toEqual(['/hudson-square/menu', 'menu']));
  expect(listener).toHaveBeenCalledTimes(timesHeard);
  jest.restoreAllMocks();
  window.removeEventListener('popstate', listener);
});
