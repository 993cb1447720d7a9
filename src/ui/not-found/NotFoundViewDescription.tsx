import { useIntl } from 'react-intl';

import { BodyText, type BodyTextProps } from '@/plinth/text';
import { useResponsive } from '@/plinth/theme';

type Props = Pick<BodyTextProps, 'sizeMatch'> & { description?: string; alignment?: 'center' | 'left' };

export function NotFoundViewDescription({ description, alignment = 'left', sizeMatch = ['16'] }: Props) {
  const { formatMessage } = useIntl();
  // On a phone its edges line up with those of the title.
  const maxWidth = useResponsive().match([320, 560]);
  return (
    <BodyText sizeMatch={sizeMatch} style={{ maxWidth, textAlign: alignment }}>
      {description ??
        formatMessage({
          id: 'k972Uv',
          defaultMessage: 'We ran into an issue. Let’s get you back to the good stuff.',
        })}
    </BodyText>
  );
}
