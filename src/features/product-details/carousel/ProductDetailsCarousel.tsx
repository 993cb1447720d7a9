import { type ComponentRef, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { useIntl } from 'react-intl';
import { FlatList, Pressable, StyleSheet, View } from 'react-native';

import type { ProductDetailsCarouselItem } from '@/domain/menu/dishMedia';
import { Icon } from '@/plinth/icons';
import { useDisabledMark } from '@/plinth/icons/useDisabledMark';
import { theme } from '@/plinth/theme';
import { focusRing } from '@/plinth/theme/focusRing';
import { SlideMedia } from '@/ui/product-details/SlideMedia';

import { getSlideInView } from './getSlideInView';

interface ProductDetailsCarouselProps {
  items: readonly ProductDetailsCarouselItem[];
  onActiveSlideChange?: (index: number) => void;
}

interface Size {
  width: number;
  height: number;
}

/** The pictures and films of a dish, each as large as the carousel. Buttons lead from one to the next. */
export function ProductDetailsCarousel({ items, onActiveSlideChange }: ProductDetailsCarouselProps) {
  const list = useRef<ComponentRef<typeof FlatList<ProductDetailsCarouselItem>>>(null);
  const [activeIndex, setActiveIndex] = useState(0);
  const [size, setSize] = useState<Size>();

  // Keeps the same slide in view when the width changes. At the old offset, parts of two slides would show.
  const stay = useEffectEvent((width: number) => {
    list.current?.scrollToOffset({ offset: activeIndex * width, animated: false });
  });
  const width = size?.width ?? 0;
  useLayoutEffect(() => stay(width), [width]);

  const showSlide = (index: number) => list.current?.scrollToIndex({ index, animated: true });
  const follow = (offset: number) => {
    const index = getSlideInView(offset, width);
    if (index === undefined || index === activeIndex) return;
    setActiveIndex(index);
    onActiveSlideChange?.(index);
  };

  return (
    <View style={styles.carousel} onLayout={({ nativeEvent }) => setSize(nativeEvent.layout)}>
      {size && (
        <FlatList
          ref={list}
          horizontal
          pagingEnabled
          scrollEnabled={false}
          showsHorizontalScrollIndicator={false}
          decelerationRate="fast"
          scrollEventThrottle={16}
          onScroll={({ nativeEvent }) => follow(nativeEvent.contentOffset.x)}
          windowSize={2}
          initialNumToRender={2}
          maxToRenderPerBatch={2}
          updateCellsBatchingPeriod={50}
          removeClippedSubviews={false}
          data={items}
          extraData={activeIndex}
          keyExtractor={({ source }, index) => `${index} ${source}`}
          getItemLayout={(_, index) => ({ index, length: width, offset: width * index })}
          renderItem={({ item, index }) => (
            <ProductDetailsCarouselSlide item={item} isActive={index === activeIndex} size={size} />
          )}
          style={StyleSheet.absoluteFill}
        />
      )}
      {items.length > 1 && (
        <ProductDetailsCarouselNav
          hasPrev={activeIndex > 0}
          onPrevPress={() => showSlide(activeIndex - 1)}
          onNextPress={() => showSlide((activeIndex + 1) % items.length)}
        />
      )}
    </View>
  );
}

interface ProductDetailsCarouselSlideProps {
  item: ProductDetailsCarouselItem;
  isActive: boolean;
  size: Size;
}

function ProductDetailsCarouselSlide({ item, isActive, size: { width, height } }: ProductDetailsCarouselSlideProps) {
  return (
    <View aria-hidden={!isActive} style={[styles.slide, { width, height }]}>
      <SlideMedia item={item} isActive={isActive} options={pictureSize} />
    </View>
  );
}

const pictureSize = { fm: 'webp', q: 70, w: 1000, fit: 'fill' };

interface ProductDetailsCarouselNavProps {
  hasPrev: boolean;
  onPrevPress: () => void;
  onNextPress: () => void;
}

/** The carousel's buttons. After the last slide, the first one follows. */
function ProductDetailsCarouselNav({ hasPrev, onPrevPress, onNextPress }: ProductDetailsCarouselNavProps) {
  const { formatMessage } = useIntl();
  return (
    <View style={[StyleSheet.absoluteFill, styles.nav]}>
      <ProductDetailsCarouselNavButton
        variation="prev"
        accessibilityLabel={formatMessage({ id: 'M6JL4/', defaultMessage: 'Go to previous slide' })}
        isDisabled={!hasPrev}
        onPress={onPrevPress}
      />
      <ProductDetailsCarouselNavButton
        variation="next"
        accessibilityLabel={formatMessage({ id: '6BnGR1', defaultMessage: 'Go to next slide' })}
        onPress={onNextPress}
      />
    </View>
  );
}

interface ProductDetailsCarouselNavButtonProps {
  variation: 'prev' | 'next';
  accessibilityLabel: string;
  isDisabled?: boolean;
  onPress: () => void;
}

function ProductDetailsCarouselNavButton({
  variation,
  accessibilityLabel,
  isDisabled = false,
  onPress,
}: ProductDetailsCarouselNavButtonProps) {
  const button = useRef<ComponentRef<typeof Pressable>>(null);
  const [isHovered, setIsHovered] = useState(false);
  useDisabledMark(button, isDisabled);
  return (
    <Pressable
      ref={button}
      role="button"
      accessibilityLabel={accessibilityLabel}
      aria-disabled={isDisabled}
      // The button isn't really disabled, as a browser would take the focus away from it during use.
      onPress={() => !isDisabled && onPress()}
      onHoverIn={() => setIsHovered(true)}
      onHoverOut={() => setIsHovered(false)}
      style={[styles.navButton, focusRing, isHovered && !isDisabled && styles.hovered, isDisabled && styles.disabled]}
    >
      <Icon
        name={variation === 'prev' ? 'IconCaretLeft' : 'IconCaretRight'}
        width={42}
        height={42}
        color={theme.colors.CHARCOAL}
      />
    </Pressable>
  );
}

const BUTTON_SIZE = 60;

const styles = StyleSheet.create({
  carousel: { flex: 1, alignSelf: 'stretch', overflow: 'hidden' },
  slide: { pointerEvents: 'none' },
  nav: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: theme.spacing[6],
    pointerEvents: 'box-none',
  },
  navButton: {
    width: BUTTON_SIZE,
    height: BUTTON_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: BUTTON_SIZE,
    borderWidth: 1,
    borderColor: theme.colors.LIGHT,
    backgroundColor: theme.colors.CREAM,
  },
  hovered: { backgroundColor: theme.colors.LINEN },
  disabled: { opacity: 0.3 },
});
