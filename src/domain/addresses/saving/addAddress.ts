import type { Client, DocumentInput } from '@urql/core';

import type { AddressFragment } from '@/order-api/documents/CustomerData.generated';
import { type ChangeEnd, sendOnce } from '@/order-api/requests';

import { checkIfAsWritten, fetchAddresses } from './fetchAddresses';

export type NewAddress = Parameters<typeof checkIfAsWritten>[1];

/** The order API's answer, in the field of the mutation. */
type Answer = Record<string, { __typename: string; address?: AddressFragment } | null>;

type Addition = Promise<ChangeEnd<Answer, AddressFragment>>;

/** The additions without an answer, by what was sent. They outlive the screens. */
const additionsUnderWay = new WeakMap<Client, Map<NewAddress, Addition>>();

/** Saves a new address. When the customer has just sent the same one from another screen, that addition counts for both. */
export function addAddress(client: Client, document: DocumentInput<Answer>, input: NewAddress): Addition {
  const underWay = additionsUnderWay.get(client) ?? new Map<NewAddress, Addition>();
  additionsUnderWay.set(client, underWay);
  const [, same] = [...underWay].find(([sent]) => checkIfAsWritten(sent, input)) ?? [];
  if (same) return same;
  const addition = sendOnce<Answer, AddressFragment>(
    client,
    document,
    { input },
    {
      checkAnswer: (answer) => getAddedAddress(answer) !== undefined,
      doubt: {
        ask: async () => (await fetchAddresses(client))?.find((address) => checkIfAsWritten(address, input)),
        hasHappened: () => true,
      },
    },
  ).finally(() => underWay.delete(input));
  underWay.set(input, addition);
  return addition;
}

export function getAddedAddress(answer: Answer = {}): AddressFragment | undefined {
  const [result] = Object.values(answer);
  return result?.__typename === 'AddAddressSuccess' ? result.address : undefined;
}
