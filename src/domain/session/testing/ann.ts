import type { CustomerDataFragment } from '@/order-api/documents/CustomerData.generated';

/** A customer as the order API knows them. */
export const ann: CustomerDataFragment = {
  __typename: 'Customer',
  id: '7',
  trackingUuid: 't7',
  firstName: 'Ann',
  lastName: 'Berg',
  phoneNumber: null,
  zipCode: null,
  email: 'ann@example.com',
  addresses: [],
  useCredit: false,
  availableCredit: 0,
  credits: [],
};
