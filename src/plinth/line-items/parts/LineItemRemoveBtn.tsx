/*
 * Shows a trash icon that hands its own `productId` to the handler, so one handler can serve many
 * rows. The other props are spread first, so they can't replace the icon, its size or its colour.
 */
import { IconLink, type IconLinkProps } from '../../icons/IconLink';
import { COLORS } from '../../theme/colors';

export type LineItemRemoveBtnProps = Pick<IconLinkProps, 'accessibilityLabel' | 'disabled' | 'testID'> & {
  productId: string;
  onPress: (productId: string) => void;
};

export function LineItemRemoveBtn({
  productId,
  accessibilityLabel = 'Remove',
  onPress,
  ...props
}: LineItemRemoveBtnProps) {
  return (
    <IconLink
      {...props}
      name="IconBadgeTrash"
      iconSize={32}
      color={COLORS.KALE}
      accessibilityLabel={accessibilityLabel}
      onPress={() => onPress(productId)}
    />
  );
}
