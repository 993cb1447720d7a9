import type { Customer } from './customer.ts';

/** One phone or browser window. Its CSRF token names it; the cart hangs on it until a customer signs in. */
export interface Session {
  readonly csrf: string;
  customer: Customer | null;
}
