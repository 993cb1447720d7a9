/*
 * Shows a customer's gift card balance and, depending on the width, either the redemption form
 * itself or a button that opens the page with it. One query feeds both layouts: its answer is
 * reduced to an amount, and from that amount and the query's state come the loading placeholder,
 * the balance or the view for trying again. The query rests while the customer is signed out or
 * another screen is in front.
 */
import { useIsFocused, useRouter } from 'expo-router';
import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';

import { A11Y_SELECTORS, useA11ySelector } from '@/common/accessibility/a11ySelectors';
import { useFormatPrice } from '@/common/money/useFormatPrice';
import { useGiftCardInfoQuery } from '@/domain/gift-cards/GiftCardRedemption.generated';
import type { GiftCardCodes } from '@/domain/gift-cards/giftCardLinks';
import { useIsLoggedIn } from '@/domain/session/authState';
import {
  AccountScreenBorderedSection,
  AccountScreenSection,
  AccountScreenSectionTitle,
} from '@/features/account/AccountPage';
import { BalanceCard } from '@/plinth/gift-cards/BalanceCard';
import { IllusCredit_2 } from '@/plinth/illustrations';
import { ListAction, ListActionInfo, ListActionPressable } from '@/plinth/lists';
import { LoadingPlaceholder } from '@/plinth/loading';
import { VStack } from '@/plinth/stacks';
import { theme, useResponsive } from '@/plinth/theme';

import { RetryView } from '../RetryView';
import { GiftCardRedemptionForm } from './GiftCardRedemptionForm';

/** The gift cards' section on the page with all payment methods: the balance, and a way to add a card. */
export function GiftCardAccountSection({ codes }: { codes?: GiftCardCodes }) {
  const { formatMessage } = useIntl();
  const formatPrice = useFormatPrice();
  const { isXS } = useResponsive().currentBreakpoint;
  const isLoggedIn = useIsLoggedIn();
  const isFocused = useIsFocused();
  // Coming back to the screen ends the pause and asks the network again, which picks up a card
  // redeemed in the meantime on the page for adding one. A cached balance shows until then.
  const [{ data, fetching }, refetch] = useGiftCardInfoQuery({
    requestPolicy: 'cache-and-network',
    pause: !isLoggedIn || !isFocused,
  });
  const answer = data?.giftCardBalance;
  // Any other type of answer counts as no amount, just like a missing answer, and leads to the
  // view for trying again.
  const cents = answer?.__typename === 'GiftCardBalance' ? answer.giftCardBalance : undefined;
  // A paused query is neither fetching nor sure to have an answer, so without the checks for login
  // and focus it could look like a failure. As long as an amount is known, a failed refresh leaves
  // the balance on screen.
  const hasFailed = isLoggedIn && isFocused && !fetching && cents === undefined;

  // A refresh with an amount already known shows no placeholder. After a failure, a retry is
  // fetching without an amount, so the placeholder replaces the retry view. With no amount and
  // nothing fetching, as for a signed-out customer, the balance is the formatted price of 0.
  const total = {
    title: formatMessage({ id: 'account.gift-cards.total', defaultMessage: 'Gift card total' }),
    balance: formatPrice(cents ?? 0),
    isLoading: fetching && cents === undefined,
  };
  const Content = isXS ? NarrowContent : WideContent;
  return (
    <View {...useA11ySelector(A11Y_SELECTORS.ACCOUNT.PAYMENTS.GIFT_CARD_CONTAINER).props}>
      <AccountScreenSectionTitle
        title={formatMessage({ id: 'account.gift-cards.section', defaultMessage: 'Gift card' })}
      />
      <AccountScreenSection style={isXS && styles.narrow}>
        <AccountScreenBorderedSection style={!isXS && styles.wide}>
          {hasFailed ? (
            <RetryView onRetry={() => refetch({ requestPolicy: 'network-only' })} />
          ) : (
            <Content total={total} codes={codes} />
          )}
        </AccountScreenBorderedSection>
      </AccountScreenSection>
    </View>
  );
}

interface ContentProps {
  total: { title: string; balance: string; isLoading: boolean };
  /**
   * Only the wide content passes these on, because it holds the form.
   */
  codes?: GiftCardCodes;
}

function WideContent({ total, codes }: ContentProps) {
  return (
    <>
      <BalanceCard {...total} illustrationSource={IllusCredit_2} />
      <GiftCardRedemptionForm codes={codes} />
    </>
  );
}

/** The content on phones, where the form has its own page. */
function NarrowContent({ total }: ContentProps) {
  const { formatMessage } = useIntl();
  const router = useRouter();
  const add = formatMessage({ id: 'account.gift-cards.add', defaultMessage: 'Add gift card' });
  return (
    <VStack gap={0} hasDivider dividerColor={theme.colors.LIGHT}>
      <ListActionInfo iconName="IconCredit" title={total.title}>
        {total.isLoading ? (
          <LoadingPlaceholder rowHeight={18} palette="cream" borderRadius={theme.radius.small} style={styles.amount} />
        ) : (
          <ListAction.Text>{total.balance}</ListAction.Text>
        )}
      </ListActionInfo>
      <ListActionPressable
        iconName="IconCreditCard"
        title={add}
        boldTitle={false}
        withCaret
        accessibilityLabel={add}
        onPress={() => router.navigate('/add-gift-card')}
      />
    </VStack>
  );
}

const styles = StyleSheet.create({
  narrow: { flexGrow: 0 },
  wide: { gap: theme.spacing[6], padding: theme.spacing[6] },
  amount: { width: 60 },
});
