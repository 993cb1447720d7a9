import { type Refusal, refusal, validationError } from '../order-api/refusal.ts';
import type { Address } from './customer.ts';

/** Why an address can't be kept; null when it can. Parts of it may be empty: a park has no street. */
export function wrongAddress(address: Omit<Address, 'id'>): Refusal | null {
  const { name, notes, street, zipCode, latitude, longitude } = address;
  const isOnTheMap = Math.abs(latitude) <= 90 && Math.abs(longitude) <= 180 && (latitude !== 0 || longitude !== 0);
  if (!zipCode || street.includes('undefined') || !isOnTheMap) {
    return refusal('InvalidAddress', 'We could not find this address.');
  }
  return validationError({
    name: name.length > 20 && 'Please give the address a name of at most 20 characters.',
    notes: notes.length > 128 && 'Please keep the notes under 128 characters.',
  });
}
