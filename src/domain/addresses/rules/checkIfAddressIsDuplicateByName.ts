interface Question {
  /** Of the address that is being edited: it may keep its name. */
  addressId?: string;
  addressName: string;
  addresses: readonly { id: string; name?: string | null }[];
}

export function checkIfAddressIsDuplicateByName({ addressId, addressName, addresses }: Question): boolean {
  return addresses.some(({ id, name }) => id !== addressId && name?.toLowerCase() === addressName.toLowerCase());
}
