import { IconLink, type IconLinkProps } from '../icons/IconLink';
import { COLORS } from '../theme/colors';
import { SIZES } from '../theme/sizes';

export type ShareIconProps = Omit<IconLinkProps, 'name' | 'onPress' | 'accessibilityLabel'> & {
  /** Without this, the button is left out. */
  onShare?: () => void;
  iconName?: IconLinkProps['name'];
  /** The button's name for the screen reader, as only an icon is drawn. */
  shareBtnLabel?: string;
};

export function ShareIcon({ onShare, iconName = 'IconShare2', shareBtnLabel = 'Share', ...props }: ShareIconProps) {
  if (!onShare) return null;
  return (
    <IconLink
      width={SIZES[6]}
      height={SIZES[6]}
      color={COLORS.KALE}
      testID="product-share"
      {...props}
      name={iconName}
      accessibilityLabel={shareBtnLabel}
      onPress={onShare}
    />
  );
}
