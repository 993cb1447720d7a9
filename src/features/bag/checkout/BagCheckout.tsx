/*
 * Builds the page on which the guest checks the price and places the order. Amounts and flags come
 * from the order state, the chosen payment method comes from the Stripe element, and changes go
 * back through the order state's functions. The only state kept here is a measured height, which
 * limits the scrolling area. The footer shows either the Google Pay button or the page's own
 * button, and both end in the same placeOrder function. The page's own button first makes sure
 * that there is a payment method and otherwise raises a notice.
 */
import { useState } from 'react';
import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useFormatPrice } from '@/common/money/useFormatPrice';
import type { OrderState } from '@/domain/bag/ordering/useOrderingMachine';
import { useBagContent } from '@/domain/bag/useBagContent';
import { useLoyaltyContent } from '@/domain/loyalty/useLoyaltyContent';
import { findPaymentMethod } from '@/domain/payments/paymentRules';
import { Button } from '@/plinth/buttons';
import { Switch } from '@/plinth/choices';
import { CUSTOM_NAVIGATION_HEADER_HEIGHT } from '@/plinth/headers';
import { useNoticeBannersStackContext } from '@/plinth/notices';
import { BodyText } from '@/plinth/text';
import { theme } from '@/plinth/theme';
import { StripePaymentButton, type useStripePaymentElement } from '@/ui/payments/paymentElement';
import { StripePaymentMethod } from '@/ui/payments/StripePaymentMethod';

import { BagLedger } from '../ledger/BagLedger';
import { BagSheetPage } from './BagSheetPage';
import { BagTipping } from './BagTipping';

/**
 * The element's type is taken from the hook that creates it, so a change to the hook's result
 * shows up here as a type error.
 */
interface BagCheckoutProps {
  orderState: OrderState;
  element: ReturnType<typeof useStripePaymentElement>;
  placeOrder: () => void;
}

/** The checkout page: the order's price, the payment method, and the button that places the order. */
export function BagCheckout({ orderState, element, placeOrder }: BagCheckoutProps) {
  const { formatMessage } = useIntl();
  const { placeOrderCta } = useBagContent();
  const { bagDiscountBody } = useLoyaltyContent({ availablePoints: orderState.availablePoints });
  const insets = useSafeAreaInsets();
  // The height is unknown until the first layout, and until then the page has no limit. Afterwards
  // the limit is the height of the sums plus the header that lies over the content: sums of 400 px
  // give 400 plus the header's height. The disclaimers are not measured, so they start below the
  // visible part and the guest scrolls to them.
  const [sumsHeight, setSumsHeight] = useState<number>();

  const { cart, selectedTip, availableCredit, shouldUseCredit, total, isSubmittingOrder } = orderState;
  const { orderChannel, restaurantId, maxTipAmount, ledger } = cart;
  // A tip equal to the maximum is still allowed: with a maximum of 2000, a tip of 2000 passes and
  // 2001 blocks the order. A running submission is left out on purpose of this value, because the
  // two buttons treat it differently. The Google Pay button is disabled by it, and the other one
  // shows that it is loading.
  const isBlocked = orderState.isPerformingBagAction || element.isUpdatingTotal || selectedTip > maxTipAmount;
  const { paymentMethods } = orderState;

  // With Google Pay there is no search for a payment method before the order is placed. For the
  // page's own button, findPaymentMethod also gets the total, so its answer can depend on more
  // than the selection. The footer's bottom padding is the larger of the screen's inset and the
  // theme's spacing, which keeps a gap on phones without an inset.
  return (
    <BagSheetPage
      title={formatMessage({ id: 'iOxUPt', defaultMessage: 'Checkout' })}
      isTitleFixed
      maxHeight={sumsHeight && sumsHeight + CUSTOM_NAVIGATION_HEADER_HEIGHT}
      onClose={orderState.cancelRequest}
      footer={
        <View style={[styles.footer, { paddingBottom: Math.max(insets.bottom, theme.spacing[4]) }]}>
          {element.isGooglePay ? (
            <StripePaymentButton isDisabled={isBlocked || isSubmittingOrder} onPress={placeOrder} />
          ) : (
            <BagCheckoutCta
              cta={placeOrderCta}
              paymentMethodId={findPaymentMethod({
                total,
                selectedPaymentMethod: element.selectedPaymentMethod,
                paymentMethods,
              })}
              isLoading={isSubmittingOrder}
              isDisabled={isBlocked}
              onCheckout={placeOrder}
            />
          )}
        </View>
      }
    >
      <View onLayout={({ nativeEvent }) => setSumsHeight(nativeEvent.layout.height)} style={styles.sums}>
        <StripePaymentMethod
          paymentMethods={paymentMethods}
          name={element.selectedPaymentMethod}
          imageBase64={element.selectedPaymentImage}
          icon={element.selectedPaymentIcon}
          isGooglePay={element.isGooglePay}
          isDisabled={isSubmittingOrder}
          onPress={orderState.requestPaymentMethodChange}
        />
        {availableCredit > 0 && (
          <BagCreditToggle
            shouldUseCredit={shouldUseCredit}
            availableCredit={availableCredit}
            appliedCredit={orderState.creditToBeApplied}
            onChange={orderState.changeCreditUsage}
          />
        )}
        <BagTipping
          restaurantId={restaurantId}
          orderChannel={orderChannel}
          selectedTip={selectedTip}
          availableTips={orderState.availableTips}
          maxTipAmount={maxTipAmount}
          isDisabled={orderState.isPerformingBagAction}
          onTipChange={orderState.changeTip}
        />
        <BagLedger
          ledger={ledger}
          tip={selectedTip}
          maxTipAmount={maxTipAmount}
          discountInfo={bagDiscountBody}
          availableCredit={availableCredit}
          shouldUseCredit={shouldUseCredit}
        />
      </View>
      <BagDisclaimers orderChannel={orderChannel} />
    </BagSheetPage>
  );
}

