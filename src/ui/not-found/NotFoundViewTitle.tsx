import { useIntl } from 'react-intl';

import { DisplayText, type DisplayTextProps } from '@/plinth/text';
import { theme } from '@/plinth/theme';

type Props = Pick<DisplayTextProps, 'sizeMatch'> & { title?: string; alignment?: 'center' | 'left' };

export function NotFoundViewTitle({ title, alignment = 'center', sizeMatch = ['24', '32', '40', '40'] }: Props) {
  const { formatMessage } = useIntl();
  return (
    <DisplayText
      role="heading"
      aria-level={1}
      sizeMatch={sizeMatch}
      style={{ marginVertical: theme.spacing[4], textAlign: alignment }}
    >
      {title ?? formatMessage({ id: 'BnnUyl', defaultMessage: 'Oops! Nothing to see here.' })}
    </DisplayText>
  );
}
