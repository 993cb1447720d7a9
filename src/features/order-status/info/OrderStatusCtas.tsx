import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useFormatPrice } from '@/common/money/useFormatPrice';
import { openUrl } from '@/device/links/openUrl';
import { useTelemetry } from '@/domain/telemetry/telemetry';
import { Button } from '@/plinth/buttons';
import { HStack } from '@/plinth/stacks';
import { theme, useResponsive } from '@/plinth/theme';

const messages = {
  rateOrder: { id: 'xLQkW+', defaultMessage: 'Rate order' },
  reorder: { id: '7l4N41', defaultMessage: 'Reorder' },
  reorderWithTotal: { id: 'ye+9N7', defaultMessage: 'Reorder | {total}' },
  linkFailed: { id: 'sw2Emc', defaultMessage: 'Something went wrong, try again in a few moments...' },
};

export interface OrderStatusCtasProps {
  orderId?: string;
  /** Cents. */
  orderTotal?: number;
  isPendingFeedback?: boolean;
  /** The address of an outside survey, which replaces the app's own rating. */
  momoSurveyUrl?: string | null;
  canReorder?: boolean;
  isStartingReorder?: boolean;
  onReorder?: () => void;
  onRateOrder?: () => void;
}

/** The buttons for an order that has ended: rate it, and order it again. */
export function OrderStatusCtas({
  orderId = '',
  orderTotal = 0,
  isPendingFeedback = false,
  momoSurveyUrl,
  canReorder = false,
  isStartingReorder,
  onReorder,
  onRateOrder,
}: OrderStatusCtasProps) {
  const { formatMessage } = useIntl();
  const formatPrice = useFormatPrice();
  const { track } = useTelemetry();
  const { isXS } = useResponsive().currentBreakpoint;
  const { bottom } = useSafeAreaInsets();

  const rateOrder = () => {
    if (!orderId) return;
    if (!momoSurveyUrl) return onRateOrder?.();
    track('order_status.in_store_rate_order_cta.press');
    openUrl(momoSurveyUrl, formatMessage(messages.linkFailed));
  };

  const rateLabel = formatMessage(messages.rateOrder);
  const reorderLabel = formatMessage(messages.reorder);
  const total = formatPrice(orderTotal);
  const size = isXS ? 'large' : 'medium';
  const rateButton = isPendingFeedback && (
    <Button
      key="rate"
      palette="secondary"
      size={size}
      accessibilityLabel={rateLabel}
      accessibilityHint={rateLabel}
      onPress={rateOrder}
    >
      {rateLabel}
    </Button>
  );
  const reorderButton = canReorder && (
    <Button
      key="reorder"
      size={size}
      accessibilityLabel={reorderLabel}
      accessibilityHint={reorderLabel}
      isLoading={isStartingReorder}
      onPress={() => onReorder?.()}
    >
      {isPendingFeedback ? reorderLabel : formatMessage(messages.reorderWithTotal, { total })}
    </Button>
  );
  const hasBoth = isPendingFeedback && canReorder;
  return (
    <View style={isXS ? { paddingBottom: bottom } : styles.row}>
      <HStack gap={theme.spacing[4]} itemsPerRow={isXS ? (hasBoth ? 2 : 1) : undefined}>
        {/* The elements have the same order as on the screen, which the keyboard and the screen reader follow. */}
        {isXS ? [rateButton, reorderButton] : [reorderButton, rateButton]}
      </HStack>
    </View>
  );
}

const styles = StyleSheet.create({ row: { alignItems: 'flex-start' } });