/** Marks the notice that asks for a payment method. It goes once the guest has chosen one. */
export const METHOD_MISSING_ID = 'bag.payment-method-missing';

/**
 * A missing paymentMethodId does not disable the button. It changes what a press does.
 */
interface BagCheckoutCtaProps {
  cta: string;
  /** The selected payment method. */
  paymentMethodId?: string;
  isLoading: boolean;
  isDisabled: boolean;
  onCheckout: () => void;
}

/**
 * Stays pressable without a payment method, so that a press can tell the guest what is missing
 * instead of doing nothing.
 */
export function BagCheckoutCta({ cta, paymentMethodId, isLoading, isDisabled, onCheckout }: BagCheckoutCtaProps) {
  const { formatMessage } = useIntl();
  const { replace } = useNoticeBannersStackContext();

  const press = () => {
    if (paymentMethodId) onCheckout();
    else {
      const text = { id: 'UG2uFR', defaultMessage: 'Please add a payment method to place your order' };
      // The fixed ID is what lets the dialog remove this notice later, when the guest chooses a
      // method.
      replace({ id: METHOD_MISSING_ID, palette: 'caution', text: formatMessage(text) });
    }
  };
  // Loading wins over disabled. During a submission with isDisabled true, the button gets
  // disabled={false} and isLoading={true}, so it shows the progress and not the disabled look.
  return (
    <Button
      palette="primaryLime"
      size="large-wide"
      width="100%"
      isLoading={isLoading}
      disabled={isDisabled && !isLoading}
      onPress={press}
    >
      {cta}
    </Button>
  );
}

interface BagCreditToggleProps {
  shouldUseCredit: boolean;
  /** In cents, like the next amount. */
  availableCredit: number;
  /**
   * The part that goes towards this order. It comes first in the text, before the available
   * amount.
   */
  appliedCredit: number;
  onChange: (shouldUseCredit: boolean) => void;
}

/**
 * Keeps no state of its own: the switch shows the value passed in, and a change takes effect only
 * when the parent passes a new one.
 */
export function BagCreditToggle({ shouldUseCredit, availableCredit, appliedCredit, onChange }: BagCreditToggleProps) {
  const { formatMessage } = useIntl();
  const formatPrice = useFormatPrice();
  // With 500 applied and 1200 available, the text names the formatted 500 first and the formatted
  // 1200 second. The switch uses the same text as its label, because the visible text is a
  // separate element.
  const text = formatMessage(
    { id: 'MUy0q7', defaultMessage: 'Use {applied} of {available} credits' },
    { applied: formatPrice(appliedCredit), available: formatPrice(availableCredit) },
  );
  return (
    <View style={styles.credit}>
      <BodyText sizeMatch={['14']} style={styles.creditText}>
        {text}
      </BodyText>
      <Switch
        size="large"
        value={shouldUseCredit}
        accessibilityLabel={text}
        accessibilityHint={text}
        onChange={onChange}
      />
    </View>
  );
}

/**
 * Only the entry about the delivery provider has the isForDelivery key. Since the array is
 * constant, the other entries' types lack it, and the code below has to test with "in" before it
 * can tell them apart.
 */
const disclaimers = [
  {
    title: { id: '/cpXVX', defaultMessage: 'Allergens Disclaimer' },
    text: {
      id: 'Uzx9vJ',
      defaultMessage:
        'At Ostrel we use all major allergens in our kitchens, so we cannot guarantee that our food is completely free of any allergen. If you have a severe allergy, we recommend not ordering from our restaurant.',
    },
  },
  {
    title: { id: 'ECJoJy', defaultMessage: 'Delivery Provider' },
    text: {
      id: 'cxcQC1',
      defaultMessage:
        'You authorize Ostrel to share your contact and location data with our delivery service provider.',
    },
    isForDelivery: true,
  },
  {
    title: { id: 'p2o/ES', defaultMessage: 'Cancellation Policy' },
    text: { id: '9wVwok', defaultMessage: 'No changes to the order can be made after placing your order.' },
  },
] as const;

/**
 * Delivery orders get all three texts. For another channel, such as 'outpost', the one about the
 * provider is left out and two remain.
 */
export function BagDisclaimers({ orderChannel }: { orderChannel: string }) {
  const { formatMessage } = useIntl();
  return (
    <View style={styles.disclaimers}>
      {disclaimers.map((disclaimer) =>
        'isForDelivery' in disclaimer && orderChannel !== 'delivery' ? null : (
          <View key={disclaimer.title.id}>
            <BodyText sizeMatch={['16']} bold>
              {formatMessage(disclaimer.title)}
            </BodyText>
            <BodyText sizeMatch={['16']}>{formatMessage(disclaimer.text)}</BodyText>
          </View>
        ),
      )}
    </View>
  );
}

/**
 * The negative margins of "disclaimers" cancel the side and bottom padding of the content in
 * BagSheetPage, so that the background reaches the edges of the page. They use the same spacing
 * steps, 4 and 10, and have to change together with that padding.
 */
const styles = StyleSheet.create({
  footer: { paddingTop: theme.spacing[2], paddingHorizontal: theme.spacing[4] },
  sums: { gap: theme.spacing[4] },
  credit: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: theme.spacing[4] },
  creditText: { flexShrink: 1 },
  disclaimers: {
    gap: theme.spacing[8],
    marginHorizontal: -theme.spacing[4],
    marginBottom: -theme.spacing[10],
    padding: theme.spacing[4],
    backgroundColor: theme.colors.LINEN,
  },
});
