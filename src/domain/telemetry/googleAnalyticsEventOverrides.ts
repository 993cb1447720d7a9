import { formatBagForAnalytics } from '@/services/analytics/formatBagForAnalytics';
import type { GoogleAnalyticsEvent } from '@/services/analytics/googleAnalytics';

import type { EventContext, TelemetryEventOverride, TelemetryEventOverrides } from './TelemetryEvent';

type Override = TelemetryEventOverride<GoogleAnalyticsEvent>;

function sendAs(event: string, getParameters?: (context: EventContext) => object): Override {
  return ({ context }) => ({ event: { event, userId: context.userId, ...getParameters?.(context) } });
}

function describeProduct({ selectedProduct: product }: EventContext): object {
  const price = product?.cost;
  const item = { currency: 'USD', item_id: product?.id, item_name: product?.name, price, quantity: product?.quantity };
  return { currency: 'USD', value: price, items: [item] };
}

/** Google Analytics gets these events, under its own names, and no other. */
export const googleAnalyticsEventOverrides: TelemetryEventOverrides<GoogleAnalyticsEvent> = {
  'app.page_view': sendAs('pageview', ({ pageTitle, pageLocation }) => ({
    page_title: pageTitle,
    page_location: pageLocation,
  })),
  'sign-in.success': sendAs('sign_in'),
  'logout.success': sendAs('sign_out'),
  'join.success': sendAs('registration_completed'),
  'menu.view': sendAs('view_restaurant', ({ restaurant }) => ({ restaurant_id: restaurant?.id })),
  'pdp.view': sendAs('view_item', describeProduct),
  'bag.view': sendAs('view_cart', formatBagForAnalytics),
  'pdp.add_to_bag': sendAs('add_to_cart', describeProduct),
  'menu.quick_add_to_bag': sendAs('add_to_cart', describeProduct),
  'menu.one_click_add_to_bag_submit': sendAs('add_to_cart', describeProduct),
  'bag.adjust_quantity': sendAs('add_to_cart', describeProduct),
};
