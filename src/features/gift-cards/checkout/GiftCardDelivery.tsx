import { format } from 'date-fns/format';
import { useController, useWatch } from 'react-hook-form';
import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';

import { A11Y_SELECTORS } from '@/common/accessibility/a11ySelectors';
import { canShare } from '@/device/links/openNativeShare';
import { webOnlyProps } from '@/device/platform/platform';
import { useAppState } from '@/device/useAppState';
import { useNow } from '@/device/useNow';
import {
  DeliveryMethods,
  type GiftCardCheckoutFormValues,
  type GiftCardCheckoutRules,
  getDeliveryHours,
} from '@/domain/gift-cards/giftCardRules';
import { ButtonGroup } from '@/plinth/buttons';
import { Form, getFormattedLabelOfDate, ResponsiveSelect } from '@/plinth/forms';
import { Icon, type IconName } from '@/plinth/icons';
import { BodyText } from '@/plinth/text';
import { theme, useResponsive } from '@/plinth/theme';

import { GiftCardCheckoutFormGroup } from './FormGroup';
import type { GiftCardSectionProps } from './giftCardForm';

const options = { size: 'large', gap: '2', itemsHorizontalPadding: '4' } as const;

/** The section for the delivery date: now, or an hour in the next weeks. A later card is always sent by email. */
export function GiftCardCheckoutDeliveryDate({ form, rules, isLocked }: GiftCardSectionProps) {
  const { formatMessage } = useIntl();
  const { control, setValue, getValues, clearErrors } = form;
  const option = useWatch({ control, name: 'deliveryDateOption' });

  const change = (values: Partial<GiftCardCheckoutFormValues>) => {
    for (const [name, value] of Object.entries(values)) {
      setValue(name as keyof GiftCardCheckoutFormValues, value, { shouldDirty: true });
    }
    // These fields are hidden now, so their errors must go, too.
    clearErrors(['deliveryDateTime', 'recipientEmail']);
  };
  const choose = (chosen: GiftCardCheckoutFormValues['deliveryDateOption']) => {
    if (chosen === 'NOW') {
      change({ deliveryDateOption: 'NOW', deliveryMethod: DeliveryMethods.Message, deliveryDateTime: '' });
      return;
    }
    const wasHandedOn = getValues('deliveryMethod') === DeliveryMethods.Message;
    const [firstHour = rules.deliveryDate.fromDate] = getDeliveryHours(rules.deliveryDate, new Date());
    change({
      deliveryDateOption: 'SCHEDULE',
      deliveryMethod: DeliveryMethods.Email,
      deliveryDateTime: firstHour.toISOString(),
      ...(wasHandedOn && { recipientEmail: '' }),
    });
  };

  return (
    <GiftCardCheckoutFormGroup
      title={formatMessage({
        id: 'gift-card-checkout.deliveryDate',
        defaultMessage: 'When would you like to send it?',
      })}
      selector={A11Y_SELECTORS.GIFT_CARDS.CUSTOMIZATION.TIME}
      // The open list of hours must cover the next sections.
      style={styles.raised}
    >
      <ButtonGroup
        {...options}
        isDisabled={isLocked || undefined}
        value={option}
        items={[
          { value: 'NOW', label: formatMessage({ id: 'gift-card-checkout.now', defaultMessage: 'Now' }) },
          {
            value: 'SCHEDULE',
            label: formatMessage({ id: 'gift-card-checkout.schedule', defaultMessage: 'Schedule' }),
          },
        ]}
        onChange={choose}
      />
      {option === 'SCHEDULE' && (
        <DeliveryDatePicker control={control} deliveryDate={rules.deliveryDate} isLocked={isLocked} onChange={change} />
      )}
    </GiftCardCheckoutFormGroup>
  );
}

interface DeliveryDatePickerProps {
  control: GiftCardSectionProps['form']['control'];
  deliveryDate: GiftCardCheckoutRules['deliveryDate'];
  isLocked: boolean;
  onChange: (values: Partial<GiftCardCheckoutFormValues>) => void;
}

