import type { KeyingConfig } from '@urql/exchange-graphcache';

import { fieldsByType } from './fieldsByType';

function text(value: unknown): string | null {
  return value == null ? null : String(value);
}

/** Records that say nothing outside the record that holds them, whatever `id` some of them have. */
const embeddedTypes = ['DeliveryOrderDetail', 'LedgerItem', 'LocationSearchResult', 'Menu'];
const typesWithoutId = [...fieldsByType].flatMap(([type, fields]) => (fields.includes('id') ? [] : [type]));

/** How the cache tells records of one type apart, where it isn't by `id`: answers with the same key are merged. */
export const keys: KeyingConfig = {
  ...Object.fromEntries([...embeddedTypes, ...typesWithoutId].map((type) => [type, () => null])),
  Asset: ({ url }) => text(url),
  CanCancel: ({ orderId }) => text(orderId),
  GiftCardBalance: ({ customerId }) => text(customerId),
  LoyaltyProfile: ({ customerId }) => text(customerId),
  Product: ({ restaurantId, id }) => (restaurantId && id ? `${restaurantId}:${id}` : text(id)),
  Restaurant: ({ slug, id }) => text(slug ?? id),
  Session: ({ csrf }) => text(csrf),
};
