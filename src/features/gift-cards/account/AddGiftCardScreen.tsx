import { useLocalSearchParams, useNavigation, useRouter } from 'expo-router';
import { useLayoutEffect } from 'react';
import { useIntl } from 'react-intl';
import { StyleSheet } from 'react-native';

import { useCheckIfStillHere } from '@/device/useCheckIfStillHere';
import { useCustomerCredit } from '@/domain/customer/useCustomerCredit';
import { useNavigateBack } from '@/domain/navigation/navigationReset';
import { AccountScreenTitle } from '@/features/account/AccountPage';
import { ScrollViewWithHeaderTitle } from '@/plinth/headers';
import { Modal } from '@/plinth/modals';
import { usePushWhenGone } from '@/plinth/notices';
import { theme, useResponsive } from '@/plinth/theme';
import { CONTENT_WITHOUT_BG_STYLES } from '@/ui/headers/screenOptions';
import { TransparentModal } from '@/ui/modal/TransparentModal';
import { SignedInOnly } from '@/ui/signed-out/SignedInOnly';

import { GiftCardRedemptionForm, useRedeemGiftCardDefaultValues } from './GiftCardRedemptionForm';

/** The screen on which a customer redeems a gift card. A card from a link is redeemed without a press. */
export function AddGiftCardScreen() {
  return (
    <SignedInOnly withoutFooter>
      <AddGiftCard />
    </SignedInOnly>
  );
}

function AddGiftCard() {
  const { formatMessage } = useIntl();
  const { isXS } = useResponsive().currentBreakpoint;
  const router = useRouter();
  const navigation = useNavigation();
  const checkIfStillHere = useCheckIfStillHere();
  const navigateBack = useNavigateBack();
  const { giftCardId } = useLocalSearchParams<{ giftCardId?: string }>();
  const codes = useRedeemGiftCardDefaultValues(giftCardId);
  const { refetchCredits } = useCustomerCredit({ requestPolicy: 'cache-and-network' });
  const pushWhenGone = usePushWhenGone();

  // On wider screens, this dialog lies over the page from which it was opened.
  useLayoutEffect(() => navigation.setOptions({ contentStyle: CONTENT_WITHOUT_BG_STYLES }), [navigation]);

  const title = formatMessage({ id: 'gift-card.redeemLabel', defaultMessage: 'Redeem gift card' });
  return (
    <TransparentModal accessibilityLabel={title} size={isXS ? 'full' : 'small'} disableAnimation onClose={navigateBack}>
      {/* On phones, the close button is in the header. Elsewhere it is beside the title, and the form scrolls below. */}
      {!isXS && (
        <>
          <Modal.FloatingCloseBtn palette="muted" onPress={() => navigateBack()} />
          <Modal.Row style={styles.head}>
            <AccountScreenTitle title={title} />
          </Modal.Row>
        </>
      )}
      <ScrollViewWithHeaderTitle
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={isXS ? styles.page : styles.form}
      >
        <Modal.Row>
          {isXS && <AccountScreenTitle title={title} />}
          <GiftCardRedemptionForm
            codes={codes}
            onRedeemSuccess={() => {
              refetchCredits();
              // A customer who has gone on to another screen stays there, and reads the form's own notice.
              if (!checkIfStillHere()) return;
              const text = formatMessage({ id: 'WjfEW+', defaultMessage: 'Credit added successfully' });
              pushWhenGone({ palette: 'success', text });
              router.dismissTo('/account/gift-cards');
            }}
          />
        </Modal.Row>
      </ScrollViewWithHeaderTitle>
    </TransparentModal>
  );
}

const styles = StyleSheet.create({
  page: { paddingVertical: theme.spacing[6] },
  head: { paddingTop: theme.spacing[6] },
  form: { paddingBottom: theme.spacing[6] },
});
