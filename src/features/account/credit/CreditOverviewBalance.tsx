import { useState } from 'react';
import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';

import { useFormatPrice } from '@/common/money/useFormatPrice';
import { useTrackEventEffect } from '@/domain/telemetry/telemetry';
import { Collapsible } from '@/plinth/collapse';
import { BalanceCard } from '@/plinth/gift-cards/BalanceCard';
import { IllusCredit_1 } from '@/plinth/illustrations';
import { theme } from '@/plinth/theme';

import { type Credits, CreditsList } from './CreditsList';

interface Props {
  /** In cents. */
  creditAmount: number;
  creditDetails: Credits;
  isLoadingCredits?: boolean;
  /** Whether the credit's parts are hidden until a press, for pages with another main subject. */
  isCollapsible?: boolean;
}

/** The customer's total credit, and its parts. */
export function CreditOverviewBalance({
  creditAmount,
  creditDetails,
  isLoadingCredits = false,
  isCollapsible = true,
}: Props) {
  const { formatMessage } = useIntl();
  const formatPrice = useFormatPrice();
  const details = <CreditsList credits={creditDetails} />;
  return (
    <View style={styles.balance}>
      <BalanceCard
        title={formatMessage({ id: 'accountCreditLabel', defaultMessage: 'Total credit' })}
        balance={formatPrice(creditAmount)}
        illustrationSource={IllusCredit_1}
        isLoading={isLoadingCredits}
      />
      {creditAmount > 0 && (isCollapsible ? <CollapsibleDetails>{details}</CollapsibleDetails> : details)}
    </View>
  );
}

function CollapsibleDetails({ children }: { children: React.ReactNode }) {
  const { formatMessage } = useIntl();
  const [isExpanded, setIsExpanded] = useState(false);
  useTrackEventEffect({ name: 'payment_credit.view_credit', skip: !isExpanded });
  const label = isExpanded
    ? formatMessage({ id: 'accountCreditCloseDetails', defaultMessage: 'Close details' })
    : formatMessage({ id: 'accountCreditViewDetails', defaultMessage: 'View details' });
  return (
    <Collapsible onChange={setIsExpanded}>
      <Collapsible.Details>{children}</Collapsible.Details>
      <Collapsible.Button
        testID={`account.available-credit-${isExpanded ? 'close' : 'view'}-details-button`}
        palette="secondary"
        width={136}
        accessibilityHint={label}
        containerProps={[styles.button, isExpanded && styles.apart]}
      >
        {label}
      </Collapsible.Button>
    </Collapsible>
  );
}

const styles = StyleSheet.create({
  balance: { gap: theme.spacing[8] },
  button: { alignItems: 'center' },
  apart: { paddingTop: theme.spacing[4] },
});
