/*
 * Lays out a page of specimens: ingredient cards in their various states, then rows, chosen
 * ingredients, warnings and the full grid. The cards drawn with `GalleryCard` here get fixed props
 * and no callbacks, so a press leaves them in the state that their label names. `PortionCard`, the
 * rows and the grid hold state of their own and do answer presses. Ingredients come from
 * `getGalleryIngredient`, with the name or the picture replaced where a specimen shows an edge
 * case.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Specimen, Specimens } from '../gallery/Specimens';
import { COLORS } from '../theme/colors';
import { SIZES } from '../theme/sizes';
import { useResponsive } from '../theme/useResponsive';
import { IngredientCardV2 } from './card/IngredientCardV2';
import { GalleryChips } from './gallery/GalleryChips';
import { GalleryCard, GalleryGrid } from './gallery/GalleryGrid';
import { GalleryRows } from './gallery/GalleryRows';
import { getGalleryIngredient } from './gallery/galleryIngredients';
import { WarningChip } from './WarningChip';

export const title = 'Ingredients';

const { Container, Pressable, ImageContainer, Image, PortionStepper, Quantity, UpsellBadge, LabelContainer, Label } =
  IngredientCardV2;

const potato = getGalleryIngredient('sweet-potato');
const salmon = getGalleryIngredient('seared-salmon');
/**
 * Keeps the slug and the picture of the sprouts but swaps in a name long enough to try the label's
 * wrapping. The "no picture" specimen starts from this object too, so it shows the long name as
 * well.
 */
const sprouts = {
  ...getGalleryIngredient('brussels-sprouts'),
  name: 'Charred Brussels sprouts with maple and black pepper',
};
const price = '+ $6.50';
const allergen = 'Contains sesame';
/**
 * The price labels are plain text and don't follow from `price`. Each portion after the first adds
 * 6.50, so three portions show 2 × 6.50 = 13.00. A new price must be entered here as well as in
 * `price`. The first portion costs nothing extra and has no price label.
 */
const portions = [
  { portions: 1, label: 'Single' },
  { portions: 2, label: 'Double', priceLabel: '+$6.50' },
  { portions: 3, label: 'Triple', priceLabel: '+$13.00' },
];

/**
 * Chooses a number of portions outright, where `GalleryCard` counts in steps. What the picture
 * carries depends on both states: open, it has the stepper and neither badge; closed with 2
 * portions, it has the quantity 2; closed with 0, it has the price.
 */
function PortionCard() {
  // Starts with two portions in an open card, so the specimen shows the stepper with "Double" as
  // the current choice.
  const [quantity, setQuantity] = useState(2);
  const [isOpen, setIsOpen] = useState(true);
  return (
    <Container isHoverDisabled={isOpen}>
      <Pressable
        accessibilityLabel={`Choose portions of ${salmon.name}`}
        aria-selected={quantity > 0}
        aria-expanded={isOpen}
        isNestedElementFocused={isOpen}
        onPress={() => setIsOpen(!isOpen)}
      />
      <ImageContainer isNestedElementFocused={isOpen}>
        <Image source={salmon.picture} />
        <PortionStepper
          show={isOpen}
          options={portions}
          currentPortions={quantity}
          accessibilityLabel={`Select portion size for ${salmon.name}`}
          removeButtonAccessibilityLabel={`Remove ${salmon.name}`}
          onSelectPortion={setQuantity}
          onRemove={() => {
            // Removing has to do both: at quantity 0 the price badge still stays hidden until the
            // card is closed.
            setQuantity(0);
            setIsOpen(false);
          }}
        />
        {!isOpen && quantity > 0 && <Quantity palette="neutral">{quantity}</Quantity>}
        <UpsellBadge show={!isOpen && quantity === 0} variant="floating">
          {price}
        </UpsellBadge>
      </ImageContainer>
      <LabelContainer withMinHeight>
        <Label>{salmon.name}</Label>
      </LabelContainer>
    </Container>
  );
}

export default function IngredientsGallery() {
  // Every card specimen shares this one width, so that the states can be compared at the same
  // size. The rows and the grid aren't bound by it.
  const width = useResponsive().match([114, 180, 220]);
  return (
    <View style={styles.page}>
      <Specimens title="Cards">
        <Specimen label="to add">
          <View style={{ width }}>
            <GalleryCard ingredient={potato} />
          </View>
        </Specimen>
        <Specimen label="chosen">
          <View style={{ width }}>
            <GalleryCard ingredient={potato} quantity={2} />
          </View>
        </Specimen>
        <Specimen label="open">
          <View style={{ width }}>
            <GalleryCard ingredient={potato} quantity={2} isOpen />
          </View>
        </Specimen>
        <Specimen label="portions">
          <View style={{ width }}>
            <PortionCard />
          </View>
        </Specimen>
        <Specimen label="not to be had">
          <View style={{ width }}>
            <GalleryCard ingredient={potato} notice="Unavailable" isMuted />
          </View>
        </Specimen>
        <Specimen label="long name, warning">
          <View style={{ width }}>
            <GalleryCard ingredient={sprouts} quantity={1} notice="Contains tree nuts" />
          </View>
        </Specimen>
        <Specimen label="no picture">
          <View style={{ width }}>
            <GalleryCard ingredient={{ ...sprouts, picture: '' }} />
          </View>
        </Specimen>
      </Specimens>
      <Specimens title="Rows">
        <GalleryRows />
      </Specimens>
      <Specimens title="Chosen ingredients">
        <GalleryChips />
      </Specimens>
      <Specimens title="Warnings">
        <Specimen label="small">
          <WarningChip chipSize="small">{allergen}</WarningChip>
        </Specimen>
        <Specimen label="large">
          <WarningChip chipSize="large">{allergen}</WarningChip>
        </Specimen>
      </Specimens>
      <Specimens title="A whole kitchen">
        <GalleryGrid />
      </Specimens>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { gap: SIZES[10], backgroundColor: COLORS.OATMEAL },
});
