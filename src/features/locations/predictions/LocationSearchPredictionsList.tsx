import { StyleSheet, View } from 'react-native';

import { usePredictions } from '@/domain/locations/usePredictions';
import { theme, useResponsive } from '@/plinth/theme';

import { useMapCover } from '../content/useMapCover';
import { NoPredictions } from './NoPredictions';
import type { PredictionsProps } from './PredictionsProps';
import { PredictionsScrollView } from './PredictionsScrollView';
import { PredictionTabs } from './PredictionTabs';

/** What the customer may mean by what they type: places to search around, and restaurants. */
export function LocationSearchPredictionsList(props: PredictionsProps) {
  const { isXS } = useResponsive().currentBreakpoint;
  const { hasNoPredictions, isFetchingPredictions } = usePredictions(props);
  useMapCover();
  return (
    <View style={isXS ? styles.cover : styles.area}>
      {hasNoPredictions ? (
        <NoPredictions />
      ) : (
        <PredictionsScrollView isLoading={isFetchingPredictions}>
          <PredictionTabs {...props} />
        </PredictionsScrollView>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  cover: { ...StyleSheet.absoluteFill, zIndex: 1, backgroundColor: theme.colors.APP_BACKGROUND },
  area: { flex: 1 },
});
