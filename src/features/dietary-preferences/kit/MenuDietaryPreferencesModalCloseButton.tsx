import { useIntl } from 'react-intl';

import { IconLink, type IconLinkProps } from '@/plinth/icons';

export function MenuDietaryPreferencesModalCloseButton({ style, ...props }: Omit<IconLinkProps, 'name'>) {
  const { formatMessage } = useIntl();
  return (
    <IconLink
      accessibilityLabel={formatMessage({ id: 'sFmkk6', defaultMessage: 'Close dietary preferences modal' })}
      palette="muted"
      width={40}
      height={40}
      {...props}
      name="IconClose"
      style={[{ alignSelf: 'flex-end' }, style]}
    />
  );
}
