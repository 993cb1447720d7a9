import { useIntl } from 'react-intl';

import { Button } from '@/plinth/buttons';

import type { PaymentVendor, WalletButtonProps } from '../PaymentVendor';
import { PaymentForm } from './PaymentForm';
import { SavedCards } from './SavedCards';

function WalletButton({ isDisabled, onPress }: WalletButtonProps) {
  const { formatMessage } = useIntl();
  return (
    <Button
      palette="black"
      size="large-wide"
      disabled={isDisabled}
      accessibilityLabel={formatMessage({ id: 'payments.googlePay', defaultMessage: 'Pay with Google Pay' })}
      rightIcon="IconGooglePay"
      onPress={onPress}
    >
      {formatMessage({ id: 'payments.payWith', defaultMessage: 'Pay with' })}
    </Button>
  );
}

/** Plays the payment vendor when there is no key for the real one. The payments exist only in the sandbox. */
export const paymentVendor: PaymentVendor = {
  PaymentForm,
  SavedCards,
  WalletButton,
  // `leaveForStep` already notices when the guest is back.
  takeReturnUrl: async () => {},
};
