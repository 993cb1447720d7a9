/*
 * Derives the form's choice from a name by exact comparison: "Home" gives `custom`, as does no
 * name.
 */
import { AddressType } from './AddressType';

export function getAddressTypeFromAddress(address?: { name?: string | null }): AddressType {
  const { HOME, WORK, CUSTOM } = AddressType;
  return [HOME, WORK].find((type) => type === address?.name) ?? CUSTOM;
}
