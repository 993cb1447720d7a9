/*
 * Lays a second picture over the top of the card and fades it in while the pointer is there. The
 * outer view catches the pointer and the hover state drives the `FadeView` inside it.
 */
import { StyleSheet, View } from 'react-native';

import { ContentfulImage, type ContentfulImageProps } from '../../images/ContentfulImage';
import { FadeView } from '../../images/FadeView';
import { canHover } from '../../theme/canHover';
import { RADIUS } from '../../theme/radius';
import { SIZES } from '../../theme/sizes';
import { ProductCardConstants } from '../productCardConstants';
import { useHovered } from './useHovered';

export type ProductCardV2HoverImageProps = Pick<ContentfulImageProps, 'alt'> & {
  source: string;
  /** A still variant, for pictures that move. */
  staticSource?: string;
};

/** Another picture of the dish, over the first one while a pointer rests there. It loads only then. */
export function ProductCardV2HoverImage({ source, staticSource, alt }: ProductCardV2HoverImageProps) {
  const { isHovered, hoverProps } = useHovered();
  // Comes after the hook, since React needs hooks to run in the same order on every render.
  if (!canHover) return null;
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

/**
 * The overlay has the picture's height and no `bottom`, so the text below doesn't trigger it. Its
 * `zIndex` lets it stand before the main picture in the card and still cover it.
 */
const styles = StyleSheet.create({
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