/** Phones have one wheel for the day and one for the hour. Wider screens have two lists, as one would be too long. */
function DeliveryDatePicker({ control, deliveryDate, isLocked, onChange }: DeliveryDatePickerProps) {
  const { formatMessage } = useIntl();
  const { isXS } = useResponsive().currentBreakpoint;
  const { field, fieldState } = useController({ control, name: 'deliveryDateTime' });
  const selected = new Date(field.value);
  const now = useNow(useAppState() === 'active', 60_000);

  const today = formatMessage({ id: 'gift-card-checkout.today', defaultMessage: 'Today' });
  const day = formatMessage({ id: 'gift-card-checkout.day', defaultMessage: 'Day' });
  const time = formatMessage({ id: 'gift-card-checkout.time', defaultMessage: 'Time' });
  const label = formatMessage({ id: 'gift-card-checkout.dateAndTime', defaultMessage: 'Date and time' });
  const accessibilityLabel = formatMessage(
    {
      id: 'gift-card-checkout.changeDate',
      defaultMessage: 'Change delivery date. Selected date: {date}',
    },
    { date: format(selected, 'MM-dd-yyyy') },
  );

  const nameDay = (date: Date) => getFormattedLabelOfDate({ date, labels: { today }, now });
  const hoursByDay: Record<string, { value: string; label: string }[]> = {};
  for (const hour of getDeliveryHours(deliveryDate, new Date(now))) {
    const name = nameDay(hour);
    hoursByDay[name] ??= [];
    hoursByDay[name].push({ value: hour.toISOString(), label: format(hour, 'h:mmaaa') });
  }
  const selectedDay = nameDay(selected);
  const select = (deliveryDateTime: string) => onChange({ deliveryDateTime });

  /** Keeps the hour when the customer changes the day, if the new day has it. */
  const selectDay = (name: string) => {
    const hours = hoursByDay[name] ?? [];
    const hour = hours.find((one) => one.label === format(selected, 'h:mmaaa')) ?? hours[0];
    if (hour) select(hour.value);
  };

  return (
    <View style={styles.picker}>
      {isXS ? (
        <ResponsiveSelect
          label={label}
          accessibilityLabel={accessibilityLabel}
          accessibilityLabelLeftGroup={day}
          accessibilityLabelRightGroup={time}
          modalTitle={formatMessage({
            id: 'gift-card-checkout.selectDate',
            defaultMessage: 'Select a date and time',
          })}
          submitBtnLabel={formatMessage({ id: 'gift-card-checkout.continue', defaultMessage: 'Continue' })}
          options={hoursByDay}
          disabled={isLocked}
          value={field.value}
          onSelect={select}
        />
      ) : (
        <View style={styles.lists}>
          <View style={styles.list}>
            <ResponsiveSelect
              label={day}
              accessibilityLabel={accessibilityLabel}
              options={Object.keys(hoursByDay).map((name) => ({ value: name, label: name }))}
              value={selectedDay}
              disabled={isLocked}
              onSelect={selectDay}
            />
          </View>
          <View style={styles.list}>
            <ResponsiveSelect
              label={time}
              accessibilityLabel={time}
              options={hoursByDay[selectedDay] ?? []}
              value={field.value}
              disabled={isLocked}
              onSelect={select}
            />
          </View>
        </View>
      )}
      {fieldState.error && (
        <BodyText role="alert" sizeMatch={['14']} style={styles.error}>
          {fieldState.error.message}
        </BodyText>
      )}
    </View>
  );
}

