/*
 * Turns one formatted prediction into a pressable row, labelled for a screen reader and with the
 * matched parts of its address highlighted.
 */
import { useIntl } from 'react-intl';

import type { FormattedPrediction } from '@/domain/locations/formatPrediction';
import { PlaceRow } from '@/features/addresses/location-rows/PlaceRow';
import { getSubstringsByPositions } from '@/plinth/links/getSubstringsByPositions';

interface LocationPredictionProps {
  prediction: FormattedPrediction;
  onPress: () => void;
}

/** A place to search around. */
export function LocationPrediction({
  prediction: { address, matchedSubstrings = [] },
  onPress,
}: LocationPredictionProps) {
  const { formatMessage } = useIntl();
  // The empty default for matchedSubstrings gives the highlighter a list even when a prediction
  // carries no matches. The positions must count within this same address.
  return (
    <PlaceRow
      accessibilityLabel={formatMessage({ id: 'RxbcFj', defaultMessage: 'Selects "{address}" address' }, { address })}
      text={address}
      highlights={getSubstringsByPositions(address, matchedSubstrings)}
      onPress={onPress}
    />
  );
}
