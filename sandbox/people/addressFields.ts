/*
 * Lets a caller look up, add, change and delete addresses in the list that addressesOf returns for
 * the session, for a customer and a guest alike. Adding and changing run the same check before
 * anything is written, and refusals are returned as values, not thrown. Deleting or moving an
 * address also drops the cart that was to go there, while a new name or note keeps it.
 */
import { type Refusal, refusal, validationError } from '../order-api/refusal.ts';
import type { ApiContext, RootFields } from '../order-api/types.ts';
import type { Address } from './customer.ts';

type AddressInput = Omit<Address, 'id' | 'googlePlaceId'> & Partial<Pick<Address, 'id' | 'googlePlaceId'>>;

const unknownAddress = () => refusal('InvalidAddress', 'This address is not yours, or it was deleted.');

/** Why an address can't be kept; null when it can. Parts of it may be empty: a park has no street. */
function wrongAddress(address: Omit<Address, 'id'>): Refusal | null {
  const { name, notes, street, zipCode, latitude, longitude } = address;
  // Zero for both coordinates counts as no position, but one zero is fine: latitude 0 with
  // longitude 10 passes.
  const isOnTheMap = Math.abs(latitude) <= 90 && Math.abs(longitude) <= 180 && (latitude !== 0 || longitude !== 0);
  if (!zipCode || street.includes('undefined') || !isOnTheMap) {
    return refusal('InvalidAddress', 'We could not find this address.');
  }
  return validationError({
    name: name.length > 20 && 'Please give the address a name of at most 20 characters.',
    notes: notes.length > 128 && 'Please keep the notes under 128 characters.',
  });
}

function addAddress({ input }: { input: AddressInput }, { session, world }: ApiContext) {
  // The default fills in a googlePlaceId that the input leaves out. An id in the input has no
  // effect, because the new id is written over it.
  const details = { googlePlaceId: '', ...input };
  const refused = wrongAddress(details);
  if (refused) return refused;
  const address: Address = { ...details, id: world.ids.next() };
  world.people.addressesOf(session).push(address);
  return { __typename: 'AddAddressSuccess', address };
}

/** A change of these moves the address. A change of its name or notes doesn't. */
const placeFields = ['street', 'secondaryStreet', 'zipCode', 'latitude', 'longitude'] as const;

function updateAddress({ input }: { input: AddressInput }, { session, world }: ApiContext) {
  const address = world.people.addressesOf(session).find(({ id }) => id === input.id);
  if (!address) return unknownAddress();
  const changed = { googlePlaceId: '', ...input };
  const refused = wrongAddress(changed);
  if (refused) return refused;
  // Empty, null and missing values compare as equal, so leaving out secondaryStreet is no move if
  // the record has none. The comparison must come before Object.assign, which overwrites the old
  // values.
  const isElsewhere = placeFields.some((field) => (changed[field] || '') !== (address[field] || ''));
  if (isElsewhere) world.orders.dropCartFor(session, address);
  // Changes the record itself, since orders refer to it.
  return { __typename: 'UpdateAddressSuccess', address: Object.assign(address, changed) };
}

export const addressFields: RootFields = {
  address: ({ addressId }, { session, world }) => world.people.addressesOf(session).find(({ id }) => id === addressId),
  addAddress,
  addAddressV2: addAddress,
  updateAddress,
  updateAddressV2: updateAddress,

  deleteAddress: ({ addressId }, { session, world }) => {
    const addresses = world.people.addressesOf(session);
    const place = addresses.findIndex(({ id }) => id === addressId);
    if (place < 0) return unknownAddress();
    const [removed] = addresses.splice(place, 1);
    if (removed) world.orders.dropCartFor(session, removed);
    return { __typename: 'DeleteAddressSuccess', success: true };
  },
};
