/*
 * Shows a large card for one fixed dish and keeps the state of its buttons locally. The heart
 * flips `isFavorite`, the add button starts the loading state, and the share icon ends it again.
 */
import { useState } from 'react';

import { ProductCardV2 } from '../menu-card/ProductCardV2';
import { ShareIcon } from '../ShareIcon';
import { getGalleryDish } from './galleryDishes';

/**
 * Looked up once while the module loads, so renaming that dish in the rows makes the import throw,
 * before anything renders.
 */
const dish = getGalleryDish('Orchard Frost');

/** The card of a dish that a friend has shared. */
export function GallerySharedCard() {
  const [isFavorite, setIsFavorite] = useState(false);
  // No timer or request resets this: it stays true until the share icon is pressed.
  const [isAdding, setIsAdding] = useState(false);
  // Picture, price and calories follow the dish's row, while the heading and the description are
  // written out here.
  return (
    <ProductCardV2.Container size="lg">
      <ProductCardV2.FavoriteToggle isActive={isFavorite} onPress={() => setIsFavorite(!isFavorite)} />
      <ProductCardV2.Tag>Just for you</ProductCardV2.Tag>
      <ProductCardV2.Image source={dish.picture} alt={dish.name} />
      <ProductCardV2.LabelContainer />
      <ProductCardV2.Heading>Orchard Frost, but with extra walnuts</ProductCardV2.Heading>
      <ProductCardV2.Description>Added: Maple walnuts{'\n'}Removed: Dried cranberries</ProductCardV2.Description>
      <ProductCardV2.Notice>Calories as the dish comes</ProductCardV2.Notice>
      <ProductCardV2.Footer>
        <ProductCardV2.ProductDetailsContainer>
          <ProductCardV2.ProductDetail palette="dark-kale">{dish.price}</ProductCardV2.ProductDetail>
          <ProductCardV2.ProductDetail>{dish.calories} cal</ProductCardV2.ProductDetail>
        </ProductCardV2.ProductDetailsContainer>
      </ProductCardV2.Footer>
      <ProductCardV2.ButtonsContainer>
        <ProductCardV2.AddToBagButton isLoading={isAdding} onPress={() => setIsAdding(true)}>
          Add to bag
        </ProductCardV2.AddToBagButton>
        <ShareIcon onShare={() => setIsAdding(false)} />
      </ProductCardV2.ButtonsContainer>
    </ProductCardV2.Container>
  );
}
