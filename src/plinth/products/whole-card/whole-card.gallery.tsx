/*
 * Gallery page that shows the product card in three states: plain, with changes and warnings, and
 * disabled without a picture. Each example is a full set of card props built on the same sample
 * dish, plus a `state` that serves as caption and React key and is kept off the card.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Specimen, Specimens } from '../../gallery/Specimens';
import { getGalleryDish } from '../gallery/galleryDishes';
import { ProductCard, type ProductCardProps } from './ProductCard';

export const title = 'Products in one piece';

/**
 * The picture is taken out because the card knows it by another prop name.
 */
const { picture, ...kettle } = getGalleryDish('Copper Kettle');
const steak = getGalleryDish('Hearthside Steak');

const dish = { ...kettle, calories: `${kettle.calories} cal`, cloudinaryImageSrc: picture };

/**
 * Props after `...dish` override the dish's own, so overrides have to stay below the spread. Each
 * `state` must be unique, as it is the key.
 */
const examples: readonly (ProductCardProps & { state: string })[] = [
  { state: 'plain', ...dish, onShare: () => {} },
  {
    state: 'with changes and warnings',
    ...dish,
    name: steak.name,
    cloudinaryImageSrc: steak.picture,
    addedIngredients: [{ name: 'Avocado' }, { name: 'avocado' }, { name: 'Mint' }],
    removedIngredients: [{ name: 'Sliced almonds' }],
    quantity: '2 of them',
    restrictionNotice: 'Contains tree nuts',
    unavailableNotice: 'Sold out for today',
  },
  { state: 'disabled, no picture', ...dish, cloudinaryImageSrc: '', isDisabled: true },
];

export default function WholeCardGallery() {
  // One flag for all the examples: a press on any heart flips every card's.
  const [isFavorite, setIsFavorite] = useState(false);
  return (
    <Specimens title="Product card">
      {examples.map(({ state, ...card }) => (
        <Specimen key={state} label={state}>
          <View style={styles.card}>
            <ProductCard
              {...card}
              accessibilityLabel={card.name}
              favorited={isFavorite}
              onFavorite={() => setIsFavorite(!isFavorite)}
              onCardPress={() => {}}
            />
          </View>
        </Specimen>
      ))}
    </Specimens>
  );
}

const styles = StyleSheet.create({ card: { width: 343, maxWidth: '100%' } });
