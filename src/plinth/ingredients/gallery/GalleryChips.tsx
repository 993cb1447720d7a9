/*
 * Shows a column of working chips, each with its own quantity and open stepper. A press on the
 * pill measures the chip's frame and then opens the stepper at that place, whose buttons change
 * the quantity. At zero, reached by the minus or the remove button, the chip renders nothing.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Image } from '../../images/Image';
import { getCloudinaryUrl } from '../../images/imageUrls';
import { COLORS } from '../../theme/colors';
import { usePressableState } from '../../theme/pressables';
import { SIZES } from '../../theme/sizes';
import { ActiveIngredient } from '../chip/ActiveIngredient';
import { useActiveIngredientFloatingStepper } from '../chip/useActiveIngredientFloatingStepper';
import { type GalleryIngredient, getGalleryIngredient } from './galleryIngredients';

const { Container, PressableContainer, Pressable, Text, RemoveButton, QuantityStepper } = ActiveIngredient;

/**
 * The croutons get a long name to show how a chip cuts off its text. The copies keep their slugs,
 * which serve as keys in the list and so must differ.
 */
const ingredients = [
  getGalleryIngredient('sweet-potato'),
  getGalleryIngredient('feta'),
  { ...getGalleryIngredient('sourdough-croutons'), name: 'Garlic sourdough croutons with rosemary and sea salt' },
  { ...getGalleryIngredient('mint'), picture: '' },
];

function GalleryChip({ ingredient: { name, picture } }: { ingredient: GalleryIngredient }) {
  const [quantity, setQuantity] = useState(1);
  const [isActive, setIsActive] = useState(false);
  // One ref serves both hooks: it is measured to place the stepper and watched for hovering.
  const { triggerRef, triggerCoordinates, updateStepperTriggerCoordinates } = useActiveIngredientFloatingStepper();
  const { isHovered } = usePressableState(triggerRef);
  // The pill, its text and the remove button get the same state, so they light up together.
  const look = { active: isActive, hovered: isHovered };

  // This return must stay below the hooks, whose order may not change between renders. The minus
  // at 1 gives 1 - 1 = 0 and ends here, which also unmounts an open overlay.
  if (quantity === 0) return null;
  return (
    <Container>
      <PressableContainer ref={triggerRef}>
        <Pressable
          {...look}
          accessibilityLabel={`Open quantity stepper for ${name}`}
          onPress={() => {
            // Both updates land in one render, so the stepper first appears at the fresh position.
            // If nothing could be measured, the previous coordinates remain, at first 0, 0.
            updateStepperTriggerCoordinates();
            setIsActive(true);
          }}
        >
          {picture !== '' && <Image source={getCloudinaryUrl(picture, { width: 30 })} style={styles.picture} />}
          <Text {...look}>{quantity > 1 ? `${quantity} ${name}` : name}</Text>
        </Pressable>
        <RemoveButton {...look} accessibilityLabel={`Remove ${name}`} onPress={() => setQuantity(0)} />
        <QuantityStepper.Overlay
          isVisible={isActive}
          stepperPositionX={triggerCoordinates.x}
          stepperPositionY={triggerCoordinates.y}
          dismiss={() => setIsActive(false)}
          accessibilityLabel="Close quantity stepper"
        >
          <QuantityStepper.Container isVisible={isActive} isAbove={triggerCoordinates.isAbove}>
            <QuantityStepper.Button
              name="IconMinus2"
              accessibilityLabel={`Less ${name}`}
              onPress={() => setQuantity(quantity - 1)}
            />
            <QuantityStepper.Text>{quantity}</QuantityStepper.Text>
            <QuantityStepper.Button
              name="IconPlus2"
              accessibilityLabel={`More ${name}`}
              autoFocusWeb={isActive}
              onPress={() => setQuantity(quantity + 1)}
            />
          </QuantityStepper.Container>
        </QuantityStepper.Overlay>
      </PressableContainer>
    </Container>
  );
}

export function GalleryChips() {
  return (
    <View style={styles.list}>
      {ingredients.map((ingredient) => (
        <GalleryChip key={ingredient.slug} ingredient={ingredient} />
      ))}
    </View>
  );
}

/**
 * The fixed width gives the long name a limit to run into, and `maxWidth` lets the list shrink in
 * a narrower parent.
 */
const styles = StyleSheet.create({
  list: { width: 320, maxWidth: '100%', gap: SIZES[1] },
  picture: { width: 30, height: 30, borderRadius: 15, backgroundColor: COLORS.LIGHT },
});
