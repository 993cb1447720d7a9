import { View } from 'react-native';

import { LineItemQuantityStepper, type LineItemQuantityStepperProps } from '../quantity/LineItemQuantityStepper';
import { SIZES } from '../theme/sizes';
import { useResponsive } from '../theme/useResponsive';
import { LineItemDetails, type LineItemDetailsProps } from './parts/LineItemDetails';
import { THUMBNAIL_SIZE_SM, THUMBNAIL_SIZE_XS } from './parts/LineItemThumbnail';

export type ProductLineItemCardV2Props = LineItemDetailsProps &
  Omit<LineItemQuantityStepperProps, 'quantity'> & {
    quantity?: number;
  };

/** A dish in the bag: pressing it opens it for changes, and its stepper says how many. */
export function ProductLineItemCardV2({
  quantity = 0,
  currentQuantityA11y,
  increaseQuantityA11y,
  decreaseQuantityA11y,
  onQuantityChangeStart,
  onQuantityChangeEnd,
  onQuantityChange,
  ...details
}: ProductLineItemCardV2Props) {
  const thumbnailSize = useResponsive().match([THUMBNAIL_SIZE_XS, THUMBNAIL_SIZE_SM]);
  return (
    <View>
      <LineItemDetails {...details} />
      {/* It has no height: the stepper lies over the room that the details keep free for it. */}
      <View style={{ marginLeft: thumbnailSize + SIZES[3] + 2 }}>
        <LineItemQuantityStepper
          {...{ quantity, currentQuantityA11y, increaseQuantityA11y, decreaseQuantityA11y }}
          {...{ onQuantityChangeStart, onQuantityChangeEnd, onQuantityChange }}
          isDisabled={details.isDisabled}
        />
      </View>
    </View>
  );
}
