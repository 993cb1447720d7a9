/*
 * Draws the dialog's button with a fixed, translated label. Callers can override palette and size,
 * because their props are spread after the defaults, and their style is laid over the pill's.
 */
import { useIntl } from 'react-intl';
import { StyleSheet } from 'react-native';

import { Button, type ButtonProps } from '@/plinth/buttons';
import { BodyText } from '@/plinth/text';

export function MenuOnlineOrderingUnavailableButton({ style, ...props }: Omit<ButtonProps, 'children'>) {
  const { formatMessage } = useIntl();
  return (
    <Button palette="kale" size="large" {...props} style={[styles.pill, style]}>
      <BodyText sizeMatch={['18']}>{formatMessage({ id: 'b7TxFV', defaultMessage: 'View other locations' })}</BodyText>
    </Button>
  );
}

const styles = StyleSheet.create({ pill: { width: 285, maxWidth: '100%' } });
