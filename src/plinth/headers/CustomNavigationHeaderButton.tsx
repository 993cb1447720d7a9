/*
 * Puts an icon link into the header item that holds it at the left or right side.
 */
import { IconLink, type IconLinkProps } from '../icons/IconLink';
import { CustomNavigationHeaderItem } from './CustomNavigationHeaderItem';

export type CustomNavigationHeaderButtonProps = IconLinkProps;

function HeaderIcon(props: IconLinkProps) {
  // The defaults stand before the spread, so a button can replace its palette, icon size or touch
  // area.
  return <IconLink palette="muted" iconSize={24} width={36} height={36} {...props} />;
}

export const CustomNavigationHeaderButton = {
  Left: (props: IconLinkProps) => (
    <CustomNavigationHeaderItem.Left>
      <HeaderIcon {...props} />
    </CustomNavigationHeaderItem.Left>
  ),
  Right: (props: IconLinkProps) => (
    <CustomNavigationHeaderItem.Right>
      <HeaderIcon {...props} />
    </CustomNavigationHeaderItem.Right>
  ),
};
