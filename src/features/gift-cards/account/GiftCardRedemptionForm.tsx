/*
 * Redeems a gift card, either from typed codes or from codes that a link carried. Both ways end in
 * the same redeem function, which lets one request through at a time and, when the card was
 * accepted, clears the fields and tells the caller. Focus drives the linked card: it is sent when
 * the screen comes to the front, and the fields are cleared when the screen is left. A screen
 * opened by a link decodes it with the hook and passes the result to the form.
 */
import { useIsFocused } from 'expo-router';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useForm, useWatch } from 'react-hook-form';
import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';

import { writeLatinDigits } from '@/common/text/text';
import { useAwsWafTokenRef, useIsFirewallOn } from '@/domain/gift-cards/awsWafToken';
import { decodeGiftCardRedemptionHash, type GiftCardCodes } from '@/domain/gift-cards/giftCardLinks';
import { useRedeemGiftCard } from '@/domain/gift-cards/useRedeemGiftCard';
import { useTelemetry } from '@/domain/telemetry/telemetry';
import { Button } from '@/plinth/buttons';
import { Form } from '@/plinth/forms';
import { BodyText, LabelText } from '@/plinth/text';
import { theme, useResponsive } from '@/plinth/theme';
import { AwsWafWebView } from '@/ui/firewall/AwsWafWebView';
import { LongRedemption } from '@/ui/loading/LongRedemption';

/** Reads the gift card from the link that has opened this screen, if there is one. */
export function useRedeemGiftCardDefaultValues(giftCardId?: string): GiftCardCodes | undefined {
  const { track } = useTelemetry();
  const codes = giftCardId ? decodeGiftCardRedemptionHash(giftCardId) : undefined;
  const isDecoded = codes !== undefined;
  // An effect event reads the current result without being a dependency, so a render with the same
  // giftCardId reports nothing again.
  const report = useEffectEvent(() => {
    if (isDecoded) track('gift.card_autopopulated.success');
    // The error is a fixed text, because a parser's own message could contain the card's code.
    else track('gift.card_autopopulated.failure', { error: 'The link holds no gift card' });
  });
  useEffect(() => {
    if (giftCardId) report();
  }, [giftCardId]);
  return codes;
}

const fields = [
  {
    name: 'giftCardCode',
    label: { id: 'gift-card.number', defaultMessage: 'Gift card number' },
    placeholder: { id: 'gift-card.enterNumber', defaultMessage: 'Enter number' },
    missing: { id: 'gift-card.numberRequired', defaultMessage: 'Gift card number is required' },
  },
  {
    name: 'giftCardRegistrationCode',
    label: { id: 'gift-card.code', defaultMessage: 'Registration code' },
    placeholder: { id: 'gift-card.enterCode', defaultMessage: 'Enter code' },
    missing: { id: 'gift-card.codeRequired', defaultMessage: 'Registration code is required' },
  },
] as const;

const empty: GiftCardCodes = { giftCardCode: '', giftCardRegistrationCode: '' };

interface Props {
  /** The codes of a card that the form redeems without a press. */
  codes?: GiftCardCodes;
  isFramed?: boolean;
  onRedeemSuccess?: () => void;
}

