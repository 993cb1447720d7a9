import { useIntl } from 'react-intl';
import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';

import { Button, type ButtonProps } from '@/plinth/buttons';
import { TextLink } from '@/plinth/links';
import { theme, useResponsive } from '@/plinth/theme';

const messages = {
  viewHistory: { id: 'CqDvx3', defaultMessage: 'View history' },
  historyAndFaq: { id: 'EbZcPb', defaultMessage: 'Points History + FAQ' },
  openHistory: { id: 'nGgP59', defaultMessage: 'Open points history screen' },
};

interface LinkProps {
  style?: StyleProp<TextStyle>;
  onPress: () => void;
}

export function LoyaltyPointsHistoryCtaLink({ style, onPress }: LinkProps) {
  const { formatMessage } = useIntl();
  const { isXS } = useResponsive().currentBreakpoint;
  return (
    <TextLink
      accessibilityRole="button"
      accessibilityLabel={formatMessage(messages.openHistory)}
      sizeMatch={['14']}
      style={style}
      onPress={onPress}
    >
      {formatMessage(isXS ? messages.viewHistory : messages.historyAndFaq)}
    </TextLink>
  );
}

/** The link to the history, as a button. */
export function LoyaltyPointsHistoryCtaButton({
  palette = 'secondary',
  onPress,
}: Pick<ButtonProps, 'palette'> & Pick<LinkProps, 'onPress'>) {
  const { formatMessage } = useIntl();
  const { isXS } = useResponsive().currentBreakpoint;
  return (
    <Button
      size="large"
      palette={palette}
      accessibilityLabel={formatMessage(messages.openHistory)}
      style={styles.button}
      onPress={onPress}
    >
      {formatMessage(isXS ? messages.viewHistory : messages.historyAndFaq)}
    </Button>
  );
}

const styles = StyleSheet.create({ button: { minHeight: 64, paddingHorizontal: theme.spacing[8] } });
