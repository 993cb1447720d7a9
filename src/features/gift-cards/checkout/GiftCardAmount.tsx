import { useController } from 'react-hook-form';
import { useIntl } from 'react-intl';
import { ScrollView, StyleSheet } from 'react-native';

import { A11Y_SELECTORS } from '@/common/accessibility/a11ySelectors';
import { formatDollars } from '@/common/money/useFormatPrice';
import { useTelemetry } from '@/domain/telemetry/telemetry';
import { ButtonGroup } from '@/plinth/buttons';
import { useContainerSpacing } from '@/plinth/container/useContainerSpacing';
import { NumberField } from '@/plinth/fields';
import { useResponsive } from '@/plinth/theme';

import { GiftCardCheckoutFormGroup } from './FormGroup';
import type { GiftCardSectionProps } from './giftCardForm';

const CUSTOM = 'custom';

/** The section for the card's amount: one of a few options, or an amount that the guest types. */
export function GiftCardCheckoutAmount({ form, rules, isLocked }: GiftCardSectionProps) {
  const intl = useIntl();
  const { track } = useTelemetry();
  const { match, currentBreakpoint } = useResponsive();
  const spacing = useContainerSpacing();
  const { control, setValue, clearErrors } = form;
  const { field: variation } = useController({ control, name: 'amountVariation' });
  const { field: amount, fieldState } = useController({ control, name: 'amount' });
  const { min, max, options } = rules.amount;
  const isCustom = variation.value === CUSTOM;

  const choose = (value: string) => {
    if (value === CUSTOM) {
      track('gift.amount_tapped', { isCustomOptionSelected: true });
      variation.onChange(CUSTOM);
      // The guest hasn't typed an amount yet, so there is no error.
      setValue('amount', 0, { shouldDirty: true });
      clearErrors('amount');
    } else {
      track('gift.amount_tapped', { giftCardAmount: Number(value) });
      variation.onChange('standard');
      setValue('amount', Number(value), { shouldDirty: true, shouldValidate: true });
    }
  };

  return (
    <GiftCardCheckoutFormGroup
      title={intl.formatMessage({ id: 'gift-card-checkout.amount', defaultMessage: 'Amount' })}
      selector={A11Y_SELECTORS.GIFT_CARDS.CUSTOMIZATION.AMOUNT_OPTIONS}
      style={styles.first}
    >
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        // On phones the row goes on to both edges of the screen.
        style={currentBreakpoint.isXS && { marginHorizontal: -spacing }}
        contentContainerStyle={[styles.options, currentBreakpoint.isXS && { paddingHorizontal: spacing }]}
      >
        <ButtonGroup
          size="large"
          gap="2"
          itemsHorizontalPadding={match(['3', '4'] as const)}
          isDisabled={isLocked || undefined}
          value={isCustom ? CUSTOM : String(amount.value)}
          items={[
            ...options.map((option) => ({ value: String(option), label: formatDollars(intl, option) })),
            {
              value: CUSTOM,
              label: intl.formatMessage({ id: 'gift-card-checkout.customAmount', defaultMessage: 'Custom' }),
            },
          ]}
          onChange={choose}
        />
      </ScrollView>
      {isCustom && (
        <NumberField
          ref={amount.ref}
          autoFocus
          label={intl.formatMessage(
            { id: 'gift-card-checkout.amountBetween', defaultMessage: 'Enter amount between {min} and {max}' },
            { min: formatDollars(intl, min), max: formatDollars(intl, max) },
          )}
          textPrepend="$"
          maxDecimals={0}
          returnKeyType="done"
          hideSubmitButton
          disabled={isLocked}
          invalid={fieldState.invalid}
          notice={fieldState.error?.message}
          value={amount.value ? amount.value / 100 : ''}
          onChangeText={(text) =>
            setValue('amount', Math.round(Number(text) * 100) || 0, { shouldDirty: true, shouldValidate: true })
          }
        />
      )}
    </GiftCardCheckoutFormGroup>
  );
}

const styles = StyleSheet.create({
  first: { borderTopWidth: 0 },
  // The buttons' focus ring needs this space.
  options: { paddingVertical: 4 },
});
