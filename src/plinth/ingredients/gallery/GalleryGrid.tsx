/*
 * Draws ingredient cards that open in place to show a stepper, and a grid that owns their state.
 * The grid keeps a quantity for each slug and the slug of the one open card, and hands both down
 * as props. A card holds no quantity of its own: a press or a step goes up through the callbacks
 * with the card's slug, the grid updates its state, and the new props come back down.
 */
import { memo, useState } from 'react';

import { HStack } from '../../stacks/HStack';
import { useResponsive } from '../../theme/useResponsive';
import { useUniqueNativeID } from '../../theme/useUniqueNativeID';
import { IngredientCardV2 } from '../card/IngredientCardV2';
import { type GalleryIngredient, galleryIngredients } from './galleryIngredients';

const { Container, Pressable, ImageContainer, Image, Quantity, QuantityStepper, LabelContainer, Label, NoticeLabel } =
  IngredientCardV2;

type GalleryCardProps = {
  ingredient: GalleryIngredient;
  quantity?: number;
  notice?: string;
  isOpen?: boolean;
  isMuted?: boolean;
  /**
   * Here `isOpen` is the state that the card asks for, not the one it is in.
   */
  onOpen?: (slug: string, isOpen: boolean) => void;
  /**
   * `step` is a difference, 1 or -1, and not the new quantity.
   */
  onChange?: (slug: string, step: number) => void;
};

/** A card as on the customization screen. That screen renders again at each tap, but only the changed card does. */
export const GalleryCard = memo(function GalleryCard({
  ingredient: { slug, name, picture },
  quantity = 0,
  notice,
  isOpen = false,
  isMuted = false,
  onOpen,
  onChange,
}: GalleryCardProps) {
  // Ties `aria-controls` to the stepper. The attribute is set only while the card is open, since
  // the stepper isn't in the tree otherwise.
  const stepperId = useUniqueNativeID('stepper');
  // At quantity 0 a press on a closed card adds one and opens it. With 2 chosen, a press only
  // opens or closes the stepper, and the 2 stays.
  const press = () => {
    if (quantity === 0) onChange?.(slug, 1);
    onOpen?.(slug, !isOpen);
  };
  return (
    <Container isMuted={isMuted} isHoverDisabled={isOpen}>
      <Pressable
        accessibilityLabel={quantity > 0 ? `Increase quantity of ${name}` : `Add ${name}`}
        aria-selected={quantity > 0}
        aria-expanded={isOpen}
        aria-controls={isOpen ? stepperId : undefined}
        isNestedElementFocused={isOpen}
        onPress={press}
      />
      <ImageContainer isNestedElementFocused={isOpen}>
        <Image source={picture} />
        {isOpen && (
          <QuantityStepper.Container nativeID={stepperId}>
            <QuantityStepper.StepperButton
              variation="decrease"
              accessibilityLabel={`Less ${name}`}
              ariaDisabled={quantity === 0}
              onPress={() => onChange?.(slug, -1)}
            />
            <QuantityStepper.Label quantity={quantity} />
            <QuantityStepper.StepperButton
              variation="increase"
              accessibilityLabel={`More ${name}`}
              autoFocusWeb
              onPress={() => onChange?.(slug, 1)}
            />
          </QuantityStepper.Container>
        )}
        {!isOpen && quantity > 0 && <Quantity>{quantity}</Quantity>}
      </ImageContainer>
      <LabelContainer withMinHeight>
        <Label>{name}</Label>
        {notice && <NoticeLabel>{notice}</NoticeLabel>}
      </LabelContainer>
    </Container>
  );
});

/** As many cards as the longest customisation screen has. */
export function GalleryGrid() {
  const { match } = useResponsive();
  const [quantities, setQuantities] = useState<Readonly<Record<string, number>>>({ 'sweet-potato': 2, apple: 1 });
  const [openSlug, setOpenSlug] = useState<string>();

  // Counts from the current state, so that quick steps add up. A slug without an entry counts as
  // 0, and the result stops there: -1 from 0 stays 0, 1 from 2 gives 3.
  const change = (slug: string, step: number) =>
    setQuantities((current) => ({ ...current, [slug]: Math.max(0, (current[slug] ?? 0) + step) }));
  // Holds a single slug, so opening one card closes the card that was open before.
  const open = (slug: string, isOpen: boolean) => setOpenSlug(isOpen ? slug : undefined);

  return (
    <HStack itemsPerRow={match([3, 2, 4, 5])} gap={match([8, 16])}>
      {galleryIngredients.map((ingredient) => (
        <GalleryCard
          key={ingredient.slug}
          ingredient={ingredient}
          quantity={quantities[ingredient.slug]}
          isOpen={openSlug === ingredient.slug}
          onOpen={open}
          onChange={change}
        />
      ))}
    </HStack>
  );
}
