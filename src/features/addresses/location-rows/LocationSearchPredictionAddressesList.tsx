import { ScrollView, StyleSheet } from 'react-native';

import { A11Y_SELECTORS } from '@/common/accessibility/A11Y_SELECTORS';
import { useA11ySelector } from '@/common/accessibility/useA11ySelector';
import type { DeliveryAddress } from '@/domain/locations/DeliveryAddress';
import type { DeliveryAddressPrediction } from '@/domain/locations/DeliveryAddressPrediction';
import { VStack } from '@/plinth/stacks';
import { theme, useResponsive } from '@/plinth/theme';

import { LocationSearchAddress } from './LocationSearchAddress';

interface Props {
  /** Those of Radar, which bring the address itself. */
  addresses: readonly DeliveryAddressPrediction[];
  onPress: (address: DeliveryAddress) => void;
}

/** The address alone, whatever else is known of the suggestion. */
function getAddress(prediction: DeliveryAddressPrediction): DeliveryAddress {
  const { street = '', city = '', state = '', country = '', zipCode = '', latitude = 0, longitude = 0 } = prediction;
  return { street, city, state, country, zipCode, latitude, longitude, formattedAddress: prediction.address };
}

/** The delivery addresses found for a text. On a phone they hide what lies below. */
export function LocationSearchPredictionAddressesList({ addresses, onPress }: Props) {
  const { isXS } = useResponsive().currentBreakpoint;
  const selector = useA11ySelector(A11Y_SELECTORS.LOCATIONS.DELIVERY.ADDRESSES.CONTAINER);
  return (
    <ScrollView
      {...selector.props}
      keyboardShouldPersistTaps="handled"
      style={isXS && styles.cover}
      contentContainerStyle={styles.content}
    >
      <VStack gap={0}>
        {addresses.map((prediction) => (
          <LocationSearchAddress
            key={prediction.id}
            name={prediction.name}
            address={prediction.address}
            onPress={() => onPress(getAddress(prediction))}
          />
        ))}
      </VStack>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  cover: { ...StyleSheet.absoluteFill, zIndex: 1, backgroundColor: theme.colors.APP_BACKGROUND },
  content: { padding: theme.spacing[2] },
});
