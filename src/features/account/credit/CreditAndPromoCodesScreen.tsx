import { useRouter } from 'expo-router';
import type { ReactNode } from 'react';
import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';

import { A11Y_SELECTORS, useA11ySelector } from '@/common/accessibility/a11ySelectors';
import { useFormatPrice } from '@/common/money/useFormatPrice';
import { useCustomerCredit } from '@/domain/customer/useCustomerCredit';
import { useOwnParams } from '@/domain/navigation/useOwnParams';
import { usePromoCode, usePromoCodeDeepLink, useStipendCredits } from '@/domain/promo-codes/promoCodes';
import { useTrackEffect } from '@/domain/telemetry/telemetry';
import { Button } from '@/plinth/buttons';
import { ListAction, ListActionPressable } from '@/plinth/lists';
import { LoadingPlaceholder } from '@/plinth/loading';
import { VStack } from '@/plinth/stacks';
import { BodyText } from '@/plinth/text';
import { theme, useResponsive } from '@/plinth/theme';

import {
  AccountScreenBorderedSection,
  AccountScreenContainer,
  AccountScreenSection,
  AccountScreenTitle,
} from '../AccountPage';
import { CreditOverviewBalance } from './CreditOverviewBalance';
import { CreditOverviewPromoCodeForm } from './CreditOverviewPromoCodeForm';

/** The customer's credit, and the field for a code. */
export function CreditAndPromoCodesScreen() {
  const { formatMessage } = useIntl();
  const { isXS } = useResponsive().currentBreakpoint;
  return (
    <AccountScreenContainer
      screen="credit-and-promo-codes"
      {...useA11ySelector(A11Y_SELECTORS.ACCOUNT.CREDIT_AND_PROMO.CONTAINER).props}
    >
      <AccountScreenTitle
        title={formatMessage({ id: 'accountCreditAndPromoCodesTitle', defaultMessage: 'Credit & promo codes' })}
      />
      <AccountScreenSection>
        <AccountScreenBorderedSection style={!isXS && styles.box}>
          <CreditSection />
        </AccountScreenBorderedSection>
      </AccountScreenSection>
    </AccountScreenContainer>
  );
}

function CreditSection() {
  const { isXS } = useResponsive().currentBreakpoint;
  usePromoCodeDeepLink(useOwnParams().promoCode);
  const credit = useCustomerCredit({ requestPolicy: 'cache-and-network', shouldRefetchOnFocus: true });
  // A turned phone keeps the typed code, although its menu has no field.
  const promoCode = usePromoCode(credit.refetchCredits);
  return isXS ? <CreditMenu credit={credit} /> : <CreditOverview credit={credit} promoCode={promoCode} />;
}

interface CreditProps {
  credit: ReturnType<typeof useCustomerCredit>;
}

/** The menu on phones: it leads to the credit and to the field for a code. */
function CreditMenu({ credit }: CreditProps) {
  const { formatMessage } = useIntl();
  const router = useRouter();
  const { totalCreditAmount } = useStipendCredits(credit);
  const amount = useFormatPrice()(totalCreditAmount);
  useTrackEffect('payment_credit.view_credit');
  return (
    <VStack gap={0} hasDivider dividerColor={theme.colors.LIGHT}>
      <CreditLoader credit={credit} placeholder={<LoadingPlaceholder rowHeight={100} palette="darkGray" />}>
        <ListActionPressable
          testID="account.available-credit-details-button"
          accessibilityRole="link"
          iconName="IconCredit"
          title={formatMessage({ id: 'accountCreditMobileLabel', defaultMessage: 'Available credit' })}
          boldTitle={false}
          withCaret
          accessibilityLabel={`${formatMessage({ id: 'accountCreditLabel', defaultMessage: 'Total credit' })}: ${amount}`}
          onPress={() => router.navigate('/credit')}
        >
          <ListAction.Text>{amount}</ListAction.Text>
        </ListActionPressable>
      </CreditLoader>
      <ListActionPressable
        testID="account.open-promo-code-selection-button"
        accessibilityRole="link"
        iconName="IconPromo"
        title={formatMessage({ id: 'accountCreditFieldAddPromoCodePlaceholder', defaultMessage: 'Add promo code' })}
        boldTitle={false}
        withCaret
        accessibilityLabel={formatMessage({ id: 'accountCreditPromoCodeA11yLabel', defaultMessage: 'Promo code' })}
        onPress={() => router.navigate('/credit/add')}
      />
    </VStack>
  );
}

/** The content on wider screens, which shows everything on one page. */
function CreditOverview({ credit, promoCode }: CreditProps & { promoCode: ReturnType<typeof usePromoCode> }) {
  const { filteredCredits, totalCreditAmount } = useStipendCredits(credit);
  const balance = { creditAmount: totalCreditAmount, creditDetails: filteredCredits, isCollapsible: false };
  return (
    <View style={styles.overview}>
      <CreditLoader credit={credit} placeholder={<CreditOverviewBalance {...balance} isLoadingCredits />}>
        <CreditOverviewBalance {...balance} />
      </CreditLoader>
      <CreditOverviewPromoCodeForm state={promoCode} />
    </View>
  );
}

interface CreditLoaderProps extends CreditProps {
  /** Is shown only while the credit loads for the first time. Later answers replace the shown credit. */
  placeholder: ReactNode;
  children: ReactNode;
}

function CreditLoader({ credit, placeholder, children }: CreditLoaderProps) {
  const { formatMessage } = useIntl();
  if (credit.isCreditKnown) return children;
  if (credit.isLoadingCredits) return placeholder;
  return (
    <View style={styles.failure}>
      <BodyText role="alert">
        {formatMessage({ id: 'account.credit.failure', defaultMessage: 'We can’t show your credit right now.' })}
      </BodyText>
      <Button palette="secondary" onPress={credit.refetchCredits}>
        {formatMessage({ id: 'account.failure.retry', defaultMessage: 'Try again' })}
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { maxWidth: 600, paddingVertical: theme.spacing[8] },
  overview: { gap: theme.spacing[8] },
  failure: { alignItems: 'flex-start', gap: theme.spacing[4], paddingVertical: theme.spacing[6] },
});
