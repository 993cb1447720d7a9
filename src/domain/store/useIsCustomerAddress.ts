import { useCustomer } from '@/domain/customer/customer';

/** Whether the signed-in customer still has the address among their saved ones. */
export function useIsCustomerAddress(addressId: string | null | undefined): boolean {
  const { addresses } = useCustomer().customer;
  return addresses?.some(({ id }) => id === addressId) ?? false;
}
