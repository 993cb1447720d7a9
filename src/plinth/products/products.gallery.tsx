/*
 * Renders a gallery page of product cards: first a responsive grid with a card for each gallery
 * dish, then single cards in special states, then the banner card with and without a picture. The
 * page's only state of its own is the adding flag of the quick card. The banners get press
 * handlers that do nothing.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Specimen, Specimens } from '../gallery/Specimens';
import { HStack } from '../stacks/HStack';
import { OPACITY } from '../theme/opacity';
import { useResponsive } from '../theme/useResponsive';
import { GalleryMenuCard } from './gallery/GalleryMenuCard';
import { GallerySharedCard } from './gallery/GallerySharedCard';
import { galleryDishes, getGalleryDish } from './gallery/galleryDishes';
import { ProductBannerCardWithOverlay } from './ProductBannerCardWithOverlay';

export const title = 'Products';

/**
 * Both dishes are looked up by name once, when the module loads, so these names must match those
 * in galleryDishes.
 */
const broccoli = getGalleryDish('Blistered Broccoli');
const steak = getGalleryDish('Hearthside Steak');

export default function ProductsGallery() {
  const itemsPerRow = useResponsive().match([1, 2, 3, 4]);
  // Each press on the quick card flips this flag, so its adding state stays until the next press.
  const [isAdding, setIsAdding] = useState(false);
  // In the grid, a dish with a label gets its own picture again as the hover picture, and one
  // without a label gets none. The card without a picture uses a copy of the steak, so the shared
  // object keeps its picture for the card before it.
  return (
    <>
      <HStack itemsPerRow={itemsPerRow} itemStyle={styles.cell}>
        {galleryDishes.map((dish) => (
          <GalleryMenuCard key={dish.name} dish={dish} hoverPicture={dish.label && dish.picture} />
        ))}
      </HStack>
      <Specimens title="In other states">
        <Specimen label="added with one press, with a warning">
          <View style={styles.card}>
            <GalleryMenuCard
              dish={broccoli}
              warning="Contains tree nuts"
              isQuick
              isAdding={isAdding}
              onPress={() => setIsAdding(!isAdding)}
            />
          </View>
        </Specimen>
        <Specimen label="not to be had">
          <View style={styles.card}>
            <GalleryMenuCard dish={steak} isUnavailable />
          </View>
        </Specimen>
        <Specimen label="no picture">
          <View style={styles.card}>
            <GalleryMenuCard dish={{ ...steak, picture: '' }} isQuick isUnavailable />
          </View>
        </Specimen>
        <Specimen label="large, with buttons">
          <View style={styles.card}>
            <GallerySharedCard />
          </View>
        </Specimen>
      </Specimens>
      <Specimens title="Banner card">
        <Specimen label="with a picture" isWide>
          <ProductBannerCardWithOverlay
            title="Create your own"
            description="Be your own chef and build your perfect salad, bowl or plate."
            backgroundImage={getGalleryDish('Copper Kettle').picture}
            backgroundOverlayColor={OPACITY.FOREST.DARKER}
            onCtaPress={() => {}}
          />
        </Specimen>
        <Specimen label="without one, out of stock" isWide>
          <ProductBannerCardWithOverlay
            title="Create your own"
            description="Be your own chef and build your perfect salad, bowl or plate."
            isDisabled
            onCtaPress={() => {}}
          />
        </Specimen>
      </Specimens>
    </>
  );
}

/**
 * The single cards are 343 wide, as wide as the card pictures are requested, but shrink with a
 * narrower parent.
 */
const styles = StyleSheet.create({ cell: { display: 'flex' }, card: { width: 343, maxWidth: '100%' } });
