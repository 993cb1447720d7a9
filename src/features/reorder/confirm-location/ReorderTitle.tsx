/*
 * Renders the heading of the location step, with the order type put into its message as `channel`.
 * On an XS screen it is the first-level heading, in the smaller type of a header.
 */
import { useIntl } from 'react-intl';
import { StyleSheet } from 'react-native';

import { DisplayText } from '@/plinth/text';
import { useResponsive } from '@/plinth/theme';

import { reorderMessages } from '../reorderMessages';

export function ReorderTitle({ orderType }: { orderType: string }) {
  const { formatMessage } = useIntl();
  const { isXS } = useResponsive().currentBreakpoint;
  return (
    <DisplayText size={4} role="heading" aria-level={isXS ? 1 : 2} style={isXS && styles.inHeader}>
      {formatMessage(reorderMessages.reorderConfirmLocation, { channel: orderType })}
    </DisplayText>
  );
}

const styles = StyleSheet.create({ inHeader: { fontSize: 18, lineHeight: 22 } });