/** The form that adds a gift card's value to the customer's account. */
export function GiftCardRedemptionForm({ codes = empty, isFramed = false, onRedeemSuccess }: Props) {
  const { formatMessage } = useIntl();
  const { minWidth } = useResponsive();
  const isFocused = useIsFocused();
  const isFirewallOn = useIsFirewallOn();
  // One ref joins the redemption hook and AwsWafWebView, so both must get the same one. The view
  // is mounted only while the firewall is on.
  const generateAwsWafTokenRef = useAwsWafTokenRef();
  const { redeemGiftCard } = useRedeemGiftCard(generateAwsWafTokenRef);
  const { control, reset, handleSubmit } = useForm({ mode: 'onTouched', defaultValues: empty });
  // Watched so that the button is enabled as soon as both fields hold more than spaces. While a
  // request runs, the button is loading rather than disabled, and redeem ignores a further call.
  const typed = useWatch({ control });
  const [isSubmitting, setIsSubmitting] = useState(false);
  // The state draws the form, but changes only with the next render. The ref changes at once, so a
  // second press before that render can't send a second request.
  const isBusy = useRef(false);
  /** The link's card is sent again until the order API has decided about it. */
  const decided = useRef('');

  const redeem = async ({ giftCardCode, giftCardRegistrationCode }: GiftCardCodes) => {
    if (isBusy.current) return;
    isBusy.current = true;
    setIsSubmitting(true);
    // A number typed as "7000 2500 1111 2222" is sent as "7000250011112222". The registration code
    // loses only the spaces at its ends.
    const variables = { code: giftCardCode.replace(/\s/g, ''), regCode: giftCardRegistrationCode.trim() };
    const { isRedeemed, isAnswered } = await redeemGiftCard(variables);
    isBusy.current = false;
    setIsSubmitting(false);
    // The code is kept as it was passed in, with any spaces, because redeemLinkedCard compares it
    // with the link's own text. Without an answer it isn't kept, so the linked card is sent again
    // at the next focus.
    if (isAnswered) decided.current = giftCardCode;
    if (!isRedeemed) return;
    // A refused card has returned above, so its codes aren't cleared here and can be corrected.
    // Clearing comes before the callback, which may leave the screen.
    reset(empty);
    onRedeemSuccess?.();
  };
  // Checks both fields first and calls redeem only if neither is blank. A linked card skips this
  // check.
  const submit = handleSubmit(redeem);

  const redeemLinkedCard = useEffectEvent(() => {
    if (isBusy.current || decided.current === codes.giftCardCode) return;
    reset(codes);
    redeem(codes);
  });
  const clear = useEffectEvent(() => reset(empty));
  // The effect depends on the code's text, because codes can be a new object on each render, and
  // its cleanup would then clear the fields each time. When the linked card changes, the cleanup
  // empties the fields before the new codes are filled in.
  useEffect(() => {
    if (!isFocused) return;
    if (codes.giftCardCode) redeemLinkedCard();
    return () => clear();
  }, [isFocused, codes.giftCardCode]);

  const isWide = isFramed && minWidth.isMD;
  return (
    <View style={[styles.form, isFramed && styles.frame]}>
      <View style={isWide ? styles.row : styles.column}>
        {fields.map(({ name, label, placeholder, missing }) => (
          <View key={name} style={[styles.field, isWide && styles.wideField]}>
            <LabelText sizeMatch={['12']}>{formatMessage(label)}</LabelText>
            <Form.TextFieldWithBackground
              name={name}
              control={control}
              rules={{ validate: (text) => text.trim() !== '' || formatMessage(missing) }}
              placeholder={formatMessage(placeholder)}
              accessibilityLabel={formatMessage(label)}
              formatText={writeLatinDigits}
              autoComplete="off"
              disabled={isSubmitting}
              hideSubmitButton
              onSubmitEditing={() => submit()}
            />
          </View>
        ))}
        <Button
          palette="spinach"
          size={isWide ? 'medium' : 'large'}
          isLoading={isSubmitting}
          disabled={!isSubmitting && !(typed.giftCardCode?.trim() && typed.giftCardRegistrationCode?.trim())}
          accessibilityLabel={formatMessage({ id: 'gift-card.redeemLabel', defaultMessage: 'Redeem gift card' })}
          onPress={() => submit()}
          style={styles.button}
        >
          {formatMessage({ id: 'gift-card.redeem', defaultMessage: 'Redeem' })}
        </Button>
      </View>
      <View>
        <BodyText sizeMatch={['14']}>
          {formatMessage({
            id: 'gift-card.redeemNote',
            defaultMessage:
              'If entering gift card number, your gift card amount will be transferred to your online credit card and you will no longer be able to use your physical gift card.',
          })}
        </BodyText>
        <LongRedemption isRedeeming={isSubmitting} />
      </View>
      {isFirewallOn && <AwsWafWebView generateAwsWafTokenRef={generateAwsWafTokenRef} />}
    </View>
  );
}

/**
 * In the wide layout, two fields of 180 and a button of at least 120 need 480 plus two gaps to
 * share a line. With less space, the row wraps.
 */
const styles = StyleSheet.create({
  form: { gap: theme.spacing[4] },
  frame: {
    padding: theme.spacing[6],
    borderWidth: 1,
    borderColor: theme.colors.GRAY,
    borderRadius: theme.radius.large,
  },
  // Each field also has space for a notice.
  column: { gap: theme.spacing[1] },
  // Above the fields are their labels, and below them is as much space for notices.
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: theme.spacing[4] },
  field: { gap: theme.spacing[1] },
  wideField: { flexGrow: 1, flexBasis: 180 },
  button: { minWidth: 120 },
});
