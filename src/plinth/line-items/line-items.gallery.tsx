/*
 * Shows the line item cards in their different states, as a page of the component gallery.
 * Constant lists describe the dishes of a bag and of an order, and the page maps each entry to a
 * card. Only two things are kept in state: whether the order's dishes are favorites, and the name
 * being edited in the last specimen. The other callbacks do nothing or just wait, so pressing them
 * changes no data here.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Specimen, Specimens } from '../gallery/Specimens';
import { getGalleryDish } from '../products/gallery/galleryDishes';
import { VStack } from '../stacks/VStack';
import { COLORS } from '../theme/colors';
import { ProductLineItemCard, type ProductLineItemCardProps } from './ProductLineItemCard';
import { ProductLineItemCardV2, type ProductLineItemCardV2Props } from './ProductLineItemCardV2';
import { LineItemEditableHeader } from './parts/LineItemEditableHeader';

export const title = 'Line items';

/**
 * Dishes are looked up by name, so these strings have to match names that the gallery's dishes
 * have.
 */
const kettle = getGalleryDish('Copper Kettle');
const steak = getGalleryDish('Hearthside Steak');
const broccoli = getGalleryDish('Blistered Broccoli');

/**
 * The names serve as React keys in the list, so no two entries may share one. The first two dishes
 * can be pressed. Broccoli lacks `isModifiable`, so its details don't react, but its stepper isn't
 * disabled. The sourdough has no picture and is disabled as a whole.
 */
const bag: readonly ProductLineItemCardV2Props[] = [
  {
    productName: kettle.name,
    cloudinaryImageUrl: kettle.picture,
    price: '$17.95',
    quantity: 1,
    addedIngredients: [{ name: 'Avocado' }, { name: 'Soft egg' }],
    removedIngredients: [{ name: 'Sliced almonds' }],
    description: 'Lemon and olive oil on the side + Bread',
    isModifiable: true,
  },
  { productName: steak.name, cloudinaryImageUrl: steak.picture, price: '$35.90', quantity: 2, isModifiable: true },
  { productName: broccoli.name, cloudinaryImageUrl: broccoli.picture, price: broccoli.price, quantity: 1 },
  { productName: 'Toasted Sourdough', price: '$2.50', quantity: 1, isDisabled: true },
];

/**
 * `state` is both the label and the React key of a specimen, so it has to be unique. It is taken
 * off before the rest is spread into the card. The receipt has no `productId` and no callbacks, so
 * its footer shows just the quantity of 3.
 */
const order: readonly (ProductLineItemCardProps & { state: string })[] = [
  {
    state: 'with all actions',
    productId: '1',
    productName: kettle.name,
    cloudinaryImageUrl: kettle.picture,
    imageSize: 'large',
    price: '$35.90',
    quantity: 2,
    addedIngredients: [{ name: 'Avocado' }, { name: 'Soft egg' }],
    removedIngredients: [{ name: 'Sliced almonds' }],
    description: 'Lemon and olive oil on the side',
    accessibilityLabel: `Navigate to ${kettle.name} details page`,
    onPress: () => {},
    // Settles after a second, which leaves time to see how the quantity behaves while a change is
    // pending.
    onQuantityChange: () => new Promise((resolve) => setTimeout(resolve, 1000)),
    onShare: () => {},
    onAddToBag: () => {},
    onRemove: () => {},
  },
  {
    state: 'on a receipt',
    productName: steak.name,
    cloudinaryImageUrl: steak.picture,
    imagePalette: 'oatmeal',
    price: '$53.85',
    quantity: 3,
    description: 'Herb avocado dressing',
  },
  { state: 'no picture', productId: '3', productName: broccoli.name, price: broccoli.price, onAddToBag: () => {} },
];

/**
 * Plays the part of the screen that owns the name. Submitting stores the new name and ends the
 * editing; clearing just ends it. The pen is hidden while the field is open.
 */
function NameOfOnesOwn() {
  const [name, setName] = useState('Tuesday bowl');
  const [isEditing, setIsEditing] = useState(false);
  return (
    <View style={styles.name}>
      <View style={styles.nameText}>
        <LineItemEditableHeader
          productName={name}
          isEditing={isEditing}
          unsetEditing={() => setIsEditing(false)}
          onNameChange={setName}
        />
      </View>
      {!isEditing && <LineItemEditableHeader.Icon isModifiable setEditing={() => setIsEditing(true)} />}
    </View>
  );
}

export default function LineItemsGallery() {
  // One flag for all dishes of the order: pressing one heart switches the others too. A dish
  // without an id gets no handler.
  const [isFavorite, setIsFavorite] = useState(false);
  return (
    <>
      <Specimens title="In the bag">
        <VStack gap={0} hasDivider dividerColor={COLORS.LIGHT} style={styles.list}>
          {bag.map((item) => (
            <ProductLineItemCardV2 key={item.productName} {...item} />
          ))}
        </VStack>
      </Specimens>
      <Specimens title="Of an order">
        {order.map(({ state, ...item }) => (
          <Specimen key={state} label={state} isWide>
            <View style={styles.list}>
              <ProductLineItemCard
                {...item}
                isFavorite={isFavorite}
                onFavorite={item.productId ? () => setIsFavorite(!isFavorite) : undefined}
              />
            </View>
          </Specimen>
        ))}
      </Specimens>
      <Specimens title="With a name of one's own">
        <Specimen label="press the pen" isWide>
          <NameOfOnesOwn />
        </Specimen>
      </Specimens>
    </>
  );
}

const styles = StyleSheet.create({
  list: { width: '100%', maxWidth: 560 },
  name: { width: '100%', maxWidth: 343, flexDirection: 'row', alignItems: 'center' },
  nameText: { flex: 1 },
});
