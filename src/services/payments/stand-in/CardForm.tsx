import { useRef, useState } from 'react';
import { useIntl } from 'react-intl';
import { type HostInstance, StyleSheet, type TextInputInstance, View } from 'react-native';

import { getBrowserElement, webOnlyStyles } from '@/device/platform/platform';
import { Button } from '@/plinth/buttons';
import { Checkbox } from '@/plinth/choices';
import { TextField } from '@/plinth/fields';
import { Icon } from '@/plinth/icons';
import { BodyText } from '@/plinth/text';
import { COLORS } from '@/plinth/theme';
import { SIZES } from '@/plinth/theme/sizes';

import { addMethod, getMethodIcon, type TypedCard, type VendorError, type VendorMethod } from './vendorRequests';

const onlyDigits = (text: string, most: number) => text.replace(/\D/g, '').slice(0, most);

const isAmex = (number: string) => /^3[47]/.test(number);

/** Formats the number in groups, as on the card. */
function formatCardNumber(text: string): string {
  const number = onlyDigits(text, 19);
  const groups = isAmex(number) ? /^(\d{1,4})(\d{1,6})?(\d{1,5})?/ : /^(\d{1,4})(\d{1,4})?(\d{1,4})?(\d{1,7})?/;
  return (groups.exec(number) ?? []).slice(1).filter(Boolean).join(' ');
}

/** "4/30" and "0430" are the same month. But "1 / 30" is what Backspace leaves of "12 / 30", and waits for a digit. */
function formatExpiry(text: string): string {
  const isShort = /^([2-9]|1\/)/.test(text);
  const digits = onlyDigits(isShort ? `0${text}` : text, 4);
  return digits.length > 2 ? `${digits.slice(0, 2)} / ${digits.slice(2)}` : digits;
}

/** Guesses the brand from the first digits, while the guest is still typing. */
function guessBrand(number: string): string | null {
  if (number.startsWith('4')) return 'VISA';
  if (/^(5[1-5]|2[2-7])/.test(number)) return 'MASTER_CARD';
  if (isAmex(number)) return 'AMEX';
  return number.startsWith('6') ? 'DISCOVER' : null;
}

/** The field that each refusal concerns. */
const fieldsByCode: Readonly<Record<string, keyof TypedCard>> = {
  incorrect_number: 'number',
  invalid_expiry: 'expiry',
  expired_card: 'expiry',
  incorrect_cvc: 'securityCode',
};

const messages = {
  number: { id: 'payments.card.number', defaultMessage: 'Card number' },
  expiry: { id: 'payments.card.expiry', defaultMessage: 'Expires (MM / YY)' },
  securityCode: { id: 'payments.card.securityCode', defaultMessage: 'Security code' },
  zipCode: { id: 'payments.card.zipCode', defaultMessage: 'ZIP code' },
  save: { id: 'payments.card.save', defaultMessage: 'Save this card for next time' },
  unreachable: {
    id: 'payments.card.unreachable',
    defaultMessage: 'We could not check your card. Please try again.',
  },
} as const;

const noCard: TypedCard = { number: '', expiry: '', securityCode: '', zipCode: '' };

interface CardFormProps {
  buttonText: string;
  /** Whether the guest can save the card. */
  canBeSaved?: boolean;
  /** Gives the vendor's error when the card was refused. */
  onCard: (card: VendorMethod, shouldSave: boolean) => Promise<VendorError | undefined> | undefined;
}

