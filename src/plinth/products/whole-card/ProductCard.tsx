import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { slugify } from '@/common/text/slugify';

import { TagLabel } from '../../buttons/TagLabel';
import { Card, type CardProps } from '../../cards/Card';
import { focusRing } from '../../theme/focusRing';
import { OPACITY } from '../../theme/opacity';
import { RADIUS } from '../../theme/radius';
import { SIZES } from '../../theme/sizes';
import { useResponsive } from '../../theme/useResponsive';
import { ShareIcon } from '../ShareIcon';
import { getPriceTag } from './getPriceTag';
import { ProductCardHeader, type ProductCardHeaderProps } from './ProductCardHeader';
import { ProductCardTexts, type ProductCardTextsProps } from './ProductCardTexts';

export type ProductCardProps = Omit<ProductCardHeaderProps, 'slug'> &
  Omit<ProductCardTextsProps, 'slug'> &
  Pick<CardProps, 'accessibilityLabel' | 'accessibilityHint' | 'accessibilityRole'> & {
    /** Both come as they are to be shown. */
    price?: string;
    calories?: string;
    FooterElement?: ReactNode;
    onCardPress?: () => void;
    onShare?: () => void;
  };

/** A dish's card in one piece. */
export function ProductCard({
  name,
  label,
  cloudinaryImageSrc,
  favorited,
  isDisabled = false,
  price,
  calories,
  FooterElement,
  accessibilityRole = 'button',
  accessibilityLabel = name,
  accessibilityHint,
  onCardPress,
  onFavorite,
  onShare,
  ...texts
}: ProductCardProps) {
  const padding = useResponsive().match([SIZES[4], SIZES[6]]);
  const slug = slugify(name);
  const priceTag = getPriceTag(price, calories);
  return (
    <View testID={`${slug}-product-card`} style={styles.cell}>
      <Card disabled={isDisabled} hasHoverState={Boolean(onCardPress) && !isDisabled} style={{ padding }}>
        {/* Lies under the card's content: a button can't hold the heart and the share button. */}
        <Pressable
          {...{ accessibilityRole, accessibilityLabel, accessibilityHint }}
          testID={`${slug}-product-card-pressable`}
          disabled={isDisabled || !onCardPress}
          onPress={onCardPress}
          style={({ pressed }) => [StyleSheet.absoluteFill, styles.target, pressed && styles.pressed]}
        />
        <ProductCardHeader {...{ name, slug, label, cloudinaryImageSrc, favorited, isDisabled, onFavorite }} />
        <ProductCardTexts {...texts} name={name} slug={slug} />
        <View style={styles.footer}>
          {priceTag ? (
            <TagLabel size={2} palette="secondary" testID="product-price">
              {priceTag}
            </TagLabel>
          ) : null}
          <View style={styles.end}>
            <ShareIcon onShare={onShare} />
          </View>
        </View>
        {FooterElement}
      </Card>
    </View>
  );
}

const styles = StyleSheet.create({
  cell: { position: 'relative', flexGrow: 1 },
  target: { borderRadius: RADIUS.medium, ...focusRing },
  pressed: { backgroundColor: OPACITY.DARK_KALE.ALMOST_TRANSPARENT },
  footer: {
    width: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    marginTop: 'auto',
    paddingTop: SIZES[4],
    pointerEvents: 'box-none',
  },
  end: { marginLeft: 'auto', pointerEvents: 'box-none' },
});
