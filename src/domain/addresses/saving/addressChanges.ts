/*
 * Sends additions, updates and removals of addresses through `sendOnce`. Each change brings a
 * check of the answer and, for when the outcome is in doubt, a way to read the saved addresses
 * anew and to tell from them whether the change took place. Additions are also shared while they
 * are under way; updates and removals are not.
 */
import type { Client, DocumentInput } from '@urql/core';

import type { AddressFragment } from '@/order-api/documents/CustomerData.generated';
import { type ChangeEnd, sendOnce } from '@/order-api/requests';

import { DeleteAddressDocument } from './AddressMutations.generated';
import { checkIfAsWritten, fetchAddresses } from './fetchAddresses';

export type NewAddress = Parameters<typeof checkIfAsWritten>[1];

/** The order API's answer, in the field of the mutation. */
type Answer = Record<string, { __typename: string; success?: boolean; address?: AddressFragment } | null>;

/**
 * The field is called after the mutation, which differs between the documents, so the first value
 * is taken whatever its key.
 */
const getResult = (answer: Answer = {}) => Object.values(answer)[0];

/**
 * An answer without a `success` field counts as done if its type name ends in "Success"; only an
 * explicit false overrules that.
 */
function checkIfDone(answer: Answer): boolean {
  const result = getResult(answer);
  return Boolean(result?.__typename.endsWith('Success')) && result?.success !== false;
}

type Addition = Promise<ChangeEnd<Answer, AddressFragment>>;

/** The additions without an answer, by what was sent. They outlive the screens. */
const additionsUnderWay = new WeakMap<Client, Map<NewAddress, Addition>>();

/** Saves a new address. When the customer has just sent the same one from another screen, that addition counts for both. */
export function addAddress(client: Client, document: DocumentInput<Answer>, input: NewAddress): Addition {
  const underWay = additionsUnderWay.get(client) ?? new Map<NewAddress, Addition>();
  additionsUnderWay.set(client, underWay);
  // Compares the contents, because two screens hold different objects with the same text.
  const [, same] = [...underWay].find(([sent]) => checkIfAsWritten(sent, input)) ?? [];
  if (same) return same;
  const addition = sendOnce<Answer, AddressFragment>(
    client,
    document,
    { input },
    {
      checkAnswer: (answer) => getAddedAddress(answer) !== undefined,
      doubt: {
        // The new id is unknown without an answer, so the address is recognised by what was
        // written. Finding it is the proof, which is why `hasHappened` has nothing left to check.
        ask: async () => (await fetchAddresses(client))?.find((address) => checkIfAsWritten(address, input)),
        hasHappened: () => true,
      },
    },
  ).finally(() => underWay.delete(input));
  // The entry is removed in a later microtask at the earliest, so it can't be deleted before it is
  // set here. The map is keyed by the `input` object itself, and `finally` must delete with that
  // same object.
  underWay.set(input, addition);
  return addition;
}

export function getAddedAddress(answer?: Answer): AddressFragment | undefined {
  const result = getResult(answer);
  return result?.__typename === 'AddAddressSuccess' ? result.address : undefined;
}

export const updateAddress = (client: Client, document: DocumentInput<Answer>, input: NewAddress & { id: string }) =>
  sendOnce<Answer, readonly AddressFragment[]>(
    client,
    document,
    { input },
    {
      checkAnswer: checkIfDone,
      doubt: {
        ask: () => fetchAddresses(client),
        // The id alone proves nothing, as the address existed before the update; its written
        // fields must match as well.
        hasHappened: (addresses) =>
          addresses.some((address) => address.id === input.id && checkIfAsWritten(address, input)),
      },
    },
  );

export const deleteAddress = (client: Client, id: string) =>
  sendOnce<Answer, readonly AddressFragment[]>(
    client,
    DeleteAddressDocument,
    { id },
    {
      checkAnswer: checkIfDone,
      doubt: {
        ask: () => fetchAddresses(client),
        // An empty list also means that the address is gone, whereas a failed read gives undefined
        // instead of a list.
        hasHappened: (addresses) => !addresses.some((address) => address.id === id),
        // Removed twice, it is refused the second time.
        doubtsRefusal: true,
      },
    },
  );
