import { useWatch } from 'react-hook-form';
import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';

import { A11Y_SELECTORS } from '@/common/accessibility/a11ySelectors';
import { webOnlyProps } from '@/device/platform/platform';
import { Form } from '@/plinth/forms';
import { BodyText } from '@/plinth/text';
import { theme } from '@/plinth/theme';

import { GiftCardCheckoutFormGroup } from './FormGroup';
import type { GiftCardSectionProps } from './giftCardForm';

/**
 * Browsers fill in all fields of a section at once, and Firefox adds a field without a section to the one before. So each
 * person has a section, and the buyer's data stays with the buyer.
 */
const names = [
  {
    name: 'recipientName',
    section: 'section-recipient',
    label: { id: 'gift-card-checkout.recipient', defaultMessage: 'Who’s this gift for?' },
  },
  {
    name: 'senderName',
    section: 'section-sender',
    label: { id: 'gift-card-checkout.sender', defaultMessage: 'Who’s this gift from?' },
  },
] as const;

/** The section for the recipient's and sender's names, and for a message. */
export function GiftCardCheckoutDetails({ form, rules, isLocked }: GiftCardSectionProps) {
  const { formatMessage } = useIntl();
  const { control, clearErrors } = form;
  const message = useWatch({ control, name: 'message' });
  const { maxChars } = rules.message;
  const messageLabel = formatMessage({
    id: 'gift-card-checkout.message',
    defaultMessage: 'Add a message (optional)',
  });
  return (
    <GiftCardCheckoutFormGroup
      title={formatMessage({ id: 'gift-card-checkout.details', defaultMessage: 'Details' })}
      selector={A11Y_SELECTORS.GIFT_CARDS.CUSTOMIZATION.DETAILS}
    >
      {names.map(({ name, section, label }) => (
        <Form.TextField
          key={name}
          name={name}
          control={control}
          label={formatMessage(label)}
          accessibilityLabel={formatMessage(label)}
          autoComplete="name"
          {...webOnlyProps({ autoComplete: `${section} name` })}
          autoCapitalize="words"
          returnKeyType="done"
          hideSubmitButton
          disabled={isLocked}
          onChangeText={() => clearErrors(name)}
        />
      ))}
      <View style={styles.message}>
        <View style={styles.row}>
          <BodyText sizeMatch={['12']}>{messageLabel}</BodyText>
          <BodyText sizeMatch={['12']}>{`${message.length}/${maxChars}`}</BodyText>
        </View>
        <Form.TextField
          name="message"
          control={control}
          accessibilityLabel={messageLabel}
          placeholder={formatMessage({ id: 'gift-card-checkout.yourMessage', defaultMessage: 'Your message' })}
          multiline
          maxLength={maxChars}
          autoCorrect
          autoCapitalize="sentences"
          returnKeyType="done"
          submitBehavior="blurAndSubmit"
          hideSubmitButton
          hideNoticeSpace
          disabled={isLocked}
          style={styles.text}
          onChangeText={() => clearErrors('message')}
        />
      </View>
    </GiftCardCheckoutFormGroup>
  );
}

const styles = StyleSheet.create({
  message: { gap: theme.spacing[2] },
  row: { flexDirection: 'row', justifyContent: 'space-between' },
  text: { height: 78, lineHeight: 20, fontSize: 14, textAlignVertical: 'top' },
});
