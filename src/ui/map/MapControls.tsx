import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';

import { ButtonCenterLocation, ButtonZoom } from '@/plinth/buttons';
import { theme, useResponsive } from '@/plinth/theme';

interface MapControlsProps {
  onGeolocateUserBtnPress: () => void;
  disableGeolocateUserBtn?: boolean;
  onZoomInPress: () => void;
  onZoomOutPress: () => void;
}

/** The buttons that lie over a map. */
export function MapControls({
  onGeolocateUserBtnPress,
  disableGeolocateUserBtn = false,
  onZoomInPress,
  onZoomOutPress,
}: MapControlsProps) {
  const { formatMessage } = useIntl();
  const { match } = useResponsive();
  return (
    <View style={[styles.controls, match([styles.top, styles.bottom])]}>
      <ButtonCenterLocation
        onPress={onGeolocateUserBtnPress}
        disabled={disableGeolocateUserBtn}
        accessibilityLabel={formatMessage({
          id: 'n0ACF5',
          defaultMessage: 'Get current location and center map on it',
        })}
      />
      <ButtonZoom
        zoomInProps={{
          onPress: onZoomInPress,
          accessibilityLabel: formatMessage({ id: '2EsRGy', defaultMessage: 'Zoom in' }),
        }}
        zoomOutProps={{
          onPress: onZoomOutPress,
          accessibilityLabel: formatMessage({ id: 'O8bcDJ', defaultMessage: 'Zoom out' }),
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  controls: { position: 'absolute', zIndex: 1, gap: theme.spacing[4] },
  top: { top: theme.spacing[4], right: theme.spacing[4] },
  bottom: { bottom: theme.spacing[6], right: theme.spacing[6] },
});
