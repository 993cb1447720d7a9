import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';

import { getEnvVars } from '@/common/settings/getEnvVars';
import { LabelText } from '@/plinth/text';
import { useUniqueNativeID } from '@/plinth/theme';

import { MapWithControls, type MapWithControlsProps } from './MapWithControls';

interface NamedMapProps extends Omit<MapWithControlsProps, 'publishableKey'> {
  /** Describes the map for screen readers. */
  label: string;
  viewProps?: ViewProps;
  /** The content over the map. */
  children?: ReactNode;
}

/** A map with a name for screen readers, which isn't visible. */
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
