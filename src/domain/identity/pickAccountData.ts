import type { CreateAccountInput } from '@/order-api/schemaTypes.generated';

/** What a new account is made of; the join form knows more, such as the consent to the terms. */
export function pickAccountData(values: CreateAccountInput): CreateAccountInput {
  const { firstName, lastName, phoneNumber, zipCode, birthday } = values;
  return { firstName, lastName, phoneNumber, zipCode, birthday };
}
