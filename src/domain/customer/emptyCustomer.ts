import type { CustomerDataFragment } from '@/order-api/documents/CustomerData.generated';

export type CurrentCustomer = Partial<CustomerDataFragment>;

/** Stands for a guest wherever a customer is expected: it has no `id`. */
export const emptyCustomer: CurrentCustomer = {};
