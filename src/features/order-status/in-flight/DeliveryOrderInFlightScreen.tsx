import { useLocalSearchParams, useRouter } from 'expo-router';
import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';

import { useNavigateBack } from '@/domain/navigation/navigationReset';
import { Button } from '@/plinth/buttons';
import { IllusSeasonal } from '@/plinth/illustrations';
import { Image } from '@/plinth/images';
import { TransparentModal } from '@/plinth/modals';
import { HStack } from '@/plinth/stacks';
import { BodyText, TitleText } from '@/plinth/text';
import { theme, useResponsive } from '@/plinth/theme';

const title = { id: '9jWm7L', defaultMessage: 'You already have an order on the way' } as const;

/** Tells the guest that a delivery is under way, and that they can't order another one before it arrives. */
export function DeliveryOrderInFlightScreen() {
  const { formatMessage } = useIntl();
  const router = useRouter();
  const navigateBack = useNavigateBack();
  const { orderId = '' } = useLocalSearchParams<{ orderId?: string }>();
  return (
    <TransparentModal
      testID="delivery-order-in-flight"
      accessibilityLabel={formatMessage(title)}
      size="medium"
      onClose={navigateBack}
    >
      <DeliveryOrderInFlightContent
        onClose={navigateBack}
        // This replaces the notice, so that the way back from the order doesn't lead to it.
        onOrderStatus={() => router.replace({ pathname: '/order-status/[orderId]', params: { orderId } })}
      />
    </TransparentModal>
  );
}

interface DeliveryOrderInFlightContentProps {
  onClose: () => void;
  onOrderStatus: () => void;
}

export function DeliveryOrderInFlightContent({ onClose, onOrderStatus }: DeliveryOrderInFlightContentProps) {
  const { formatMessage } = useIntl();
  const { isXS } = useResponsive().currentBreakpoint;
  return (
    <View style={styles.page}>
      <View style={!isXS && styles.row}>
        <Image source={IllusSeasonal} alt="" contentFit="contain" style={[styles.picture, isXS && styles.middle]} />
        <View style={[styles.texts, !isXS && styles.besidePicture]}>
          <TitleText size={5} role="heading" aria-level={1}>
            {formatMessage(title)}
          </TitleText>
          <BodyText>
            {formatMessage({
              id: 'u8uhLR',
              defaultMessage:
                "You cannot place a delivery order when there's an order currently in flight. Sit tight and enjoy your Ostrel.",
            })}
          </BodyText>
        </View>
      </View>
      <HStack itemsPerRow={2} gap={theme.spacing[4]}>
        <Button palette="secondary" size="large" testID="delivery-order-in-flight.close" onPress={onClose}>
          {formatMessage({ id: 'cBqJkU', defaultMessage: 'Close' })}
        </Button>
        <Button size="large" testID="delivery-order-in-flight.order-status" onPress={onOrderStatus}>
          {formatMessage({ id: 'whNJdn', defaultMessage: 'Order status' })}
        </Button>
      </HStack>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1, justifyContent: 'center', gap: theme.spacing[8], padding: theme.spacing[6] },
  row: { flexDirection: 'row', alignItems: 'center', gap: theme.spacing[6] },
  picture: { width: 200, height: 200 },
  middle: { alignSelf: 'center' },
  texts: { gap: theme.spacing[4] },
  besidePicture: { flex: 1 },
});
