/*
 * Lets the guest pick a tip from a group of buttons, or type one after choosing the custom button.
 * The tip itself is held by the parent: a press or a keystroke goes out through `onTipChange` in
 * cents and comes back as `selectedTip`. Local state holds just the choice of the custom button,
 * because an amount alone can't tell a typed tip from an offered one. The field under the buttons
 * has two variants, picked by a feature flag, and both report cents.
 */
import { useState } from 'react';
import { useIntl } from 'react-intl';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { convertPriceToFloat } from '@/common/money/convertPriceToFloat';
import { useFormatPrice } from '@/common/money/useFormatPrice';
import { parseTipInDollars, type TipValue, useBagTips, useTippingEnabled } from '@/domain/bag/tips';
import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import { ButtonGroup } from '@/plinth/buttons';
import { MaskedTextField, NumberField } from '@/plinth/fields';
import { BodyText } from '@/plinth/text';
import { theme } from '@/plinth/theme';

const messages = {
  driverTitle: { id: 'EGdvJh', defaultMessage: 'Thank your driver with a tip' },
  driverText: {
    id: 'LAkWpY',
    defaultMessage: "Optional, 100% of the tip goes to your courier. To modify, select 'Custom' or another amount.",
  },
  teamTitle: { id: 'i/e+I5', defaultMessage: 'Restaurant tip' },
  teamText: {
    id: 'nU/5a1',
    defaultMessage: 'Tipping for great service is always appreciated. It’ll be shared across our team!',
  },
} as const;

interface BagTippingProps {
  restaurantId: string;
  orderChannel: string;
  /** The amounts are in cents. */
  selectedTip: number;
  availableTips: readonly TipValue[];
  maxTipAmount: number;
  isDisabled: boolean;
  onTipChange: (tip: number) => void;
}

/**
 * Has to equal the `value` that `useBagTips` gives the custom option, since the checked button,
 * the field and the split into rows depend on it.
 */
const CUSTOM = 'custom';

export function BagTipping({ selectedTip, isDisabled, onTipChange, ...order }: BagTippingProps) {
  const { formatMessage } = useIntl();
  const { fontScale } = useWindowDimensions();
  const isEnabled = useTippingEnabled(order);
  const options = useBagTips(order);
  // Matches by amount, so a tip of 300 cents checks the 15% button when that option is worth 300.
  const selected = options.find(({ amount }) => amount === selectedTip);
  // Read on the first render only. A bag that arrives with a tip not on offer, such as 500 beside
  // options of 300 and 360, starts with the field open. Later the buttons alone change it, so
  // typing an amount that happens to be on offer doesn't close the field.
  const [isCustom, setIsCustom] = useState(!selected);
  // Has to stay below the hooks, which must run in the same order on each render.
  if (!isEnabled || options.length === 0) return null;

  const choose = (value: string) => {
    // An option without an amount counts as 0, so choosing the custom button clears the earlier
    // tip and the field starts empty.
    onTipChange(options.find((option) => option.value === value)?.amount ?? 0);
    setIsCustom(value === CUSTOM);
  };
  const isPercentage = ({ value }: { value: string }) => value !== '0' && value !== CUSTOM;
  // With large fonts, the buttons need a second row.
  const rows =
    fontScale > 1 ? [options.filter(isPercentage), options.filter((option) => !isPercentage(option))] : [options];
  const isDelivery = order.orderChannel === 'delivery';

  return (
    <View style={styles.block}>
      <View>
        <BodyText sizeMatch={['14']} bold>
          {formatMessage(isDelivery ? messages.driverTitle : messages.teamTitle)}
        </BodyText>
        <BodyText sizeMatch={['12']}>{formatMessage(isDelivery ? messages.driverText : messages.teamText)}</BodyText>
      </View>
      {rows.map((row) => (
        <ButtonGroup
          key={row[0]?.value}
          fluid
          gap="2"
          itemsHorizontalPadding="1"
          value={isCustom ? CUSTOM : selected?.value}
          items={row}
          isDisabled={isDisabled}
          onChange={choose}
        />
      ))}
      {isCustom && (
        <TipsGroupCustomTip selectedTip={selectedTip} maxTipAmount={order.maxTipAmount} onChange={onTipChange} />
      )}
    </View>
  );
}

interface TipsGroupCustomTipProps {
  selectedTip: number;
  maxTipAmount: number;
  onChange: (tip: number) => void;
}

/** The field for the guest's own tip. They type dollars, and `onChange` gets cents. */
function TipsGroupCustomTip({ selectedTip, maxTipAmount, onChange }: TipsGroupCustomTipProps) {
  const { formatMessage } = useIntl();
  const formatPrice = useFormatPrice();
  const isMasked = useFeatureFlag('DEZO-4378-order-updated-tip-input-enabled');
  // A tip equal to the maximum is accepted. A higher one still reaches the parent, and here it
  // just brings up the notice.
  const isTooMuch = selectedTip > maxTipAmount;
  const prompt = formatMessage({ id: '5vYuvo', defaultMessage: 'Enter custom tip' });
  const notice = formatMessage(
    {
      id: 'AuNwvR',
      defaultMessage: 'The maximum tip for this order is {max}, but our team appreciates your generosity!',
    },
    { max: formatPrice(maxTipAmount) },
  );
  const props = {
    autoFocus: true,
    placeholder: prompt,
    accessibilityLabel: prompt,
    returnKeyType: 'done',
    invalid: isTooMuch,
    notice: isTooMuch ? notice : undefined,
    noticePalette: 'caution',
  } as const;

  // This variant takes its value as a string of cents and gives cents as its second argument. Text
  // that makes no number becomes 0.
  if (isMasked) {
    return (
      <MaskedTextField.Currency
        {...props}
        value={selectedTip ? String(selectedTip) : ''}
        onChangeText={(_text: string, cents: string) => onChange(Number(cents) || 0)}
      />
    );
  }
  // This variant shows dollars: 500 cents become "5", 350 become "3.50", and 0 leaves the field
  // empty so that the placeholder shows.
  return (
    <NumberField
      {...props}
      textPrepend="$"
      min={0}
      maxDecimals={2}
      hideNoticeSpace
      value={selectedTip ? convertPriceToFloat(selectedTip).toFixed(selectedTip % 100 === 0 ? 0 : 2) : ''}
      onChangeText={(text) => onChange(parseTipInDollars(text))}
    />
  );
}

const styles = StyleSheet.create({
  block: {
    gap: theme.spacing[4],
    marginHorizontal: -theme.spacing[4],
    paddingHorizontal: theme.spacing[4],
    paddingTop: theme.spacing[4],
    borderTopWidth: theme.spacing[2],
    borderTopColor: theme.colors.OPACITY.DARK_KALE.ALMOST_TRANSPARENT,
  },
});
