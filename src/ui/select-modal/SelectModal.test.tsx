import { act, fireEvent, screen } from '@testing-library/react';

import { fakeOrderApi } from '@/order-api/testing/fakeOrderApi';

import { readTrackedEvents } from '../testing/readTrackedEvents';
import { renderInApp } from '../testing/renderInApp';
import { SelectModal } from './SelectModal';

const options = [
  { value: 'pickup', label: 'Pickup', icon: 'IconBagStroke' },
  { value: 'delivery', label: 'Delivery', icon: 'IconHomeAlternative' },
] as const;

it.each(['Pickup', 'Delivery'])('reports that %s was picked and closes, without a telemetry event', async (name) => {
  fakeOrderApi({});
  readTrackedEvents();
  const calls: string[] = [];
  await renderInApp(
    <SelectModal
      visible
      title="How would you like to get it?"
      options={options}
      selectedOption="pickup"
      onOptionSelected={(value) => calls.push(value)}
      onRequestClose={() => calls.push('closed')}
    />,
  );
  expect(screen.getByRole('radio', { checked: true }).textContent).toBe('Pickup');

  await act(async () => fireEvent.click(screen.getByRole('radio', { name })));
  expect(calls).toEqual([name.toLowerCase(), 'closed']);
  expect(readTrackedEvents()).toEqual([]);
});
