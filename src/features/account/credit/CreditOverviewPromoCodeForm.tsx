import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';

import { promoCodeOutcomes, type usePromoCode } from '@/domain/promo-codes/promoCodes';
import { Button } from '@/plinth/buttons';
import { TextField } from '@/plinth/fields';
import { useKeptInView } from '@/plinth/notices';
import { BodyText } from '@/plinth/text';
import { theme } from '@/plinth/theme';

const messages = {
  placeholder: { id: 'accountCreditFieldPromoCodePlaceholder', defaultMessage: 'Promo code' },
  scan: { id: 'account.promo-code.scan', defaultMessage: 'Scan a code' },
  applied: {
    id: 'accountCreditPromoCodeAlreadyAppliedNotice',
    defaultMessage: 'This code has already been applied',
  },
  invalid: { id: 'accountCreditPromoCodeInvalidNotice', defaultMessage: 'This code is not valid.' },
  helper: {
    id: 'accountCreditPromoHelperTextPromoCode',
    defaultMessage:
      'Some promo codes will generate new rewards that can only be applied to an active order in your bag.',
  },
  applyA11y: { id: 'accountCreditApplyPromoCodeBtnA11yLabel', defaultMessage: 'Apply promo code' },
  apply: { id: 'creditPromoCodeApply', defaultMessage: 'Apply' },
} as const;

interface Props {
  state: ReturnType<typeof usePromoCode>;
  /** Where the form has a screen of its own, the button is at the bottom. */
  buttonPlacement?: 'right' | 'bottom';
  /** With this, the field has a button that opens the camera. */
  handleShowScanner?: () => void;
}

/** A field for a code, with the outcome. */
export function CreditOverviewPromoCodeForm({ state, buttonPlacement = 'right', handleShowScanner }: Props) {
  const { formatMessage } = useIntl();
  const { promoCode, isSubmittingPromoCode, promoCodeInvalid, isPromoCodeApplied, isOutcomeUnknown } = state;
  const isBlank = promoCode.trim() === '';
  const isAtBottom = buttonPlacement === 'bottom';
  const refusal = isPromoCodeApplied ? messages.applied : messages.invalid;
  const problem = isOutcomeUnknown ? promoCodeOutcomes.unknown.message : refusal;

  const row = useKeptInView();

  // The button and the keyboard's enter key both call this.
  const apply = () => {
    if (!isBlank && !isSubmittingPromoCode) state.submitPromoCode();
  };

  const button = (
    <Button
      size={isAtBottom ? 'large' : 'medium'}
      width={isAtBottom ? '100%' : 125}
      testID="account.promo-code-button"
      accessibilityLabel={formatMessage(messages.applyA11y)}
      accessibilityHint={formatMessage(messages.applyA11y)}
      disabled={isBlank}
      isLoading={isSubmittingPromoCode}
      onPress={apply}
    >
      {formatMessage(messages.apply)}
    </Button>
  );
  return (
    <View style={styles.form}>
      <View ref={row} style={styles.row}>
        <TextField
          testID="account.promo-code-field"
          placeholder={formatMessage(messages.placeholder)}
          accessibilityLabel={formatMessage(messages.placeholder)}
          autoCapitalize="characters"
          autoCorrect={false}
          value={promoCode}
          onChangeText={state.setPromoCode}
          onSubmit={apply}
          hideSubmitButton
          invalid={promoCodeInvalid}
          notice={promoCodeInvalid || isPromoCodeApplied || isOutcomeUnknown ? formatMessage(problem) : undefined}
          noticePalette="caution"
          hideNoticeSpace
          {...(handleShowScanner && {
            fieldOptionIcon: 'IconCamera',
            fieldOptionOnPress: handleShowScanner,
            fieldOptionAccessibilityLabel: formatMessage(messages.scan),
          })}
          containerStyle={styles.field}
        />
        {!isAtBottom && button}
      </View>
      <BodyText size={4}>{formatMessage(messages.helper)}</BodyText>
      {isAtBottom && button}
    </View>
  );
}

const styles = StyleSheet.create({
  form: { gap: theme.spacing[4] },
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: theme.spacing[4] },
  field: { flex: 1, minHeight: 48 },
});
