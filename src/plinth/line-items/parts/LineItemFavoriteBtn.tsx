/*
 * A heart button, filled when the dish is a favorite, with a label that follows the same flag.
 */
import { IconLink, type IconLinkProps } from '../../icons/IconLink';
import { getFavoriteLabel } from '../../products/getFavoriteLabel';
import { COLORS } from '../../theme/colors';
import { SIZES } from '../../theme/sizes';

export type LineItemFavoriteBtnProps = Omit<IconLinkProps, 'name'> & { isActive?: boolean };

export function LineItemFavoriteBtn({ isActive = false, ...props }: LineItemFavoriteBtnProps) {
  // Props override the size, colour and label, but the icon comes last and always follows
  // `isActive`.
  return (
    <IconLink
      width={SIZES[6]}
      height={SIZES[6]}
      color={COLORS.KALE}
      accessibilityLabel={getFavoriteLabel(isActive)}
      testID="product-favorite"
      {...props}
      name={isActive ? 'IconHeartFill' : 'IconHeartStroke'}
    />
  );
}
