import type { Cache } from '@urql/exchange-graphcache';

import { AddressPlaceFragmentDoc } from '../documents/AddressPlace.generated';
import type { Address } from '../schemaTypes.generated';
import { readLinks } from './readLinks';

interface AddressChange {
  address: Pick<Address, 'id'>;
  removed?: boolean;
}

/** Puts an address into the current customer's cached list, or takes it out. */
export function updateCacheWithAddressChanges(cache: Cache, { address: { id }, removed }: AddressChange): void {
  const customer = cache.resolve('Query', 'currentCustomer');
  const address = cache.keyOfEntity({ __typename: 'Address', id });
  const addresses = typeof customer === 'string' ? readLinks(cache, customer, 'addresses') : undefined;
  if (!addresses || !address || typeof customer !== 'string') return;

  const rest = addresses.filter((link) => link !== address);
  cache.link(customer, 'addresses', removed ? rest : [...rest, address].sort());
  // An address found without a place id comes back without one. The customer could not be read with such a gap.
  if (!removed && cache.resolve(address, 'googlePlaceId') === undefined) {
    cache.writeFragment(AddressPlaceFragmentDoc, { __typename: 'Address', id, googlePlaceId: '' });
  }
}
