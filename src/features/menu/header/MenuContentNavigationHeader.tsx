import { Link, useCanGoBack, useRouter } from 'expo-router';
import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';

import { channelMessages, type OrderChannel } from '@/domain/store/channelMessages';
import { CustomNavigationHeader, type CustomNavigationHeaderContainerProps } from '@/plinth/headers';
import { theme, useResponsive } from '@/plinth/theme';

interface MenuContentNavigationHeaderProps
  extends Pick<CustomNavigationHeaderContainerProps, 'scrollOffsetSV' | 'safeAreaEdges' | 'testID'> {
  orderChannel: OrderChannel;
  locationName: string;
  /** Called in place of leaving the menu. With it, the button is always there, even without a screen below. */
  onBackBtnPressOverride?: () => void;
  onCloseBtnPressOverride?: () => void;
}

/** On narrower phones, the location's name would be cut off. */
const SMALL_PHONE = 360;

/** Shows the order's destination on a phone, and leads to other locations. Wider screens have the menu's header. */
export function MenuContentNavigationHeader({
  orderChannel,
  locationName,
  onBackBtnPressOverride,
  onCloseBtnPressOverride,
  ...props
}: MenuContentNavigationHeaderProps) {
  const { formatMessage } = useIntl();
  const router = useRouter();
  const canGoBack = useCanGoBack();
  const { currentBreakpoint, screenDimensions } = useResponsive();
  if (!currentBreakpoint.isXS) return null;

  const leave = () => (canGoBack ? router.back() : router.navigate('/locations'));
  const channel = { order_channel: orderChannel };
  const title = formatMessage(channelMessages.title, { ...channel, location: locationName });

  return (
    <View role="navigation" aria-label={title} style={styles.landmark}>
      <CustomNavigationHeader.Container transition="gradient" {...props}>
        {(onBackBtnPressOverride || canGoBack) && (
          <CustomNavigationHeader.Button.Left
            name="IconArrowLeft"
            accessibilityLabel={formatMessage({ id: 'FLvmAM', defaultMessage: 'Go back' })}
            onPress={onBackBtnPressOverride ?? leave}
          />
        )}
        <CustomNavigationHeader.Text sizeMatch={[screenDimensions.width < SMALL_PHONE ? '14' : '18']} numberOfLines={1}>
          <Link href="/locations" style={styles.link}>
            {formatMessage(channelMessages.name, channel)}
          </Link>
          {formatMessage(channelMessages.joiner, channel)}
          <Link href="/locations" style={styles.link}>
            {locationName}
          </Link>
        </CustomNavigationHeader.Text>
        <CustomNavigationHeader.Button.Right
          name="IconClose"
          testID="menu-content.navigation-header.close-button"
          accessibilityLabel={formatMessage({ id: 'Bms2r2', defaultMessage: 'Close' })}
          onPress={onCloseBtnPressOverride ?? leave}
        />
      </CustomNavigationHeader.Container>
    </View>
  );
}

const styles = StyleSheet.create({
  // This keeps the header's shadow above the content below.
  landmark: { zIndex: 1 },
  link: { color: theme.colors.SPINACH, textDecorationLine: 'underline' },
});
