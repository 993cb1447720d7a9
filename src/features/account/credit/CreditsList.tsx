import { format } from 'date-fns/format';
import { isValid } from 'date-fns/isValid';
import { parseISO } from 'date-fns/parseISO';
import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';

import { useFormatPrice } from '@/common/money/useFormatPrice';
import type { useStipendCredits } from '@/domain/promo-codes/promoCodes';
import { CreditType } from '@/order-api/schemaTypes.generated';
import { TagLabel } from '@/plinth/buttons/TagLabel';
import { BodyText } from '@/plinth/text';
import { theme } from '@/plinth/theme';

export type Credits = ReturnType<typeof useStipendCredits>['filteredCredits'];

interface CreditsListProps {
  credits: Credits;
  /** With this, a last row shows the total. */
  totalCreditsAmount?: number;
}

export function CreditsList({ credits, totalCreditsAmount }: CreditsListProps) {
  const { formatMessage } = useIntl();
  return (
    <View>
      {credits.map((credit, index) => (
        <CreditsListItem
          key={credit.id}
          title={credit.storefrontEligibilityTitle || credit.title}
          amount={credit.remainingAmount}
          createdAtDate={credit.createdAt}
          expirationDate={credit.expiresAt}
          isInStoreOnly={credit.creditType === CreditType.InStoreOnly}
          borderTopColor={index > 0 ? 'GRAY' : undefined}
        />
      ))}
      {totalCreditsAmount !== undefined && (
        <CreditsListItem
          title={formatMessage({ id: 'accountCreditLabel', defaultMessage: 'Total credit' })}
          isTitleBold
          amount={totalCreditsAmount}
          borderTopColor="DARK_KALE"
        />
      )}
    </View>
  );
}

interface CreditsListItemProps {
  title: string;
  /** In cents. */
  amount: number;
  createdAtDate?: string;
  expirationDate?: string | null;
  isInStoreOnly?: boolean;
  isTitleBold?: boolean;
  borderTopColor?: 'GRAY' | 'DARK_KALE';
}

function CreditsListItem({
  title,
  amount,
  isInStoreOnly,
  isTitleBold,
  borderTopColor,
  ...dates
}: CreditsListItemProps) {
  const { formatMessage } = useIntl();
  const formatPrice = useFormatPrice();
  const createdOn = formatDay(dates.createdAtDate);
  const expiresOn = formatDay(dates.expirationDate);
  return (
    <View style={[styles.row, borderTopColor && { borderTopWidth: 1, borderTopColor: theme.colors[borderTopColor] }]}>
      <View style={styles.texts}>
        {createdOn && (
          <BodyText size={4} bold>
            {createdOn}
          </BodyText>
        )}
        <BodyText size={4} bold={isTitleBold}>
          {title}
        </BodyText>
        {expiresOn && (
          <BodyText size={5} style={styles.expiry}>
            {formatMessage({ id: 'expirationLabel', defaultMessage: 'Expires {date}' }, { date: expiresOn })}
          </BodyText>
        )}
        {isInStoreOnly && (
          <View style={styles.tag}>
            <TagLabel>{formatMessage({ id: 'inStoreOnlyLabel', defaultMessage: 'In-store only' })}</TagLabel>
          </View>
        )}
      </View>
      <BodyText size={4} bold>
        {formatPrice(amount)}
      </BodyText>
    </View>
  );
}

function formatDay(value: string | null | undefined): string | undefined {
  const date = value ? parseISO(value) : undefined;
  return date && isValid(date) ? format(date, 'MM/dd/yyyy') : undefined;
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: theme.spacing[4], paddingVertical: theme.spacing[4] },
  texts: { flex: 1 },
  expiry: { color: theme.colors.CHARCOAL },
  tag: { alignItems: 'flex-start', paddingTop: theme.spacing[2] },
});
