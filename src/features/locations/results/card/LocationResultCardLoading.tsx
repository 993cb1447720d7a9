import { View } from 'react-native';

import { LoadingPlaceholder } from '@/plinth/loading';
import { useResponsive } from '@/plinth/theme';

import {
  LOCATION_RESULTS_CARD_HEIGHT_PADDING_VERTICAL_SM,
  LOCATION_RESULTS_CARD_HEIGHT_PADDING_VERTICAL_XS,
} from '../locationResultsMeasurements';

/** In place of a card while the results load. */
export function LocationResultCardLoading() {
  const { match } = useResponsive();
  const paddingVertical = match([
    LOCATION_RESULTS_CARD_HEIGHT_PADDING_VERTICAL_XS,
    LOCATION_RESULTS_CARD_HEIGHT_PADDING_VERTICAL_SM,
  ]);
  return (
    <View style={{ paddingVertical }}>
      <LoadingPlaceholder rowHeight={100} palette="cream" />
    </View>
  );
}
