import { useIntl } from 'react-intl';

import { Button, type ButtonProps } from '@/plinth/buttons';

export function MenuHeaderChangeLocationButton(props: ButtonProps) {
  const { formatMessage } = useIntl();
  return (
    <Button palette="kaleLightest" size="small" {...props}>
      {formatMessage({ id: 'xJLEM5', defaultMessage: 'Change location' })}
    </Button>
  );
}
