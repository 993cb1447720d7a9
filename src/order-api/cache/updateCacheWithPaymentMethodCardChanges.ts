import type { Cache } from '@urql/exchange-graphcache';

import { type DefaultCardFragment, DefaultCardFragmentDoc } from '../documents/PaymentMethodCards.generated';
import type { PaymentMethodCard } from '../schemaTypes.generated';
import { readLinks } from './readLinks';

interface CardChange {
  paymentMethod: Pick<PaymentMethodCard, 'id'> & Partial<Pick<PaymentMethodCard, 'isDefault'>>;
  removed?: boolean;
}

/** Changes the cached list of saved cards, of which exactly one stays the default. */
export function updateCacheWithPaymentMethodCardChanges(cache: Cache, { paymentMethod, removed }: CardChange): void {
  const cards = readLinks(cache, 'Query', 'paymentMethodCards');
  const card = cache.keyOfEntity({ __typename: 'PaymentMethodCard', id: paymentMethod.id });
  // What pays by default needn't be a saved card, and then there is nothing to list.
  if (!cards || !card || cache.resolve(card, 'description') === undefined) return;

  const rest = cards.filter((link) => link !== card);
  const list = removed ? rest : [...rest, card].sort();
  cache.link('Query', 'paymentMethodCards', list);

  const hasDefault = list.some((link) => cache.resolve(link, 'isDefault') === true);
  const newDefault = !removed && paymentMethod.isDefault ? card : !hasDefault && list[0];
  if (!newDefault) return;
  for (const link of list) {
    cache.writeFragment<DefaultCardFragment>(DefaultCardFragmentDoc, {
      __typename: 'PaymentMethodCard',
      id: String(cache.resolve(link, 'id')),
      isDefault: link === newDefault,
    });
  }
}
