import { useIsFocused } from 'expo-router';
import { useEffect, useEffectEvent } from 'react';
import { useForm } from 'react-hook-form';
import { defineMessages, useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';

import { writeLatinDigits } from '@/common/text/text';
import { useTrackEventEffect } from '@/domain/telemetry/telemetry';
import { Button } from '@/plinth/buttons';
import { Form } from '@/plinth/forms';
import { DisplayText } from '@/plinth/text';
import { TYPE_CONFIG, theme, useResponsive } from '@/plinth/theme';

import { ForgotToScanFaqLink } from './ForgotToScanViews';
import type { ClaimFormValues } from './forgotToScanMachine';

const messages = defineMessages({
  zipCode: { id: 'R6eofM', defaultMessage: 'Zip code' },
  zipCodeExample: { id: 'fUlPVH', defaultMessage: 'e.g. 00000' },
  orderId: { id: 'Anv3WW', defaultMessage: 'Order ID' },
  orderIdExample: { id: 'LsMFSS', defaultMessage: 'e.g. 9597283426' },
  purchaseDate: { id: 'PWBpnW', defaultMessage: 'Purchase date' },
  purchaseDateExample: { id: 'l5aTPr', defaultMessage: 'MM/DD/YYYY' },
  orderTotal: { id: '5P5l4j', defaultMessage: 'Order total' },
  orderTotalExample: { id: 'QwoiB9', defaultMessage: 'e.g. $100.00' },
  required: { id: 'forgotToScan.required', defaultMessage: 'Please fill this in' },
  wholeDate: { id: 'forgotToScan.wholeDate', defaultMessage: 'Please enter month, day and year' },
});

interface Props {
  title: string;
  faqLink: string;
  /** What the guest sent in an attempt that failed, since the screen was opened. */
  typed: ClaimFormValues;
  isSubmittingForm: boolean;
  onEdited: () => void;
  onSubmitForm: (values: ClaimFormValues) => void;
  onFaqPressed: () => void;
}

/** Asks for the four facts by which the order API finds an order from a restaurant's till. */
export function ForgotToScanForm({
  title,
  faqLink,
  typed,
  isSubmittingForm,
  onEdited,
  onSubmitForm,
  onFaqPressed,
}: Props) {
  const { formatMessage } = useIntl();
  const { isXS } = useResponsive().currentBreakpoint;
  const { control, formState, reset, handleSubmit } = useForm({ mode: 'onTouched', defaultValues: typed });
  // Both values must be read while rendering, as the library only updates values that a component reads.
  const { isValid, isDirty } = formState;
  useTrackEventEffect({ name: 'forgot-to-scan.form.edited', skip: !isDirty });
  const reportEdited = useEffectEvent(onEdited);
  useEffect(() => {
    if (isDirty) reportEdited();
  }, [isDirty]);

  const isFocused = useIsFocused();
  const startAnew = useEffectEvent(() => reset(typed));
  useEffect(() => {
    if (isFocused) startAnew();
  }, [isFocused]);

  const required = (value: string | number) => Boolean(value) || formatMessage(messages.required);
  const getFieldProps = (name: keyof ClaimFormValues) => ({
    control,
    label: formatMessage(messages[name]),
    labelStyle: TYPE_CONFIG.LABEL[10],
    placeholder: formatMessage(messages[`${name}Example`]),
    returnKeyType: 'done' as const,
    editable: !isSubmittingForm,
  });
  const plain = { hideNoticeSpace: true, hideSubmitButton: true };

  return (
    <View style={styles.form}>
      {isXS && (
        <DisplayText role="heading" aria-level={2} sizeMatch={['32']}>
          {title}
        </DisplayText>
      )}
      <View style={styles.fields}>
        <Form.TextFieldZipCodeWithBackground
          {...getFieldProps('zipCode')}
          {...plain}
          name="zipCode"
          rules={{ validate: required }}
        />
        <Form.TextFieldWithBackground
          {...getFieldProps('orderId')}
          {...plain}
          name="orderId"
          formatText={writeLatinDigits}
          rules={{ validate: required }}
        />
        <Form.TextFieldDateWithBackground
          {...getFieldProps('purchaseDate')}
          name="purchaseDate"
          style={styles.masked}
          rules={{ validate: (date) => String(date).length === 10 || formatMessage(messages.wholeDate) }}
        />
        <Form.TextFieldCurrencyWithBackground
          {...getFieldProps('orderTotal')}
          name="orderTotal"
          style={styles.masked}
          rules={{ validate: required }}
        />
      </View>
      <View style={styles.foot}>
        <Button
          size="large-wide"
          width={isXS ? '100%' : undefined}
          isLoading={isSubmittingForm}
          disabled={!isValid}
          accessibilityLabel={formatMessage({ id: 'rav4Dj', defaultMessage: 'Requests points for this order' })}
          onPress={() => handleSubmit(onSubmitForm)()}
        >
          {formatMessage({ id: 'hEaIAN', defaultMessage: 'Submit' })}
        </Button>
        {!isXS && <ForgotToScanFaqLink link={faqLink} onPress={onFaqPressed} />}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  form: { flexGrow: 1, justifyContent: 'space-between', gap: theme.spacing[8] },
  fields: { flexGrow: 1, gap: theme.spacing[4] },
  // The same height as the other fields.
  masked: { height: theme.spacing[11], paddingVertical: 0 },
  foot: { alignItems: 'center', gap: theme.spacing[4] },
});
