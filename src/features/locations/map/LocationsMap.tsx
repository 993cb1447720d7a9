/*
 * Wraps the named map and lays the button for searching the shown area over it as a child. One
 * loading flag drives both the button's loading state and the switch that disables the geolocate
 * control, so the two change together. The remaining map props pass through as they came.
 */
import { useIntl } from 'react-intl';

import { A11Y_SELECTORS } from '@/common/accessibility/A11Y_SELECTORS';
import { useA11ySelector } from '@/common/accessibility/useA11ySelector';
import type { MapWithControlsProps } from '@/ui/map/MapWithControls';
import { NamedMap } from '@/ui/map/NamedMap';

import { LocationsMapSearchArea } from './LocationsMapSearchArea';

/**
 * disableGeolocateUserBtn is omitted because the component derives it from isLoadingMapLocations;
 * a caller cannot set it separately.
 */
interface LocationsMapProps extends Omit<MapWithControlsProps, 'publishableKey' | 'disableGeolocateUserBtn'> {
  isLoadingMapLocations: boolean;
  isSearchAreaBtnEnabled: boolean;
  /** Without it, there is no button to search the shown area. */
  onSearchAreaPress?: () => void;
}

export function LocationsMap({
  isLoadingMapLocations,
  isSearchAreaBtnEnabled,
  onSearchAreaPress,
  ...map
}: LocationsMapProps) {
  const { formatMessage } = useIntl();
  const { props } = useA11ySelector(A11Y_SELECTORS.LOCATIONS.MAP.CONTAINER);
  // The spread comes first, so the label, viewProps and disableGeolocateUserBtn after it win over
  // equal names in map.
  return (
    <NamedMap
      {...map}
      label={formatMessage({ id: 'E8tCrA', defaultMessage: 'Interactive map' })}
      viewProps={props}
      disableGeolocateUserBtn={isLoadingMapLocations}
    >
      {onSearchAreaPress && (
        <LocationsMapSearchArea
          isLoading={isLoadingMapLocations}
          disabled={!isSearchAreaBtnEnabled}
          onPress={onSearchAreaPress}
        />
      )}
    </NamedMap>
  );
}
