import { screen } from '@testing-library/react';

import { fakeOrderApi } from '@/order-api/testing/fakeOrderApi';
import { renderInApp } from '@/ui/testing/renderInApp';

import { BagBar, BagChannelAndLocationInfo } from './BagHeader';

it('hides its short form from screen readers until it is visible, and names the channel before the place', async () => {
  fakeOrderApi({});
  const place = { orderChannel: 'pickup', locationName: 'Gramercy' };
  const requests = { requestChannelOrLocationChange: jest.fn(), requestDeliveryPreferencesChange: jest.fn() };
  await renderInApp(
    <BagBar>
      <BagChannelAndLocationInfo {...place} {...requests} />
    </BagBar>,
  );
  expect(screen.queryByRole('link')).toBeNull();
  const links = screen.getAllByRole('link', { hidden: true });
  expect(links.map(({ textContent }) => textContent)).toEqual(['Pickup', 'Gramercy']);
});