/** The section for the delivery method: a link that the customer passes on, or an email. */
export function GiftCardCheckoutDeliveryMethod({ form, isLocked }: Omit<GiftCardSectionProps, 'rules'>) {
  const { formatMessage } = useIntl();
  const { control, setValue, setFocus, clearErrors } = form;
  const isScheduled = useWatch({ control, name: 'deliveryDateOption' }) === 'SCHEDULE';
  const method = useWatch({ control, name: 'deliveryMethod' });

  const choose = (chosen: GiftCardCheckoutFormValues['deliveryMethod']) => {
    setValue('deliveryMethod', chosen, { shouldDirty: true });
    if (chosen === DeliveryMethods.Message) {
      setValue('recipientEmail', '', { shouldDirty: true });
      clearErrors('recipientEmail');
    } else {
      // The field is rendered only after this function.
      setTimeout(() => setFocus('recipientEmail'), 0);
    }
  };

  return (
    <GiftCardCheckoutFormGroup
      title={
        isScheduled
          ? formatMessage({
              id: 'gift-card-checkout.recipientEmailTitle',
              defaultMessage: 'What is your recipient’s email?',
            })
          : formatMessage({
              id: 'gift-card-checkout.deliveryMethod',
              defaultMessage: 'How would you like to send it?',
            })
      }
      selector={A11Y_SELECTORS.GIFT_CARDS.CUSTOMIZATION.SEND_OPTION}
    >
      {!isScheduled && (
        <ButtonGroup
          {...options}
          isDisabled={isLocked || undefined}
          value={method}
          items={[
            {
              value: DeliveryMethods.Message,
              label: formatMessage({ id: 'gift-card-checkout.byMessage', defaultMessage: 'Message' }),
            },
            {
              value: DeliveryMethods.Email,
              label: formatMessage({ id: 'gift-card-checkout.byEmail', defaultMessage: 'Email' }),
            },
          ]}
          onChange={choose}
        />
      )}
      {method === DeliveryMethods.Message ? (
        <GiftCardCheckoutDeliveryMethodMessageCard />
      ) : (
        <View style={styles.emailRow}>
          <Icon name="IconEmail" width={24} height={24} />
          <Form.TextField
            name="recipientEmail"
            control={control}
            label={formatMessage({ id: 'gift-card-checkout.recipientEmail', defaultMessage: 'Recipient email' })}
            accessibilityLabel={formatMessage({
              id: 'gift-card-checkout.recipientEmail',
              defaultMessage: 'Recipient email',
            })}
            containerStyle={styles.email}
            keyboardType="email-address"
            autoComplete="email"
            // Without the section, a browser that fills in the buyer's name also writes the buyer's address here.
            {...webOnlyProps({ autoComplete: 'section-recipient email' })}
            returnKeyType="done"
            hideSubmitButton
            disabled={isLocked}
            onChangeText={() => clearErrors('recipientEmail')}
          />
        </View>
      )}
    </GiftCardCheckoutFormGroup>
  );
}

const apps: readonly { name: string; icon: IconName }[] = [
  { name: 'WhatsApp', icon: 'IconWhatsapp' },
  { name: 'Messenger', icon: 'IconMessenger' },
  { name: 'Telegram', icon: 'IconTelegram' },
  { name: 'Message', icon: 'IconMessage' },
  { name: 'Instagram', icon: 'IconInstagram' },
];

/** Explains how the customer passes the card on. */
function GiftCardCheckoutDeliveryMethodMessageCard() {
  const { formatMessage } = useIntl();
  return (
    <View style={styles.card}>
      {canShare() && (
        <View style={styles.apps}>
          {apps.map(({ name, icon }) => (
            <View key={name} accessible role="img" aria-label={name}>
              <Icon name={icon} width={24} height={24} />
            </View>
          ))}
        </View>
      )}
      <BodyText sizeMatch={['12']}>
        {canShare()
          ? formatMessage({
              id: 'gift-card-checkout.messagingApps',
              defaultMessage: 'You can select a messaging app after payment.',
            })
          : formatMessage({
              id: 'gift-card-checkout.linkAfterCheckout',
              defaultMessage: 'You’ll get a link to send to your recipient after checkout.',
            })}
      </BodyText>
    </View>
  );
}

const styles = StyleSheet.create({
  raised: { zIndex: 1 },
  picker: { gap: theme.spacing[2] },
  lists: { flexDirection: 'row', gap: theme.spacing[4], maxWidth: 424 },
  list: { flex: 1 },
  error: { color: theme.colors.CAUTION },
  emailRow: { flexDirection: 'row', alignItems: 'center', gap: theme.spacing[3] },
  email: { flex: 1 },
  card: {
    gap: theme.spacing[3],
    padding: theme.spacing[4],
    borderRadius: theme.radius.large,
    backgroundColor: theme.colors.OPACITY.DARK_KALE.ALMOST_TRANSPARENT,
  },
  apps: { flexDirection: 'row', gap: theme.spacing[4] },
});
