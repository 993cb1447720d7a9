import { AddressType } from './AddressFormValues';

interface Question {
  addressId?: string;
  addressName: string;
  /** The name field shows no error before the customer has changed it. */
  isCustomNameTouched: boolean;
  addresses: Parameters<typeof checkIfAddressIsDuplicateByName>[0]['addresses'];
}

export type NameProblem = 'duplicate' | 'missing';

/** Tells which names other addresses have, and what is wrong with this one's name. */
export function checkAddressNames({ addressId, addressName, isCustomNameTouched, addresses }: Question) {
  const checkIfTaken = (name: string) => checkIfAddressIsDuplicateByName({ addressId, addressName: name, addresses });

  function findProblem(): NameProblem | undefined {
    if (!isCustomNameTouched) return undefined;
    if (checkIfTaken(addressName)) return 'duplicate';
    return addressName === '' ? 'missing' : undefined;
  }

  return {
    hasHomeAddress: checkIfTaken(AddressType.HOME),
    hasWorkAddress: checkIfTaken(AddressType.WORK),
    nameProblem: findProblem(),
  };
}

interface ifAddressIsDuplicateByNameQuestion {
  /** The id of the address that is being edited: it may keep its name. */
  addressId?: string;
  addressName: string;
  addresses: readonly { id: string; name?: string | null }[];
}

export function checkIfAddressIsDuplicateByName({
  addressId,
  addressName,
  addresses,
}: ifAddressIsDuplicateByNameQuestion): boolean {
  return addresses.some(({ id, name }) => id !== addressId && name?.toLowerCase() === addressName.toLowerCase());
}
