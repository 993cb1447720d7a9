/*
 * Draws the main heading of the not-found page, with a translated default.
 */
import { useIntl } from 'react-intl';
import { StyleSheet } from 'react-native';

import { webOnlyStyles } from '@/device/platform/webOnlyStyles';
import { DisplayText, type DisplayTextProps } from '@/plinth/text';
import { theme } from '@/plinth/theme';

type Props = Pick<DisplayTextProps, 'sizeMatch'> & { title?: string; alignment?: 'center' | 'left' };

export function NotFoundViewTitle({ title, alignment = 'center', sizeMatch = ['24', '32', '40', '40'] }: Props) {
  const { formatMessage } = useIntl();
  // The role and level make this text the page's top heading for screen readers, which its size
  // alone wouldn't tell them. As with the description, an empty `title` stays empty.
  return (
    <DisplayText role="heading" aria-level={1} sizeMatch={sizeMatch} style={[styles.title, { textAlign: alignment }]}>
      {title ?? formatMessage({ id: 'BnnUyl', defaultMessage: 'Oops! Nothing to see here.' })}
    </DisplayText>
  );
}

const styles = StyleSheet.create({
  title: { marginVertical: theme.spacing[4], ...webOnlyStyles({ textWrap: 'balance' }) },
});
