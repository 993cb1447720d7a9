import { AddressType } from './AddressType';

/** What a new address is called until the customer decides: people save their home first, then their work. */
export function getAvailableAddress(addresses: readonly { name?: string | null }[]): {
  type: AddressType;
  name: string;
} {
  const { HOME, WORK, CUSTOM } = AddressType;
  const type = [HOME, WORK].find((free) => !addresses.some(({ name }) => name === free));
  return type ? { type, name: type } : { type: CUSTOM, name: '' };
}
