import { useNavigation } from 'expo-router';
import { useLayoutEffect } from 'react';
import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';

import type { FlattenedOrderStatuses } from '@/order-api/schemaTypes.generated';
import { ProgressBar } from '@/plinth/headers';
import { BodyText, DisplayText } from '@/plinth/text';
import { theme, useResponsive } from '@/plinth/theme';

import { OrderStatusCtas, type OrderStatusCtasProps } from './OrderStatusCtas';
import { useOrderStatusDetails, useOrderStatusTitle, useProgressNodes } from './orderStatusTexts';

interface OrderStatusInfoProps extends OrderStatusCtasProps {
  orderStatus?: FlattenedOrderStatuses;
  orderType?: string;
  /** The number that the restaurant calls out. */
  vendorId?: string;
  wantedTime?: string;
  estimatedDeliveryTime?: string;
  /** The restaurant's hours from UTC. */
  utcOffset?: number;
  locationName?: string;
  locationAddress?: string;
  isTrackable?: boolean;
  isPast?: boolean;
  /** Whether the order was canceled without a refund. */
  hasRefundFailed?: boolean;
  /** The icon for completed steps. */
  brandIconSrc?: string;
  brandIconAlt?: string;
}

/** The order's progress in a word, in a sentence, and step by step. This also sets the screen's title. */
export function OrderStatusInfo({
  orderStatus,
  orderType,
  vendorId,
  wantedTime,
  estimatedDeliveryTime,
  utcOffset,
  locationName,
  locationAddress,
  isTrackable = false,
  isPast = false,
  hasRefundFailed,
  brandIconSrc,
  brandIconAlt,
  ...ctas
}: OrderStatusInfoProps) {
  const { formatMessage } = useIntl();
  const navigation = useNavigation();
  const { isXS } = useResponsive().currentBreakpoint;
  const state = { orderType, orderStatus, isPast, isTrackable };
  const title = useOrderStatusTitle(state);
  const details = useOrderStatusDetails({
    ...state,
    hasRefundFailed,
    wantedTime,
    estimatedDeliveryTime,
    utcOffset,
    locationName,
    locationAddress,
  });
  const nodes = useProgressNodes(orderType, orderStatus);
  const isUnderWay = orderStatus !== 'completed' && orderStatus !== 'failed';

  useLayoutEffect(() => navigation.setOptions({ title }), [navigation, title]);

  const number = vendorId ? (
    <BodyText key="number" size={4} bold={isXS}>
      {formatMessage({ id: 'sK9tno', defaultMessage: 'Order #{order_id}' }, { order_id: vendorId })}
    </BodyText>
  ) : null;
  const heading = (
    <View key="title" aria-live="polite">
      <DisplayText sizeMatch={['32', '40']} role="heading" aria-level={1}>
        {title}
      </DisplayText>
    </View>
  );
  return (
    <View testID="order-status-info" style={styles.block}>
      <View style={styles.header}>{isXS ? [heading, number] : [number, heading]}</View>
      {details ? <BodyText>{details}</BodyText> : null}
      {isUnderWay && nodes.length > 0 && (
        <View style={[styles.progress, isXS && styles.progressOfPhone]}>
          <ProgressBar nodes={nodes} maxFontSizeMultiplier={1.3} iconSrc={brandIconSrc} iconAlt={brandIconAlt} />
        </View>
      )}
      {!isXS && (ctas.canReorder || ctas.isPendingFeedback) && <OrderStatusCtas {...ctas} />}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: theme.spacing[4] },
  header: { gap: theme.spacing[1] },
  // The bar draws its labels below itself. On a phone, they have two lines.
  progress: { height: theme.spacing[10], paddingTop: theme.spacing[3] },
  progressOfPhone: { height: theme.spacing[14] },
});
