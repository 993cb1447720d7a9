import { useIntl } from 'react-intl';
import { Pressable, StyleSheet, View } from 'react-native';

import { useFormatPrice } from '@/common/money/useFormatPrice';
import type { UpsellItem } from '@/domain/bag/upsellItems';
import { useTelemetry } from '@/domain/telemetry/telemetry';
import { useReturnedFocus } from '@/plinth/focus/useReturnedFocus';
import { IllusEmpty_2 } from '@/plinth/illustrations';
import { FallbackImage } from '@/plinth/images';
import { QuantityStepperV2, useQuantityStepperV2 } from '@/plinth/quantity';
import { BodyText } from '@/plinth/text';
import { theme, useResponsive } from '@/plinth/theme';
import { focusRing } from '@/plinth/theme/focusRing';

/** Gives an extra's price for the current order channel. */
export function useUpsellPrice({ channelCost, cost }: Pick<UpsellItem, 'channelCost' | 'cost'>): string {
  return useFormatPrice()(channelCost ?? cost);
}

const crop = { crop: 'crop', width: 0.4, height: 0.56 } as const;

const sizes = {
  sm: { width: 90, picture: [crop, { width: 100 }], stepper: 'xs', lines: 3 },
  md: { width: 100, picture: [crop, { width: 100 }], stepper: 'xs', lines: 2 },
  lg: { width: 173, picture: [crop, { width: 173 }], stepper: 'sm', lines: 2 },
} as const;

export type AddUpsellToBag = (request: { quantity: number; product: UpsellItem }) => void;

interface BagUpsellProductOptionProps {
  product: UpsellItem;
  size: keyof typeof sizes;
  isAddingToCart: boolean;
  isDisabled?: boolean;
  addUpsellToBag: AddUpsellToBag;
  /** Is called when the extra's stepper opens or closes. */
  updateOpenSteppers: (productId: string, isOpen: boolean) => void;
}

/** An extra as a small card. A press anywhere on it opens the stepper in its corner. */
export function BagUpsellProductOption({
  product,
  size,
  isAddingToCart,
  isDisabled = false,
  addUpsellToBag,
  updateOpenSteppers,
}: BagUpsellProductOptionProps) {
  const { formatMessage } = useIntl();
  const { track } = useTelemetry();
  const inset = useResponsive().match([theme.spacing[1], theme.spacing[2]]);
  const price = useUpsellPrice(product);
  // When the extra is in the bag, its card disappears. On the next one, the same key would add that, too.
  const option = useReturnedFocus(true, { toPage: true });
  const { id, name, imageUrl } = product;
  const { width, picture, stepper, lines } = sizes[size];

  const handleChoice = () => updateOpenSteppers(id, true);
  const { quantity, isStepperShown, increaseQuantity, decreaseQuantity, showStepper } = useQuantityStepperV2({
    shouldResetOnTimeout: true,
    onChange: (count) => addUpsellToBag({ quantity: count, product }),
    onShowStepper: handleChoice,
    onIncrease: handleChoice,
    onDecrease: handleChoice,
    onHideStepper: () => updateOpenSteppers(id, false),
  });
  const openStepper = () => {
    if (!isAddingToCart) showStepper();
  };
  const handleCardPress = () => {
    track('bag_upsell.product_tapped_outside_stepper');
    openStepper();
  };

  const values = { product_name: name };
  const button = { size: stepper, palette: 'transparent', isDisabled } as const;
  return (
    <View ref={option} style={{ width }}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={name}
        disabled={isDisabled}
        onPress={handleCardPress}
        style={({ pressed }) => [styles.card, pressed && styles.pressed]}
      >
        {({ hovered = false }: { pressed: boolean; hovered?: boolean }) => (
          <>
            <View style={[styles.frame, { width, height: width }, hovered && !isDisabled && styles.hoveredFrame]}>
              <FallbackImage
                baseUrl={imageUrl}
                defaultImage={IllusEmpty_2}
                cloudinaryConfig={picture}
                resizeMode="contain"
                alt=""
                style={[styles.picture, hovered && !isDisabled && styles.hoveredPicture]}
              />
            </View>
            <BodyText sizeMatch={['14']} numberOfLines={lines}>
              {name}
            </BodyText>
            <BodyText sizeMatch={['14']}>{price}</BodyText>
          </>
        )}
      </Pressable>

      <View style={[styles.corner, { width, height: width, padding: inset }]}>
        <QuantityStepperV2.Container style={styles.stepper}>
          <QuantityStepperV2.ToggleButton
            size={stepper}
            isLoading={isAddingToCart}
            isDisabled={isDisabled}
            accessibilityLabel={formatMessage({ id: '1NxKBA', defaultMessage: 'Add {product_name} to bag' }, values)}
            // The stepper covers this button, but the keyboard's focus is still on it.
            onPress={isStepperShown ? increaseQuantity : openStepper}
          />
          <QuantityStepperV2.FloatingContainer size="sm" isShown={isStepperShown}>
            <QuantityStepperV2.DecreaseButton
              {...button}
              accessibilityLabel={formatMessage(
                { id: 'onRv8M', defaultMessage: 'Decrease quantity of "{product_name}"' },
                values,
              )}
              onPress={decreaseQuantity}
            />
            {!isAddingToCart && <QuantityStepperV2.Quantity quantity={quantity} size="sm" fitToContent />}
            <QuantityStepperV2.IncreaseButton
              {...button}
              accessibilityLabel={formatMessage(
                { id: 'dXDKqI', defaultMessage: 'Increase quantity of "{product_name}"' },
                values,
              )}
              onPress={increaseQuantity}
            />
          </QuantityStepperV2.FloatingContainer>
        </QuantityStepperV2.Container>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: theme.spacing[1], borderRadius: theme.radius.large, ...focusRing },
  pressed: { opacity: 0.7 },
  frame: {
    overflow: 'hidden',
    borderRadius: theme.radius.large,
    backgroundColor: theme.colors.OPACITY.DARK_KALE.LIGHTEST,
  },
  hoveredFrame: { opacity: 0.85 },
  picture: { flex: 1 },
  hoveredPicture: { transform: [{ scale: 1.04 }] },
  corner: {
    position: 'absolute',
    alignItems: 'flex-end',
    justifyContent: 'flex-end',
    pointerEvents: 'box-none',
  },
  stepper: { alignSelf: 'flex-end' },
});
