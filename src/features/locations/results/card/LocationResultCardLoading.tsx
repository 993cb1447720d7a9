/*
 * Draws one placeholder row of 100 within the vertical padding that a real card uses, so its
 * content starts at the same height.
 */
import { View } from 'react-native';

import { LoadingPlaceholder } from '@/plinth/loading';
import { useResponsive } from '@/plinth/theme';

import { LOCATION_RESULTS_CARD_HEIGHT_PADDING_VERTICAL } from './cardFacts';

/** In place of a card while the results load. */
export function LocationResultCardLoading() {
  const { match } = useResponsive();
  return (
    <View style={{ paddingVertical: match(LOCATION_RESULTS_CARD_HEIGHT_PADDING_VERTICAL) }}>
      <LoadingPlaceholder rowHeight={100} palette="cream" />
    </View>
  );
}
