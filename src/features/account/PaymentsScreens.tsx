import { type Href, useIsFocused } from 'expo-router';
import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';

import { A11Y_SELECTORS, useA11ySelector } from '@/common/accessibility/a11ySelectors';
import { useNavigateBack } from '@/domain/navigation/navigationReset';
import { useModalBottomSpacingStyle } from '@/plinth/modals';
import { Modal } from '@/ui/modal/Modal';
import { StripeCustomerSheet } from '@/ui/payments/StripeCustomerSheet';
import { SignedOutViewContent } from '@/ui/signed-out/AccountSignedOutMessage';
import { SignedInOnly } from '@/ui/signed-out/SignedInOnly';

/** The customer's saved cards, above the page from which they were opened. */
export function PaymentAndGiftCardsScreen() {
  return <SavedCards pageBefore="/account" />;
}

/** The saved cards for customers who are about to pay in a restaurant. */
export function PaymentsScreen() {
  return <SavedCards pageBefore="/scan-at-checkout" />;
}

/** When a link has opened the cards, closing them leads to `pageBefore`. */
function SavedCards({ pageBefore }: { pageBefore: Href }) {
  // A tab keeps this page after it is left. The vendor's sheet would open over the next one.
  const isFocused = useIsFocused();
  const container = useA11ySelector(A11Y_SELECTORS.ACCOUNT.PAYMENTS.CONTAINER);
  const methods = useA11ySelector(A11Y_SELECTORS.ACCOUNT.PAYMENTS.PAYMENT_METHOD_CONTAINER);
  const close = useNavigateBack(pageBefore);
  return (
    // All dialogs here are elsewhere. Without this view, the screen would be empty and count as loading.
    <View {...container.props} style={StyleSheet.absoluteFill} pointerEvents="box-none">
      <SignedInOnly signedOutView={Invitation}>
        <View {...methods.props} style={StyleSheet.absoluteFill} pointerEvents="box-none">
          <StripeCustomerSheet visible={isFocused} onClose={close} />
        </View>
      </SignedInOnly>
    </View>
  );
}

/** The invitation to sign in lies over another page, like the cards themselves. */
function Invitation({ redirectTo }: { redirectTo?: string }) {
  const { formatMessage } = useIntl();
  const close = useNavigateBack();
  const bottomSpacing = useModalBottomSpacingStyle();
  return (
    <Modal
      visible={useIsFocused()}
      size="small"
      fitHeight
      accessibilityLabel={formatMessage({ id: 'ccaXyV', defaultMessage: 'Join or sign in' })}
      onRequestClose={close}
    >
      <Modal.Header onClose={close} />
      <View style={bottomSpacing}>
        <SignedOutViewContent redirectTo={redirectTo} />
      </View>
    </Modal>
  );
}
