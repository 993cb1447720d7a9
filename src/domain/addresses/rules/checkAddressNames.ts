import { AddressType } from './AddressType';
import { checkIfAddressIsDuplicateByName } from './checkIfAddressIsDuplicateByName';

interface Question {
  addressId?: string;
  addressName: string;
  /** Until the customer changes the name, nothing is wrong with it. */
  isCustomNameTouched: boolean;
  addresses: Parameters<typeof checkIfAddressIsDuplicateByName>[0]['addresses'];
}

export type NameProblem = 'duplicate' | 'missing';

/** Which names other addresses have taken, and what is wrong with this one's. */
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
