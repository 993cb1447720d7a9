/*
 * Offers the way to redeem a gift card: a button for the list of payment methods, and the form
 * that it leads to. The form keeps the typed text in react-hook-form, checks that both fields are
 * filled and hands the tidied codes to its parent. The parent does the redeeming and reports
 * progress through isLoading, which locks the form meanwhile. The button and the keyboard's submit
 * key share one submit function.
 */
import { useForm, useWatch } from 'react-hook-form';
import { useIntl } from 'react-intl';
import { Pressable, StyleSheet, View } from 'react-native';

import { writeLatinDigits } from '@/common/text/text';
import { type AwsWafTokenRef, useIsFirewallOn } from '@/domain/gift-cards/awsWafToken';
import { Button } from '@/plinth/buttons';
import { Form } from '@/plinth/forms';
import { Icon } from '@/plinth/icons';
import { BodyText, LabelText } from '@/plinth/text';
import { theme } from '@/plinth/theme';
import { focusRing } from '@/plinth/theme/focusRing';
import { AwsWafWebView } from '@/ui/firewall/AwsWafWebView';
import { LongRedemption } from '@/ui/loading/LongRedemption';

const redeemGiftCard = { id: 'MvAqXY', defaultMessage: 'Redeem gift card' } as const;

/** The button that leads from the payment methods to the form for a gift card. */
export function BagPaymentMethodGiftCardCta({ onPress }: { onPress: () => void }) {
  const { formatMessage } = useIntl();
  // The press event is dropped here, so onPress is called without arguments.
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={formatMessage(redeemGiftCard)}
      onPress={() => onPress()}
      style={({ pressed }) => [styles.cta, focusRing, pressed && styles.touched]}
    >
      <View style={styles.icon}>
        <Icon name="IconPlus" width={24} height={24} />
      </View>
      <BodyText sizeMatch={['24']}>{formatMessage(redeemGiftCard)}</BodyText>
    </Pressable>
  );
}

interface BagGiftCardFormProps {
  generateAwsWafTokenRef: AwsWafTokenRef;
  isLoading: boolean;
  /**
   * Gets the gift card number without any whitespace and the registration code without whitespace
   * at its ends.
   */
  onSubmit: (giftCardCode: string, registrationCode: string) => void;
}

/**
 * The names must match the keys of the form's default values, because they connect each text field
 * to its value. The "missing" text is what the validation returns for a blank field.
 */
const fields = [
  {
    name: 'giftCardCode',
    label: { id: 'PezyEs', defaultMessage: 'Gift card number' },
    placeholder: { id: 'GhLOgG', defaultMessage: 'Enter number' },
    missing: { id: 'OUZPbb', defaultMessage: 'Gift card number is required' },
  },
  {
    name: 'registrationCode',
    label: { id: 'dhnef9', defaultMessage: 'Registration code' },
    placeholder: { id: 'bQBt83', defaultMessage: 'Enter code' },
    missing: { id: 'nrxT48', defaultMessage: 'Registration code is required' },
  },
] as const;

/** The form that turns a gift card into credit. The input stays until a card is accepted. */
export function BagGiftCardForm({ generateAwsWafTokenRef, isLoading, onSubmit }: BagGiftCardFormProps) {
  const { formatMessage } = useIntl();
  const isFirewallOn = useIsFirewallOn();
  // In this mode, a field is first checked when the guest leaves it and from then on with each
  // change, so no error appears during the first typing.
  const { control, handleSubmit } = useForm({
    mode: 'onTouched',
    defaultValues: { giftCardCode: '', registrationCode: '' },
  });
  // Subscribes to the values so that the button below is enabled or disabled while the guest
  // types. The watched values can be undefined by their type, hence the optional calls.
  const typed = useWatch({ control });

  // handleSubmit calls this only when both fields are valid. The loading check is needed here as
  // well, since the keyboard can also submit. A number typed as "1234 5678 " is passed on as
  // "12345678", while a code typed as " AB 12 " keeps its inner space and becomes "AB 12".
  const submit = handleSubmit(({ giftCardCode, registrationCode }) => {
    if (!isLoading) onSubmit(giftCardCode.replace(/\s/g, ''), registrationCode.trim());
  });

  // A field with nothing but spaces counts as blank, both for the validation and for the button.
  // The web view is mounted only while the firewall is on, and it gets the parent's ref, through
  // which the token can be requested.
  return (
    <>
      {fields.map(({ name, label, placeholder, missing }) => (
        <View key={name} style={styles.field}>
          <LabelText sizeMatch={['12']}>{formatMessage(label)}</LabelText>
          <Form.TextFieldWithBackground
            name={name}
            control={control}
            rules={{ validate: (text) => text.trim() !== '' || formatMessage(missing) }}
            placeholder={formatMessage(placeholder)}
            accessibilityLabel={formatMessage(label)}
            formatText={writeLatinDigits}
            disabled={isLoading}
            onSubmitEditing={() => submit()}
          />
        </View>
      ))}
      <View>
        <Button
          size="large-wide"
          disabled={!typed.giftCardCode?.trim() || !typed.registrationCode?.trim()}
          isLoading={isLoading}
          accessibilityLabel={formatMessage({ id: 'zGGzze', defaultMessage: 'Apply gift card' })}
          onPress={() => submit()}
          style={styles.submit}
        >
          {formatMessage({ id: '5YtJzj', defaultMessage: 'Redeem' })}
        </Button>
        <LongRedemption isRedeeming={isLoading} />
      </View>
      {isFirewallOn && <AwsWafWebView generateAwsWafTokenRef={generateAwsWafTokenRef} />}
    </>
  );
}

/**
 * The icon of 24 sits centred in a box of 32, which leaves 4 on each side.
 */
const styles = StyleSheet.create({
  cta: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: theme.spacing[2],
    minHeight: theme.spacing[11],
    borderRadius: theme.radius.small,
  },
  touched: { backgroundColor: theme.colors.OPACITY.DARK_KALE.ALMOST_TRANSPARENT },
  icon: { width: 32, height: 32, alignItems: 'center', justifyContent: 'center' },
  field: { gap: theme.spacing[1] },
  submit: { alignSelf: 'center' },
});
