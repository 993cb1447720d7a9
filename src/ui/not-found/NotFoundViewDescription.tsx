/*
 * Draws the explaining text of the not-found page, with a translated default.
 */
import { useIntl } from 'react-intl';
import { StyleSheet } from 'react-native';

import { webOnlyStyles } from '@/device/platform/webOnlyStyles';
import { BodyText, type BodyTextProps } from '@/plinth/text';

type Props = Pick<BodyTextProps, 'sizeMatch'> & { description?: string; alignment?: 'center' | 'left' };

export function NotFoundViewDescription({ description, alignment = 'center', sizeMatch = ['16'] }: Props) {
  const { formatMessage } = useIntl();
  // Only a missing `description` gets the default. An empty string stays, and leaves an empty
  // paragraph.
  return (
    <BodyText sizeMatch={sizeMatch} style={[styles.column, { textAlign: alignment }]}>
      {description ??
        formatMessage({
          id: 'k972Uv',
          defaultMessage: 'We ran into an issue. Let’s get you back to the good stuff.',
        })}
    </BodyText>
  );
}

/**
 * The width limit keeps lines readable on wide screens. `balance` is a CSS value that evens out
 * the lengths of the lines, so it goes through the helper for the web.
 */
const styles = StyleSheet.create({ column: { maxWidth: 560, ...webOnlyStyles({ textWrap: 'balance' }) } });
