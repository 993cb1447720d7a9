import { useEffect, useEffectEvent } from 'react';
import { useIntl } from 'react-intl';

import { useCustomerCredit } from '@/domain/customer/useCustomerCredit';
import { useNavigateBack } from '@/domain/navigation/navigationReset';
import { useStipendCredits } from '@/domain/promo-codes/promoCodes';
import { MobileHeader, ScrollViewWithHeaderTitle } from '@/plinth/headers';
import { Modal } from '@/plinth/modals';
import { useResponsive } from '@/plinth/theme';
import { LoadingAnimation } from '@/ui/loading/LoadingAnimation';
import { SignedInOnly } from '@/ui/signed-out/SignedInOnly';

import { AccountFailure } from '../AccountFailure';
import { CreditsList } from './CreditsList';

/** The customer's credit on phones. Wider screens show it beside the account menu. */
export function CreditDetailsScreen() {
  const { isXS } = useResponsive().currentBreakpoint;
  const navigateBack = useNavigateBack();

  const leave = useEffectEvent(navigateBack);
  useEffect(() => {
    if (!isXS) leave();
  }, [isXS]);

  if (!isXS) return null;
  return (
    <SignedInOnly>
      <CreditDetails />
    </SignedInOnly>
  );
}

function CreditDetails() {
  const { formatMessage } = useIntl();
  const credit = useCustomerCredit();
  const { filteredCredits, totalCreditAmount } = useStipendCredits(credit);
  if (!credit.isCreditKnown) {
    return credit.isLoadingCredits ? <LoadingAnimation /> : <AccountFailure onRetry={credit.refetchCredits} />;
  }
  return (
    <ScrollViewWithHeaderTitle testID="account.credit.root.container">
      <Modal.Row>
        <MobileHeader title={formatMessage({ id: 'accountCreditMobileLabel', defaultMessage: 'Available credit' })} />
        <CreditsList credits={filteredCredits} totalCreditsAmount={totalCreditAmount} />
      </Modal.Row>
    </ScrollViewWithHeaderTitle>
  );
}
