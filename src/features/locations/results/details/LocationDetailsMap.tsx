/*
 * Draws a map pane with a pin for one location, centred on its coordinates. The pins come from the
 * same generator whether it is a delivery or a restaurant; only the shape of the input differs.
 */
import { StyleSheet, View } from 'react-native';

import { getEnvVars } from '@/common/settings/getEnvVars';
import type { LocationResult } from '@/domain/locations/LocationResult';
import { theme } from '@/plinth/theme';
import { MapView } from '@/services/maps/MapView';
import { useInaccessibleElement } from '@/ui/accessibility/useInaccessibleElement';

import { generateMapPinsForLocations } from '../../map/generateMapPinsForLocations';

/** Where the location is. Its address says the same to those who don't see it. */
export function LocationDetailsMap({ location }: { location: LocationResult }) {
  // A missing coordinate becomes NaN, which is still a number to the types but, unlike 0, names no
  // real place.
  const { lat = Number.NaN, lng = Number.NaN, isDelivery } = location;
  // An outpost goes in as a pickup location too.
  const pins = generateMapPinsForLocations(
    isDelivery
      ? { locationSearchType: 'delivery', deliveryLocation: location }
      : { locationSearchType: 'pickup', locations: { pickup: [location], outpost: [] } },
  );
  return (
    <View {...useInaccessibleElement(true)} style={styles.pane}>
      <MapView publishableKey={getEnvVars().RADAR_SDK_KEY} pins={pins} region={{ lat, lng, zoom: 14 }} />
    </View>
  );
}

const styles = StyleSheet.create({
  pane: { flex: 1, borderRightWidth: 1, borderRightColor: theme.colors.DARK_KALE },
});
