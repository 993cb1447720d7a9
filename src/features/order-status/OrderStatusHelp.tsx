import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';

import { tryToOpenUrl } from '@/device/links/tryToOpenUrl';
import { showAlert } from '@/device/showAlert';
import { useTelemetry } from '@/domain/telemetry/telemetry';
import type { FlattenedOrderStatuses } from '@/order-api/schemaTypes.generated';
import { Button, type ButtonProps } from '@/plinth/buttons';
import { DoublePressGuard } from '@/plinth/buttons/DoublePressGuard';
import { useReturnedFocus } from '@/plinth/focus/useReturnedFocus';
import { IllusDelivery_1 } from '@/plinth/illustrations';
import { FadeView, Image } from '@/plinth/images';
import { HighlightWords, TextLink } from '@/plinth/links';
import { LoadingDots } from '@/plinth/loading';
import { HStack } from '@/plinth/stacks';
import { BodyText, TitleText } from '@/plinth/text';
import { theme } from '@/plinth/theme';

interface OrderStatusContactUsProps {
  orderId?: string;
  restaurantId?: string;
  canCancel?: boolean;
  /** While a cancellation is being decided, the guest can't ask for another one. */
  shouldHideCancelOption?: boolean;
  onContactUs: () => void;
  onCancelOrder?: () => void;
}

/** Offers help with an order. */
export function OrderStatusContactUs({
  orderId,
  restaurantId,
  canCancel = false,
  shouldHideCancelOption = false,
  onContactUs,
  onCancelOrder,
}: OrderStatusContactUsProps) {
  const { formatMessage } = useIntl();
  const hasCancelOption = Boolean(canCancel && orderId && restaurantId && !shouldHideCancelOption);
  return (
    <View style={styles.card}>
      <TitleText sizeMatch={['24']} role="heading" aria-level={2} style={styles.centered}>
        {formatMessage({ id: 'zgF5vJ', defaultMessage: 'Need help with your order?' })}
      </TitleText>
      <BodyText sizeMatch={['16']} style={styles.centered}>
        {formatMessage({ id: 'w11vO/', defaultMessage: 'We want to hear from you.' })}
      </BodyText>
      <HStack gap={theme.spacing[4]} style={styles.buttons}>
        <Button onPress={() => onContactUs()}>{formatMessage({ id: 'npWRIA', defaultMessage: 'Contact us' })}</Button>
        {hasCancelOption ? (
          <CancelButton onPress={() => onCancelOrder?.()}>
            {formatMessage({ id: 'sVJBzK', defaultMessage: 'Cancel order' })}
          </CancelButton>
        ) : null}
      </HStack>
      {/* The button to cancel comes late, and moves the other one. */}
      <DoublePressGuard key={String(hasCancelOption)} />
    </View>
  );
}

/** It goes when the order is canceled. A second press of the same key must not reach the button beside it. */
function CancelButton(props: ButtonProps) {
  return <Button {...props} ref={useReturnedFocus(true, { toPage: true })} palette="secondary" />;
}

/** For pages without a cancel button: it leads to the support instead. */
export function OrderStatusCancellationOption({
  onContactUs,
  isLoading = false,
}: {
  onContactUs: () => void;
  isLoading?: boolean;
}) {
  const { formatMessage } = useIntl();
  return (
    <View style={styles.option}>
      <BodyText size={3}>
        {formatMessage({ id: 'zdtPxA', defaultMessage: 'Need to cancel your order?' })}{' '}
        <TextLink size={3} onPress={() => onContactUs()}>
          {formatMessage({ id: 'ZLID9a', defaultMessage: 'Contact us' })}
        </TextLink>
      </BodyText>
      <FadeView show={isLoading}>
        <LoadingDots />
      </FadeView>
    </View>
  );
}

interface OrderStatusCourierInfoProps {
  orderType?: string;
  orderStatus?: FlattenedOrderStatuses;
  courierName?: string;
  courierPhone?: string;
}

/** The courier's name and contact. It is shown only while the courier is on the way. */
export function OrderStatusCourierInfo({
  orderType,
  orderStatus,
  courierName,
  courierPhone,
}: OrderStatusCourierInfoProps) {
  const { formatMessage } = useIntl();
  const { track } = useTelemetry();
  if (orderType !== 'delivery' || orderStatus !== 'delivering' || !courierName || !courierPhone) return null;

  const call = async () => {
    track('order_status.contact-courier', { courierPhone });
    if (await tryToOpenUrl(`tel:${courierPhone}`)) return;
    track('order_status.contact-courier-unsupported');
    showAlert(formatMessage({ id: 'sw2Emc', defaultMessage: 'Something went wrong, try again in a few moments...' }));
  };

  const label = formatMessage({ id: '/IX6v6', defaultMessage: 'Contact courier' });
  return (
    <View style={styles.courier}>
      <Image source={IllusDelivery_1} alt="" contentFit="contain" style={styles.picture} />
      <View style={styles.courierTexts}>
        <HighlightWords
          highlights={[courierName]}
          text={formatMessage(
            { id: 'bvTDd6', defaultMessage: '{courier_name} is on the way with your order.' },
            { courier_name: courierName },
          )}
        />
        <Button accessibilityLabel={label} accessibilityHint={label} onPress={call}>
          {label}
        </Button>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    gap: theme.spacing[2],
    padding: theme.spacing[6],
    borderRadius: theme.radius.medium,
    backgroundColor: theme.colors.QUINOA,
  },
  centered: { textAlign: 'center' },
  buttons: { justifyContent: 'center', paddingTop: theme.spacing[2] },
  option: { flexDirection: 'row', alignItems: 'center', gap: theme.spacing[2] },
  courier: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: theme.spacing[4] },
  picture: { width: 144, height: 144 },
  courierTexts: { width: 180, flexShrink: 1, alignItems: 'flex-start', gap: theme.spacing[2] },
});
