import { IconLink, type IconLinkProps } from '@/plinth/icons';

export function HeaderButton(props: IconLinkProps) {
  return <IconLink width={36} height={36} iconSize={24} {...props} />;
}
