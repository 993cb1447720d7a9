import { readSentEvents } from '@/services/outside/sentEvents';

import { fanOutEvent, postEventHandlers, preEventHandlers } from './createTelemetry';
import type { TelemetryEvent } from './TelemetryEvent';
import { telemetryProductFromInput } from './telemetryFromInput';

const calls: unknown[][] = [];
const note =
  (who: string) =>
  (...details: unknown[]) =>
    void calls.push([who, ...details]);

const providerContext = {
  userId: 'c1',
  setSuperProperty: note('super property'),
  setCustomerProperty: note('customer property'),
};

/** Gives what each service received for the event. */
function send(event: TelemetryEvent) {
  const before = readSentEvents().length;
  fanOutEvent(event, providerContext, note('flag service'));
  const sent = readSentEvents().slice(before);
  return {
    mixpanel: sent.filter(({ service }) => service === 'Mixpanel').map(({ details }) => details),
    google: sent.filter(({ service }) => service === 'Google Analytics').map(({ details }) => details),
  };
}

beforeEach(() => {
  calls.length = 0;
  jest.spyOn(console, 'info').mockImplementation();
});

afterEach(() => jest.restoreAllMocks());

it('passes an event on in a fixed order, even when one of the receivers fails', () => {
  const fail = () => {
    throw new Error('Broken');
  };
  const noteSent = () =>
    note('after')(
      ...readSentEvents()
        .slice(-2)
        .map(({ service }) => service),
    );
  preEventHandlers.push(fail, ({ name }) => note('before')(name, readSentEvents().length));
  postEventHandlers.unshift(noteSent);
  const before = readSentEvents().length;

  send({ name: 'bag.view', payload: { orderType: 'delivery' } });

  preEventHandlers.length = 0;
  postEventHandlers.shift();
  expect(calls).toEqual([
    ['before', 'bag.view', before],
    ['after', 'Mixpanel', 'Google Analytics'],
    ['super property', 'orderChannel', 'delivery'],
  ]);
});

it.each([
  [{ orderType: '', orderChannel: 'pickup' }, 'pickup'],
  [{ orderType: 'outpost', orderChannel: 'pickup' }, 'outpost'],
  [{ orderType: 'PICKUP', orderChannel: 'pickup' }, undefined],
  [undefined, undefined],
])('remembers the order channel of %j', (payload, channel) => {
  send({ name: 'menu.tap', payload });
  expect(calls).toEqual(channel ? [['super property', 'orderChannel', channel]] : []);
});

const selectedProduct = telemetryProductFromInput({ id: 'p1', name: 'Kale', cost: 995, quantity: 2 });
const item = { currency: 'USD', item_id: 'p1', item_name: 'Kale', price: 9.95, quantity: 2 };
const productBlock = { currency: 'USD', value: 9.95, items: [item] };

it.each([
  ['app.page_view', { pageTitle: '/bag', pageLocation: 'u' }, 'pageview', { page_title: '/bag', page_location: 'u' }],
  ['sign-in.success', { userId: 'c2' }, 'sign_in', { userId: 'c2' }],
  ['logout.success', undefined, 'sign_out', {}],
  ['join.success', undefined, 'registration_completed', {}],
  ['menu.view', { restaurant: { id: 'r1' } }, 'view_restaurant', { restaurant_id: 'r1' }],
  ['menu.view', {}, 'view_restaurant', {}],
  ['pdp.view', { selectedProduct }, 'view_item', productBlock],
  ['bag.view', { entryPoint: 'tab' }, 'view_cart', { currency: 'USD' }],
  ['pdp.add_to_bag', { selectedProduct }, 'add_to_cart', productBlock],
  ['menu.quick_add_to_bag', { selectedProduct }, 'add_to_cart', productBlock],
  ['menu.one_click_add_to_bag_submit', { selectedProduct }, 'add_to_cart', productBlock],
  ['bag.adjust_quantity', { selectedProduct }, 'add_to_cart', productBlock],
])('sends %s to Google Analytics with %j', (name, payload, event, parameters) => {
  const { mixpanel, google } = send({ name, payload });
  expect(mixpanel).toEqual([[name, payload]]);
  expect(google).toEqual([[event, { userId: 'c1', ...parameters }]]);
});

it('sends the flag service its only event, without the payload', () => {
  const { mixpanel, google } = send({ name: 'join-or-sign-in.open-email-btn.press', payload: { from: 'menu' } });
  expect(calls).toEqual([['flag service', 'join-or-sign-in.open-email-btn.press', undefined]]);
  expect(mixpanel).toHaveLength(1);
  expect(google).toEqual([]);
});
