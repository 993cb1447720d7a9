import { useIntl } from 'react-intl';

import { IconLink, type IconLinkProps } from '@/plinth/icons';

import { MORE_INFO_MODAL_HEADER_ICON_SIZE } from './MORE_INFO_MODAL_HEADER_ICON_SIZE';

export function MenuMoreInfoModalCloseButton(props: Omit<IconLinkProps, 'name'>) {
  const { formatMessage } = useIntl();
  return (
    <IconLink
      palette="muted"
      width={MORE_INFO_MODAL_HEADER_ICON_SIZE}
      height={MORE_INFO_MODAL_HEADER_ICON_SIZE}
      accessibilityLabel={formatMessage({ id: 'nbY4/q', defaultMessage: 'Close modal' })}
      {...props}
      name="IconClose"
    />
  );
}
