/*
 * Checks the order of two effects of a backdrop click: the handler reads the tracked events while
 * it runs, so modal.close must be there already.
 */
import { fireEvent, screen } from '@testing-library/react';

import { fakeOrderApi } from '@/order-api/testing/fakeOrderApi';
import { setWindowSize } from '@/plinth/theme/setWindowSize';
import { readTrackedEvents } from '@/ui/testing/readTrackedEvents';
import { renderInApp } from '@/ui/testing/renderInApp';

import { TransparentModal } from './TransparentModal';

it('reports that the guest closes it before it calls the handler', async () => {
  fakeOrderApi({});
  setWindowSize(1024);
  const events: unknown[] = [];
  await renderInApp(<TransparentModal onClose={() => events.push(readTrackedEvents())} />);
  readTrackedEvents();
  fireEvent.click(screen.getByTestId('ot-transparent-modal.backdrop'));
  // From the outside in: one call of the handler, the events it saw, one event with its arguments.
  expect(events).toEqual([[['modal.close']]]);
});
