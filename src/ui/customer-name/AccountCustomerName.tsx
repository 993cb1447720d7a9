import { DisplayText } from '@/plinth/text';
import { useResponsive } from '@/plinth/theme';

import { useCustomerNameQuery } from './CustomerName.generated';

/** The customer's first name. It is an empty line until the name is known. */
export function AccountCustomerName() {
  const { match } = useResponsive();
  const [{ data }] = useCustomerNameQuery();
  return (
    <DisplayText testID="account.menu-customer-name" size={match([1, 4, 3] as const)}>
      {data?.currentCustomer?.firstName}
    </DisplayText>
  );
}
