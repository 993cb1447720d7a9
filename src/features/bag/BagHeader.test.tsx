import { screen } from '@testing-library/react';

import { fakeOrderApi } from '@/order-api/testing/fakeOrderApi';
import { renderInApp } from '@/ui/testing/renderInApp';

import { BagBar, BagChannelAndLocationInfo, BagHeaderSentence } from './BagHeader';

const place = {
  orderChannel: 'pickup',
  locationName: 'Gramercy',
  requestChannelOrLocationChange: jest.fn(),
  requestDeliveryPreferencesChange: jest.fn(),
};

it('hides its short form from screen readers until it is visible, and names the channel before the place', async () => {
  fakeOrderApi({});
  await renderInApp(
    <BagBar>
      <BagChannelAndLocationInfo {...place} />
    </BagBar>,
  );
  expect(screen.queryByRole('link')).toBeNull();
  const links = screen.getAllByRole('link', { hidden: true });
  expect(links.map(({ textContent }) => textContent)).toEqual(['Pickup', 'Gramercy']);
});

it('tells screen readers what stands on each of its buttons', async () => {
  fakeOrderApi({});
  await renderInApp(<BagHeaderSentence {...place} requestTimeChange={jest.fn()} />);
  for (const { textContent, ariaLabel } of screen.getAllByRole('button')) {
    expect(ariaLabel?.toLowerCase()).toContain(textContent.toLowerCase());
  }
});
