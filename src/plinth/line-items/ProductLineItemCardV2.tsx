import { useRef } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { useReturnedFocus } from '../focus/useReturnedFocus';
import { getSpokenLabel } from '../pickers/options';
import { ProductIngredientsList } from '../products/ProductIngredientsList';
import { getIngredientsLines, type NamedIngredient } from '../products/productTexts';
import {
  LineItemQuantityStepper,
  type LineItemQuantityStepperHandle,
  type LineItemQuantityStepperProps,
  QUANTITY_STEPPER_SIZE_SM,
  QUANTITY_STEPPER_SIZE_XS,
} from '../quantity/LineItemQuantityStepper';
import { BodyText } from '../text/texts';
import { canHover } from '../theme/canHover';
import { COLORS } from '../theme/colors';
import { focusRing } from '../theme/focusRing';
import { OPACITY } from '../theme/opacity';
import { RADIUS } from '../theme/radius';
import { SIZES } from '../theme/sizes';
import { useResponsive } from '../theme/useResponsive';
import { LineItemThumbnail, THUMBNAIL_SIZE_SM, THUMBNAIL_SIZE_XS } from './parts/LineItemParts';

export type ProductLineItemCardV2Props = LineItemDetailsProps &
  Omit<LineItemQuantityStepperProps, 'ref' | 'quantity'> & {
    quantity?: number;
  };

/** A dish in the bag. A press opens it for changes, and a stepper changes its quantity. */
export function ProductLineItemCardV2({
  quantity = 0,
  currentQuantityA11y,
  increaseQuantityA11y,
  decreaseQuantityA11y,
  onQuantityChangeStart,
  onQuantityChangeEnd,
  onQuantityChange,
  onPress,
  ...details
}: ProductLineItemCardV2Props) {
  const thumbnailSize = useResponsive().match([THUMBNAIL_SIZE_XS, THUMBNAIL_SIZE_SM]);
  const card = useReturnedFocus();
  const stepper = useRef<LineItemQuantityStepperHandle>(null);
  /** When the guest has just reduced the quantity to 0, the dish no longer opens. */
  const open = () => {
    if (stepper.current?.finish() !== 0) onPress?.();
  };
  return (
    <View ref={card}>
      <LineItemDetails {...details} onPress={open} />
      {/* This view has no height. The stepper lies over the space that the details leave for it. */}
      <View style={{ marginLeft: thumbnailSize + SIZES[3] + 2 }}>
        <LineItemQuantityStepper
          ref={stepper}
          {...{ quantity, currentQuantityA11y, increaseQuantityA11y, decreaseQuantityA11y }}
          {...{ onQuantityChangeStart, onQuantityChangeEnd, onQuantityChange }}
          isDisabled={details.isDisabled}
        />
      </View>
    </View>
  );
}

type LineItemDetailsProps = {
  productName: string;
  price: string;
  cloudinaryImageUrl?: string;
  description?: string;
  addedIngredients?: readonly NamedIngredient[];
  removedIngredients?: readonly NamedIngredient[];
  /** Complete lines, which replace the lists. */
  addedIngredientsText?: string;
  removedIngredientsText?: string;
  /** Starts each list of ingredients with a capital. */
  isCustom?: boolean;
  isDisabled?: boolean;
  isModifiable?: boolean;
  /** Adds words before the added and removed ingredients. Removed ones would otherwise look as if they were there. */
  showLabels?: boolean;
  addLabel?: string;
  removeLabel?: string;
  /** Says what a press on the dish does. */
  accessibilityLabel?: string;
  onPress?: () => void;
};

/** The dish's details. If it can be modified, they are one button. The space at the bottom is for the stepper. */
export function LineItemDetails({
  productName,
  price,
  cloudinaryImageUrl = '',
  description = '',
  addedIngredients,
  removedIngredients,
  addedIngredientsText = '',
  removedIngredientsText = '',
  isCustom = false,
  isDisabled = false,
  isModifiable = false,
  showLabels = true,
  addLabel = 'Add',
  removeLabel = 'Remove',
  accessibilityLabel = 'Open product details',
  onPress,
}: LineItemDetailsProps) {
  const { match } = useResponsive();
  const stepperRoom = match([QUANTITY_STEPPER_SIZE_XS, QUANTITY_STEPPER_SIZE_SM]);
  const thumbnailSize = match([THUMBNAIL_SIZE_XS, THUMBNAIL_SIZE_SM]);
  const changes = {
    addedIngredients,
    removedIngredients,
    addedIngredientsLabel: showLabels ? addLabel : '',
    removedIngredientsLabel: removeLabel,
    shouldCapitalizeFirstIngredient: isCustom,
  };
  const { added, removed } = getIngredientsLines(changes);
  const changeTexts = [added, removed, addedIngredientsText, removedIngredientsText];
  return (
    <Pressable
      accessibilityRole="button"
      // The label replaces the button's whole content for a screen reader, so it has to include the dish's name.
      accessibilityLabel={getSpokenLabel(productName, ...changeTexts, description, price, accessibilityLabel)}
      disabled={isDisabled || !isModifiable}
      onPress={onPress}
      style={({ pressed, hovered = false }: { pressed: boolean; hovered?: boolean }) => [
        styles.row,
        (pressed || (hovered && canHover)) && styles.touched,
      ]}
    >
      {/* Without a picture, its space stays, so that the texts of all dishes and the stepper line up. */}
      <View style={{ width: thumbnailSize }}>
        {cloudinaryImageUrl ? <LineItemThumbnail cloudinaryImageUrl={cloudinaryImageUrl} /> : null}
      </View>
      <View style={[styles.texts, { paddingBottom: stepperRoom }]}>
        <BodyText sizeMatch={['18']} numberOfLines={2}>
          {productName}
        </BodyText>
        <ProductIngredientsList {...changes} sizeMatch={['14']} />
        {addedIngredientsText ? <BodyText sizeMatch={['14']}>{addedIngredientsText}</BodyText> : null}
        {removedIngredientsText ? <BodyText sizeMatch={['14']}>{removedIngredientsText}</BodyText> : null}
        {description ? (
          <BodyText sizeMatch={['14']} style={styles.description}>
            {description}
          </BodyText>
        ) : null}
        <BodyText sizeMatch={['14']} testID="product-line-item-card-price" style={styles.price}>
          {price}
        </BodyText>
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    gap: SIZES[3],
    paddingVertical: SIZES[4],
    paddingHorizontal: SIZES[1],
    borderRadius: RADIUS.medium,
    ...focusRing,
  },
  touched: { backgroundColor: OPACITY.DARK_KALE.ALMOST_TRANSPARENT },
  texts: { flex: 1, gap: SIZES[1] },
  description: { marginBottom: SIZES[1], color: COLORS.CHARCOAL },
  price: { paddingBottom: SIZES[4] },
});
