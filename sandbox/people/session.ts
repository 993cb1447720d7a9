import type { Customer } from './customer.ts';

/** One phone or browser window, named by its CSRF token. The cart belongs to it until a customer signs in. */
export interface Session {
  readonly csrf: string;
  customer: Customer | null;
}
