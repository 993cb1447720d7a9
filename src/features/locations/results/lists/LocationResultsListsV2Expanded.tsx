/*
 * Covers the map with the complete list. Its button to the map calls onCollapse, so the parent
 * decides when this view goes.
 */
import { StyleSheet, View } from 'react-native';

import { theme } from '@/plinth/theme';

import { useMapCover } from '../../content/useMapCover';
import type { LocationResultsListsProps } from './LocationResultsListsProps';
import { LocationResultsListsV2Locations } from './LocationResultsListsV2Locations';

interface LocationResultsListsV2ExpandedProps extends LocationResultsListsProps {
  onCollapse: () => void;
}

/** The whole list, over the map. */
export function LocationResultsListsV2Expanded({ onCollapse, ...props }: LocationResultsListsV2ExpandedProps) {
  // Tied to this component being mounted, so it must not be moved to a parent that outlives the
  // cover.
  useMapCover();
  return (
    <View style={styles.cover}>
      <View style={styles.shadow} />
      <LocationResultsListsV2Locations {...props} onViewMapPress={onCollapse} />
    </View>
  );
}

/**
 * The strip sits at -5, just above the cover's top edge, and has the same background.
 */
const SHADOW_HEIGHT = 5;
const ground = { backgroundColor: theme.colors.APP_BACKGROUND };

const styles = StyleSheet.create({
  cover: { ...StyleSheet.absoluteFill, ...ground },
  shadow: {
    ...theme.elevations[2],
    ...ground,
    position: 'absolute',
    top: -SHADOW_HEIGHT,
    left: 0,
    right: 0,
    height: SHADOW_HEIGHT,
  },
});
