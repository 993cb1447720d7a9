/*
 * Holds the text and picture parts that a line item is put together from. They keep no state: each
 * draws what its props say, and the thumbnail also follows the screen's width. The product's slug
 * goes only into test IDs and is never shown.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import emptyPlate from '../../illustrations/pictures/Illus-Empty_2.png';
import { FallbackImage } from '../../images/FallbackImage';
import { BodyText } from '../../text/texts';
import { SIZES } from '../../theme/sizes';
import { useResponsive } from '../../theme/useResponsive';

type LineItemDescriptionProps = { productSlug: string; selectable?: boolean; children: ReactNode };

export function LineItemDescription({ productSlug, selectable, children }: LineItemDescriptionProps) {
  return (
    <BodyText size={4} selectable={selectable} testID={`ot-line-item-card-description-${productSlug}`}>
      {children}
    </BodyText>
  );
}

export type LineItemHeaderProps = { productSlug: string; productName: string };

/**
 * The name can be selected here, as nothing in this header reacts to a press.
 */
export function LineItemHeader({ productSlug, productName }: LineItemHeaderProps) {
  return (
    <View style={styles.box}>
      <BodyText size={4} bold numberOfLines={2} selectable testID={`ot-line-item-card-product-name-${productSlug}`}>
        {productName}
      </BodyText>
    </View>
  );
}

export function LineItemPrice({ price }: { price: string }) {
  return (
    <BodyText size={4} style={{ paddingLeft: SIZES[2] }}>
      {price}
    </BodyText>
  );
}

/** The side of the picture on phones and on wider screens. */
export const THUMBNAIL_SIZE_XS = 80;

export const THUMBNAIL_SIZE_SM = 120;

export function LineItemThumbnail({ cloudinaryImageUrl }: { cloudinaryImageUrl: string }) {
  // One number sets both the width asked of the picture service and the sides of the box. A phone
  // asks for a picture 80 wide and draws it in 80 by 80.
  const size = useResponsive().match([THUMBNAIL_SIZE_XS, THUMBNAIL_SIZE_SM]);
  return (
    <FallbackImage
      baseUrl={cloudinaryImageUrl}
      defaultImage={emptyPlate}
      cloudinaryConfig={[{ crop: 'crop', height: 0.6, width: 0.4 }, { width: size }]}
      resizeMode="contain"
      style={{ width: size, height: size, marginTop: SIZES[1] }}
    />
  );
}

/**
 * `flex-start` keeps the box as narrow as its name, and `maxWidth` keeps a long name from running
 * out of the parent.
 */
const styles = StyleSheet.create({ box: { alignSelf: 'flex-start', maxWidth: '100%', paddingBottom: SIZES[1] } });
