import { useRef } from 'react';
import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';

import { locationPermission } from '@/device/permissions/locationPermission';
import { showAlert } from '@/device/showAlert';
import { readCurrentPosition } from '@/domain/locations/search/readCurrentPosition';
import { ButtonCenterLocation, ButtonZoom } from '@/plinth/buttons';
import { useKeptInView } from '@/plinth/notices';
import { theme, useResponsive } from '@/plinth/theme';
import type { CameraHandle, MapHandle } from '@/services/maps/canvas/MapCanvasProps';
import type { MapViewProps } from '@/services/maps/MapView';

import { CrashSafeMap } from './CrashSafeMap';

interface FoundPosition {
  coords?: { latitude: number; longitude: number };
}

export interface MapWithControlsProps extends Omit<MapViewProps, 'cameraRefNative' | 'mapRefNative'> {
  disableGeolocateUserBtn?: boolean;
  /** Replaces the default search for the guest's position. The map moves to the position that this gives. */
  onGeolocateUserBtnPress?: () => Promise<FoundPosition | undefined> | FoundPosition | undefined;
  onZoomInPress?: () => void;
  onZoomOutPress?: () => void;
}

const ZOOM_MS = 240;

/** At this zoom, the streets around a position are visible. */
const POSITION_ZOOM = 14;

/** A map with buttons to find the guest's position and to zoom. It fills its parent. */
export function MapWithControls({
  disableGeolocateUserBtn,
  onGeolocateUserBtnPress,
  onZoomInPress,
  onZoomOutPress,
  ...map
}: MapWithControlsProps) {
  const { formatMessage } = useIntl();
  const cameraRef = useRef<CameraHandle>(null);
  const mapRef = useRef<MapHandle>(null);

  const findCustomer = async (): Promise<FoundPosition | undefined> => {
    const { status } = await locationPermission.request();
    if (status === 'granted') return { coords: await readCurrentPosition({ mayAsk: true }) };
    showAlert(
      formatMessage({
        id: 'fVOt4G',
        defaultMessage: 'Please enable location permissions to use this feature.',
      }),
    );
  };

  const locate = async () => {
    try {
      const position = await (onGeolocateUserBtnPress ?? findCustomer)();
      if (!position?.coords) return;
      const { latitude, longitude } = position.coords;
      const zoom = Math.max((await mapRef.current?.getZoom()) ?? 0, POSITION_ZOOM);
      cameraRef.current?.flyTo({ center: [longitude, latitude], zoom });
    } catch {
      // Without a position, the map doesn't move.
    }
  };

  const zoomBy = async (levels: number) => {
    const zoom = await mapRef.current?.getZoom();
    if (zoom !== undefined) cameraRef.current?.zoomTo(zoom + levels, { duration: ZOOM_MS });
  };

  return (
    <View style={styles.container}>
      <CrashSafeMap {...map} cameraRefNative={cameraRef} mapRefNative={mapRef} />
      <MapControls
        disableGeolocateUserBtn={disableGeolocateUserBtn}
        onGeolocateUserBtnPress={locate}
        onZoomInPress={() => {
          onZoomInPress?.();
          zoomBy(1);
        }}
        onZoomOutPress={() => {
          onZoomOutPress?.();
          zoomBy(-1);
        }}
      />
    </View>
  );
}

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
  const controls = useKeptInView();
  return (
    <View ref={controls} style={[styles.controls, match([styles.top, styles.bottom])]}>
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
  container: { flex: 1 },
  controls: { position: 'absolute', zIndex: 1, gap: theme.spacing[4] },
  top: { top: theme.spacing[4], right: theme.spacing[4] },
  bottom: { bottom: theme.spacing[6], right: theme.spacing[6] },
});
