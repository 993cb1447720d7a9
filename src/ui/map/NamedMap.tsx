import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';

import { getEnvVars } from '@/common/settings/getEnvVars';
import { LabelText } from '@/plinth/text';
import { useUniqueNativeID } from '@/plinth/theme';

import { MapWithControls, type MapWithControlsProps } from './MapWithControls';

interface NamedMapProps extends Omit<MapWithControlsProps, 'publishableKey'> {
  /** Says to a screen reader what the map is for. */
  label: string;
  viewProps?: ViewProps;
  /** Lies over the map. */
  children?: ReactNode;
}

/** The map as a screen shows it: under a name that is heard, not seen. */
export function NamedMap({ label, viewProps, children, ...map }: NamedMapProps) {
  const labelId = useUniqueNativeID('map');
  return (
    <>
      <LabelText id={labelId} testID="map-a11y-alt-text" style={styles.label}>
        {label}
      </LabelText>
      <View role="group" aria-labelledby={labelId} testID="map-view" style={styles.map} {...viewProps}>
        {children}
        <MapWithControls {...map} publishableKey={getEnvVars().RADAR_SDK_KEY} />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  label: { position: 'absolute', width: 1, height: 1, margin: -1, overflow: 'hidden' },
  map: { flex: 1 },
});