/** The form for a card. Its input goes only to the vendor. */
export function CardForm({ buttonText, canBeSaved = false, onCard }: CardFormProps) {
  const { formatMessage } = useIntl();
  const [card, setCard] = useState(noCard);
  const [shouldSave, setShouldSave] = useState(false);
  const [error, setError] = useState<VendorError>();
  const [isBusy, setIsBusy] = useState(false);
  const inputs = useRef<Partial<Record<keyof TypedCard, TextInputInstance | null>>>({});

  const invalidField = error && fieldsByCode[error.code ?? ''];

  async function submit() {
    if (isBusy) return;
    setIsBusy(true);
    setError(undefined);
    let refusal: VendorError | undefined;
    try {
      const answer = await addMethod({ type: 'card', ...card });
      refusal = 'error' in answer ? answer.error : await onCard(answer, canBeSaved && shouldSave);
    } catch {
      refusal = { message: formatMessage(messages.unreachable) };
    }
    setIsBusy(false);
    setError(refusal);
    const field = fieldsByCode[refusal?.code ?? ''];
    if (field) inputs.current[field]?.focus();
  }

  const bind = (name: keyof TypedCard, label: string, next?: keyof TypedCard) => ({
    label,
    accessibilityLabel: label,
    ref: (input: TextInputInstance | null) => {
      inputs.current[name] = input;
    },
    value: card[name],
    onChangeText: (text: string) => {
      setCard((typed) => ({ ...typed, [name]: text }));
      if (invalidField === name) setError(undefined);
    },
    invalid: invalidField === name,
    notice: invalidField === name ? error?.message : undefined,
    hideNoticeSpace: true,
    hideSubmitButton: true,
    autoCorrect: false,
    keyboardType: 'number-pad' as const,
    returnKeyType: next ? ('next' as const) : ('done' as const),
    onSubmit: () => (next ? inputs.current[next]?.focus() : submit()),
  });

  return (
    <View ref={showWhole} style={[styles.form, margin]}>
      <View>
        <TextField
          {...bind('number', formatMessage(messages.number), 'expiry')}
          autoFocus
          autoComplete="cc-number"
          textContentType="creditCardNumber"
          formatText={formatCardNumber}
        />
        <View style={styles.brand}>
          <Icon name={getMethodIcon({ type: 'card', brand: guessBrand(card.number) })} color={COLORS.KALE} width={32} />
        </View>
      </View>
      <View style={styles.row}>
        <TextField
          {...bind('expiry', formatMessage(messages.expiry), 'securityCode')}
          autoComplete="cc-exp"
          textContentType="creditCardExpiration"
          formatText={formatExpiry}
          containerStyle={styles.half}
        />
        <TextField
          {...bind('securityCode', formatMessage(messages.securityCode), 'zipCode')}
          autoComplete="cc-csc"
          textContentType="creditCardSecurityCode"
          formatText={(text) => onlyDigits(text, 4)}
          containerStyle={styles.half}
        />
      </View>
      <TextField
        {...bind('zipCode', formatMessage(messages.zipCode))}
        autoComplete="postal-code"
        textContentType="postalCode"
        formatText={(text) => onlyDigits(text, 5)}
      />
      {canBeSaved && (
        <Checkbox checked={shouldSave} onChange={setShouldSave}>
          {formatMessage(messages.save)}
        </Checkbox>
      )}
      {error && !invalidField && (
        <BodyText role="alert" sizeMatch={['14']} style={styles.error}>
          {error.message}
        </BodyText>
      )}
      <Button palette="primary" size="large" isLoading={isBusy} onPress={submit}>
        {buttonText}
      </Button>
    </View>
  );
}

/** A browser scrolls to the field that has the focus, which is the first one: the button may be below the edge. */
function showWhole(form: HostInstance | null): void {
  getBrowserElement(form)?.scrollIntoView?.({ block: 'nearest' });
}

const margin = webOnlyStyles({ scrollMarginTop: SIZES[4], scrollMarginBottom: SIZES[4] });

const styles = StyleSheet.create({
  form: { gap: SIZES[4] },
  row: { flexDirection: 'row', gap: SIZES[3] },
  half: { flexGrow: 1, flexShrink: 1, flexBasis: 0 },
  brand: {
    position: 'absolute',
    right: SIZES[4],
    top: 0,
    height: SIZES[14],
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  error: { color: COLORS.CAUTION },
});
