import { useIntl } from 'react-intl';

import { Button, type ButtonProps } from '@/plinth/buttons';

export function MenuHeaderMoreInfoButton(props: ButtonProps) {
  const { formatMessage } = useIntl();
  return (
    <Button palette="muted" size="small" {...props}>
      {formatMessage({ id: '3QC01I', defaultMessage: 'More info' })}
    </Button>
  );
}
