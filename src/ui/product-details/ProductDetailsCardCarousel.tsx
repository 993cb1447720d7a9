import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { webOnlyProps } from '@/device/platform/platform';
import type { ProductDetailsCarouselItem } from '@/domain/menu/dishMedia';
import { Carousel, DotsIndicator } from '@/plinth/carousel';
import { ProductCardConstants } from '@/plinth/products';
import { OPACITY, theme } from '@/plinth/theme';

import { SlideMedia } from './SlideMedia';

interface ProductDetailsCardCarouselProps {
  items: readonly ProductDetailsCarouselItem[];
  /** Without this, a press on a slide does nothing. */
  onSlidePress?: () => void;
}

/** The brand's pictures and films of a dish, in place of the picture on its card. */
export function ProductDetailsCardCarousel({ items, onSlidePress }: ProductDetailsCardCarouselProps) {
  const [activeIndex, setActiveIndex] = useState(0);
  return (
    <View>
      <Carousel
        hideDots
        gap={theme.spacing[2]}
        transitionEffect="none"
        navControlAccessibilityLabel=""
        onActiveSlideChange={setActiveIndex}
      >
        {items.map((item, index) => (
          <ProductDetailsCardCarouselSlide
            key={item.source}
            item={item}
            isActive={index === activeIndex}
            onPress={onSlidePress}
          />
        ))}
      </Carousel>
      {items.length > 1 && (
        <View style={styles.dots}>
          <View style={styles.ground}>
            <DotsIndicator
              active={activeIndex}
              length={items.length}
              activeColor={theme.colors.WHITE}
              inactiveColor={OPACITY.WHITE.DARK}
            />
          </View>
        </View>
      )}
    </View>
  );
}

interface ProductDetailsCardCarouselSlideProps {
  item: ProductDetailsCarouselItem;
  isActive: boolean;
  onPress?: () => void;
}

/** Keyboard and screen reader users have the card itself, which does the same as a press on a slide. */
function ProductDetailsCardCarouselSlide({ item, isActive, onPress }: ProductDetailsCardCarouselSlideProps) {
  // A menu has dozens of films. Only those in view are fetched.
  const shown = item.type === 'video' && !isActive ? getStill(item) : item;
  return (
    <Pressable
      accessible={false}
      {...webOnlyProps({ tabIndex: -1 })}
      disabled={!onPress}
      onPress={onPress}
      style={styles.slide}
    >
      {shown && (
        <SlideMedia item={shown} isActive={isActive} options={ProductCardConstants.IMAGE_TRANSFORM_CONFIG_CONTENTFUL} />
      )}
    </Pressable>
  );
}

function getStill({ staticSource, alt }: ProductDetailsCarouselItem): ProductDetailsCarouselItem | undefined {
  return staticSource ? { type: 'image', source: staticSource, alt } : undefined;
}

const styles = StyleSheet.create({
  slide: {
    height: ProductCardConstants.IMAGE_SIZE,
    borderRadius: theme.radius.large,
    overflow: 'hidden',
    backgroundColor: OPACITY.BLACK.ALMOST_TRANSPARENT,
  },
  dots: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: theme.spacing[6],
    alignItems: 'center',
    pointerEvents: 'none',
  },
  ground: { padding: theme.spacing[1], borderRadius: theme.radius.large, backgroundColor: OPACITY.BLACK.LIGHT },
});
