import { DisplayText } from '@/plinth/text';
import { useResponsive } from '@/plinth/theme';

import { useCustomerNameQuery } from './CustomerName.generated';

/** The customer's first name; an empty line as long as it isn't known. */
export function AccountCustomerName() {
  const { match } = useResponsive();
  const [{ data }] = useCustomerNameQuery();
  return (
    <DisplayText testID="account.menu-customer-name" size={match([1, 4, 3] as const)}>
      {data?.currentCustomer?.firstName}
    </DisplayText>
  );
}
