import { notSignedIn } from '../order-api/apiError.ts';
import type { ApiContext } from '../order-api/types.ts';
import type { Customer } from './customer.ts';

/** For operations that guests can't use. Without a customer, the app learns that its sign-in has ended. */
export function signedInCustomer({ session }: ApiContext): Customer {
  if (!session.customer) throw notSignedIn();
  return session.customer;
}
