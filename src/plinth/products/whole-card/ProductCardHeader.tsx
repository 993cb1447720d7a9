/*
 * Lays a dish's picture out under a row that holds an optional label on the left and a heart on
 * the right. The favourite state belongs to the caller: `favorited` picks the filled or the
 * stroked heart, and a press only calls `onFavorite`.
 */
import { StyleSheet, View } from 'react-native';

import { TagLabel } from '../../buttons/TagLabel';
import { IconLink } from '../../icons/IconLink';
import { COLORS } from '../../theme/colors';
import { SIZES } from '../../theme/sizes';
import { ProductCardImage } from './ProductCardImage';

export type ProductCardHeaderProps = {
  name: string;
  slug: string;
  label?: string;
  cloudinaryImageSrc?: string;
  favorited?: boolean;
  /**
   * Only switches the label to another palette. The heart still takes presses.
   */
  isDisabled?: boolean;
  /**
   * Without it no heart is drawn.
   */
  onFavorite?: () => void;
};

/** The picture, with the label and the heart over it. */
export function ProductCardHeader({
  name,
  slug,
  label,
  cloudinaryImageSrc = '',
  favorited = false,
  isDisabled = false,
  onFavorite,
}: ProductCardHeaderProps) {
  return (
    <View style={styles.header}>
      <View style={styles.row}>
        {label ? (
          <View style={styles.label}>
            <TagLabel size={3} palette={isDisabled ? 'tertiary' : 'primary'}>
              {label}
            </TagLabel>
          </View>
        ) : null}
        {onFavorite && (
          <IconLink
            name={favorited ? 'IconHeartFill' : 'IconHeartStroke'}
            color={COLORS.KALE}
            width={SIZES[6]}
            height={SIZES[6]}
            accessibilityLabel="favorite product"
            testID={`${slug}-product-favorite`}
            onPress={onFavorite}
          />
        )}
      </View>
      <View style={styles.picture}>
        <ProductCardImage baseUrl={cloudinaryImageSrc} aria-label={name} />
      </View>
    </View>
  );
}

/**
 * With 'box-none' the header and the row let presses pass but their children can still take them,
 * so the heart works while the rest goes through. `zIndex` keeps the row above the picture, which
 * is rendered after it.
 */
const styles = StyleSheet.create({
  header: { width: '100%', alignItems: 'center', marginBottom: SIZES[4], pointerEvents: 'box-none' },
  row: { width: '100%', flexDirection: 'row', justifyContent: 'flex-end', zIndex: 1, pointerEvents: 'box-none' },
  label: { position: 'absolute', top: 0, left: 0, pointerEvents: 'none' },
  picture: { width: '100%', pointerEvents: 'none' },
});
