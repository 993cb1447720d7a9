/*
 * Draws the smaller pieces of a menu card: the round add icon, the list of nutrition values, the
 * sticker and the picture shown on hover. Only the hover picture has state: useHovered gives it a
 * flag and two pointer handlers, the handlers go on an overlay, and the flag drives a fade. The
 * sticker and the overlay are placed absolutely, so they lie over their parent and take no room in
 * its layout.
 */
import { Fragment, type ReactNode, useState } from 'react';
import { type PointerEvent, StyleSheet, View } from 'react-native';

import { Icon } from '../../icons/Icon';
import { ContentfulImage, type ContentfulImageProps } from '../../images/ContentfulImage';
import { FadeView } from '../../images/FadeView';
import { LoadingDots } from '../../motion/LoadingDots';
import { getItems } from '../../stacks/stackProps';
import { BodyText } from '../../text/texts';
import { canHover } from '../../theme/canHover';
import { COLORS } from '../../theme/colors';
import { OPACITY } from '../../theme/opacity';
import { RADIUS } from '../../theme/radius';
import { SIZES } from '../../theme/sizes';
import { ProductCardConstants } from '../productCardConstants';

type ProductCardV2AddToBagIconProps = { isDisabled?: boolean; isLoading?: boolean };

/** An icon that shows that a press on the card adds the dish at once. It takes no presses itself. */
export function ProductCardV2AddToBagIcon({ isDisabled = false, isLoading = false }: ProductCardV2AddToBagIconProps) {
  // The plus and the loading dots share this colour, so a disabled icon stays pale while it loads.
  const color = isDisabled ? OPACITY.DARK_KALE.LIGHT : COLORS.CHARCOAL;
  return (
    <View style={styles.badge}>
      {isLoading ? <LoadingDots color={color} /> : <Icon name="IconPlus" color={color} width={30} height={30} />}
    </View>
  );
}

type ProductCardV2NutritionDataStackProps = {
  children?: ReactNode;
  /** The largest number of items in a line. The last item never gets a line of its own. */
  lineBreakAfter?: number;
  testID?: string;
};

export function ProductCardV2NutritionDataStack({
  children,
  lineBreakAfter,
  testID,
}: ProductCardV2NutritionDataStackProps) {
  const items = getItems(children);
  // Index 0 is ruled out so that no break comes before the first item. With 4 items and a break
  // after 2, only index 2 starts a line; with 3 items, index 2 is the last, so all 3 share one
  // line.
  const startsLine = (index: number) =>
    lineBreakAfter !== undefined && index > 0 && index < items.length - 1 && index % lineBreakAfter === 0;
  // The fragment holds a break and its item under one key, so React keeps the two together when
  // the list changes.
  return (
    <View role="list" testID={testID} style={styles.list}>
      {items.map(({ key, child }, index) => (
        <Fragment key={key}>
          {startsLine(index) && <View style={styles.lineBreak} />}
          {child}
        </Fragment>
      ))}
    </View>
  );
}

/** A badge like a sticker on the card's picture. */
export function ProductCardV2Tag({ children }: { children: ReactNode }) {
  // The outer view's padding leaves a white rim around the frame's border. The width is fixed at
  // 81, so a longer text wraps inside the frame instead of widening the sticker.
  return (
    <View style={styles.tagBadge}>
      <View style={styles.frame}>
        <BodyText sizeMatch={['12']} bold style={styles.text}>
          {children}
        </BodyText>
      </View>
    </View>
  );
}

type ProductCardV2HoverImageProps = Pick<ContentfulImageProps, 'alt'> & {
  source: string;
  /** A still version of a moving picture. */
  staticSource?: string;
};

/** Another picture of the dish, which covers the first one while a pointer rests on the card. It loads only then. */
export function ProductCardV2HoverImage({ source, staticSource, alt }: ProductCardV2HoverImageProps) {
  // The hook has to run before the early return, since React needs the same hooks in the same
  // order on each render.
  const { isHovered, hoverProps } = useHovered();
  if (!canHover) return null;
  // The overlay itself gets the pointer events, while its content ignores them, so the handlers
  // belong to an area that stays put while the picture fades. The picture is extra, so aria-hidden
  // keeps it from screen readers.
  return (
    <View {...hoverProps} aria-hidden style={styles.overlay}>
      <FadeView show={isHovered} style={styles.content}>
        <ContentfulImage
          baseUrl={source}
          staticBaseUrl={staticSource}
          options={ProductCardConstants.IMAGE_TRANSFORM_CONFIG_CONTENTFUL}
          alt={alt}
          withLoadingSkeleton
          style={styles.picture}
        />
      </FadeView>
    </View>
  );
}

/** Whether a pointer rests on the view that gets these props. A finger doesn't count. */
export function useHovered() {
  const [isHovered, setIsHovered] = useState(false);
  // Touches are dropped on entering and on leaving alike, so a tap neither sets nor clears the
  // flag.
  const follow = (isOver: boolean) => (event: PointerEvent) => {
    if (event.nativeEvent.pointerType !== 'touch') setIsHovered(isOver);
  };
  // Both handlers belong on the same view: entering sets the flag, and only leaving clears it.
  return { isHovered, hoverProps: { onPointerEnter: follow(true), onPointerLeave: follow(false) } };
}

/**
 * The overlay is as high as the card's picture, 343, so the texts below that don't count as
 * hovered. It has the same zIndex as tagBadge: if the two are siblings, the one rendered later
 * lies on top.
 */
const styles = StyleSheet.create({
  badge: {
    width: SIZES[10],
    height: SIZES[10],
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: SIZES[10],
    backgroundColor: OPACITY.DARK_KALE.ALMOST_TRANSPARENT,
    pointerEvents: 'none',
  },
  list: { flexDirection: 'row', flexWrap: 'wrap', rowGap: SIZES[1], columnGap: SIZES[4], marginTop: SIZES[4] },
  lineBreak: { width: '100%' },
  tagBadge: {
    position: 'absolute',
    top: SIZES[6],
    left: SIZES[4],
    zIndex: 1,
    width: 81,
    padding: SIZES[1],
    borderRadius: RADIUS.xxlarge,
    overflow: 'hidden',
    backgroundColor: COLORS.WHITE,
    transform: [{ rotate: '-13deg' }],
  },
  frame: {
    alignItems: 'center',
    justifyContent: 'center',
    padding: SIZES[2],
    borderWidth: 2,
    borderColor: COLORS.KALE,
    borderRadius: RADIUS.xxlarge,
  },
  text: { fontSize: 10, lineHeight: 12, color: COLORS.KALE, textAlign: 'center', textTransform: 'uppercase' },
  overlay: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    zIndex: 1,
    height: ProductCardConstants.IMAGE_SIZE,
    padding: SIZES[2],
  },
  content: { flex: 1, pointerEvents: 'none' },
  picture: { width: '100%', height: '100%', borderRadius: RADIUS.large },
});
