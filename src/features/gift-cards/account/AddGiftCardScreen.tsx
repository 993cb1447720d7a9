import { useLocalSearchParams, useRouter } from 'expo-router';
import { useEffect, useRef } from 'react';
import { useIntl } from 'react-intl';
import { StyleSheet } from 'react-native';

import { useCustomerCredit } from '@/domain/customer/useCustomerCredit';
import { AccountScreenTitle } from '@/features/account/AccountPage';
import { Container } from '@/plinth/container';
import { useNoticeBannersStackContext } from '@/plinth/notices';
import { theme } from '@/plinth/theme';
import { PageWrapper } from '@/ui/page/PageWrapper';
import { SignedInOnly } from '@/ui/signed-out/SignedInOnly';

import { GiftCardRedemptionForm, useRedeemGiftCardDefaultValues } from './GiftCardRedemptionForm';

/** Redeems a gift card, by itself when a link has brought one. */
export function AddGiftCardScreen() {
  return (
    <SignedInOnly withoutFooter>
      <AddGiftCard />
    </SignedInOnly>
  );
}

function AddGiftCard() {
  const { formatMessage } = useIntl();
  const router = useRouter();
  const { giftCardId } = useLocalSearchParams<{ giftCardId?: string }>();
  const codes = useRedeemGiftCardDefaultValues(giftCardId);
  const { refetchCredits } = useCustomerCredit({ requestPolicy: 'cache-and-network' });
  const { push } = useNoticeBannersStackContext();
  const isRedeemed = useRef(false);

  // Notices go with the dialog that they were shown in, and this one is for the next screen.
  const successText = formatMessage({ id: 'WjfEW+', defaultMessage: 'Credit added successfully' });
  useEffect(
    () => () => {
      if (isRedeemed.current) setTimeout(() => push({ palette: 'success', text: successText }), 0);
    },
    [push, successText],
  );

  return (
    <PageWrapper withoutFooter keyboardShouldPersistTaps="handled" style={styles.ground}>
      <Container size="medium" style={styles.page}>
        <AccountScreenTitle
          title={formatMessage({ id: 'gift-card.redeemLabel', defaultMessage: 'Redeem gift card' })}
        />
        <GiftCardRedemptionForm
          codes={codes}
          onRedeemSuccess={() => {
            isRedeemed.current = true;
            refetchCredits();
            router.dismissTo('/account/gift-cards');
          }}
        />
      </Container>
    </PageWrapper>
  );
}

const styles = StyleSheet.create({
  ground: { backgroundColor: theme.colors.APP_BACKGROUND },
  page: { paddingVertical: theme.spacing[6] },
});
