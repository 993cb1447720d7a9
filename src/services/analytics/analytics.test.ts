import { logger } from '@/common/logger/logger';
import { getEnvVars } from '@/common/settings/getEnvVars';
import { readSentEvents } from '@/services/outside/sentEvents';

import { formatBagForAnalytics, formatCustomerPersonalInfo } from './analyticsFormats';
import { googleAnalytics } from './googleAnalytics';
import { mixpanel } from './mixpanel';

jest.mock('@/common/settings/getEnvVars', () => ({ getEnvVars: jest.fn(() => ({})) }));

let info: jest.SpyInstance;

beforeEach(() => {
  info = jest.spyOn(console, 'info').mockImplementation();
});

afterEach(() => jest.restoreAllMocks());

it('reports a purchase with the buyer, but keeps the buyer out of the log', async () => {
  const customer = { email: 'ada@ostrel.example', phoneNumber: '555-0100', firstName: 'Ada', lastName: 'Berg' };
  const address = { street: '1 Mill Lane', city: 'Lund', state: 'NY', zipCode: '10001', country: 'US' };
  const personal = formatCustomerPersonalInfo({ customer, ...address });
  await googleAnalytics.track({ event: 'purchase', transaction_id: 'o1', ...personal });

  expect(readSentEvents().at(-1)?.details).toEqual(['purchase', { transaction_id: 'o1', ...personal }]);
  expect(personal).toMatchObject({
    postal_code: '10001',
    dlv_phone_number: '555-0100',
    enhanced_conversion_data: { first_name: 'Ada', postal_code: '10001' },
  });
  expect(info.mock.calls).toEqual([['[GoogleAnalytics]', 'track({"event":"purchase","transaction_id":"o1"})']]);
});

it('logs for each Mixpanel call whether it reaches the company, and names no guest', () => {
  logger.enable('Mixpanel');
  mixpanel.track('bag.view', { entryPoint: 'menu' });
  jest.mocked(getEnvVars).mockReturnValue({ MIXPANEL_PROJECT_TOKEN: 'project' });
  mixpanel.setSuperProperty('platform', 'android');
  mixpanel.setUserProperty('$email', 'ada@ostrel.example');
  logger.disable('Mixpanel');

  expect(info.mock.calls.map(([, line]) => line)).toEqual([
    'skip track(bag.view, …)',
    'setSuperProperty(platform, "android")',
    'setUserProperty($email, …)',
  ]);
});

it('describes a bag, and leaves out products that it did not get', () => {
  const products = [{ id: 'p1', name: 'Kale', cost: 12.5, quantity: 2 }, { id: 'p2' }];
  expect(formatBagForAnalytics({ products, orderValue: 25, orderType: 'pickup' })).toMatchObject({
    currency: 'USD',
    value: 25,
    order_type: 'pickup',
    product_ids: ['p1', 'p2'],
    quantity: 2,
    items: [
      { index: 0, item_name: 'Kale', price: 12.5 },
      { index: 1, currency: 'USD' },
    ],
  });
  expect(formatBagForAnalytics({})).toEqual({ currency: 'USD' });
});
