import { CreditType } from '@/order-api/schemaTypes.generated';
import { Specimen, Specimens } from '@/plinth/gallery/Specimens';

import { CreditOverviewBalance } from './credit/CreditOverviewBalance';

export const title = 'Account: parts in reserve';

const credits = [
  { id: '1', title: 'Welcome back', remainingAmount: 500, creditType: CreditType.OnlineOnly },
  { id: '2', title: 'At the till', remainingAmount: 150, creditType: CreditType.InStoreOnly },
].map((credit) => ({
  ...credit,
  __typename: 'Credit' as const,
  storefrontEligibilityTitle: '',
  createdAt: '2026-01-07T12:00:00Z',
  expiresAt: null,
}));

export default function AccountGallery() {
  return (
    <Specimens title="Credit on a page about something else">
      <Specimen label="CreditOverviewBalance" isWide>
        <CreditOverviewBalance creditAmount={650} creditDetails={credits} />
      </Specimen>
    </Specimens>
  );
}
