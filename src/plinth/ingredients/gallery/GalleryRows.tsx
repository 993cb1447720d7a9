/*
 * Shows four ingredient rows under each other, built from the parts of `IngredientListItem`: one
 * with a stepper, one with a button that adds and removes, a muted one and one with an icon for a
 * picture. The first two keep their choice in local state, which drives both the control and the
 * ring around the picture. The other two are fixed.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { SIZES } from '../../theme/sizes';
import { IngredientCardV2 } from '../card/IngredientCardV2';
import { IngredientListItem } from '../list-item/IngredientListItem';
import { getGalleryIngredient } from './galleryIngredients';

const { Container, ContentContainer, Icon, Image, Title, Button, NoticeLabel, QuantityStepper } = IngredientListItem;

const chicken = getGalleryIngredient('grilled-chicken');
const dressing = getGalleryIngredient('lemon-tahini');
/**
 * The spread comes first, so that the long name replaces the one derived from the slug, while the
 * slug and the picture stay.
 */
const shrimp = {
  ...getGalleryIngredient('garlic-shrimp'),
  name: 'Garlic shrimp with smoked paprika and preserved lemon',
};

const texts = { price: '+ $3.75', allergen: 'Contains sesame', unavailable: 'Unavailable', more: 'More toppings' };

export function GalleryRows() {
  // Starts at 1, so the ring is lit at first. One step down gives 0, which puts the ring out. It
  // can't go below 0, because the stepper disables its "less" button there.
  const [quantity, setQuantity] = useState(1);
  // One flag sets the ring and the button's text, so the two can't disagree.
  const [hasDressing, setHasDressing] = useState(false);
  return (
    <View style={styles.list}>
      <Container>
        <Image url={chicken.picture} alt={chicken.name} imageWidth={230} isSelected={quantity > 0} />
        <ContentContainer>
          <Title>{chicken.name}</Title>
          <IngredientCardV2.UpsellBadge show>{texts.price}</IngredientCardV2.UpsellBadge>
        </ContentContainer>
        <QuantityStepper
          quantity={quantity}
          onIncrease={() => setQuantity(quantity + 1)}
          onDecrease={() => setQuantity(quantity - 1)}
          increaseButtonAccessibilityLabel="More grilled chicken"
          decreaseButtonAccessibilityLabel="Less grilled chicken"
        />
      </Container>
      <Container>
        <Image url={dressing.picture} alt={dressing.name} imageWidth={230} isSelected={hasDressing} />
        <ContentContainer>
          <Title>{dressing.name}</Title>
          <NoticeLabel>{texts.allergen}</NoticeLabel>
        </ContentContainer>
        <Button onPress={() => setHasDressing(!hasDressing)}>{hasDressing ? 'Remove' : 'Add'}</Button>
      </Container>
      <Container isMuted>
        <Image url={shrimp.picture} alt={shrimp.name} imageWidth={230} />
        <ContentContainer>
          <Title>{shrimp.name}</Title>
          <NoticeLabel>{texts.unavailable}</NoticeLabel>
        </ContentContainer>
      </Container>
      <Container>
        <Icon name="IconPlus2" />
        <ContentContainer>
          <Title>{texts.more}</Title>
        </ContentContainer>
      </Container>
    </View>
  );
}

const styles = StyleSheet.create({ list: { width: '100%', maxWidth: 640, gap: SIZES[4] } });
