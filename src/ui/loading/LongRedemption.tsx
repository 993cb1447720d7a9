import { useIntl } from 'react-intl';
import { StyleSheet } from 'react-native';

import { webOnlyStyles } from '@/device/platform/platform';
import { BodyText } from '@/plinth/text';
import { theme } from '@/plinth/theme';

import { useIsLong } from './LongWait';

/** Tells a guest whose gift card takes long that the app is still asking. Until then, it needs no space. */
export function LongRedemption({ isRedeeming }: { isRedeeming: boolean }) {
  const { formatMessage } = useIntl();
  const isLong = useIsLong(isRedeeming);

  const text = {
    id: 'gift-card.stillRedeeming',
    defaultMessage: 'Your gift card is still being redeemed. This can take a minute.',
  };
  return (
    <BodyText role="status" sizeMatch={['16']} style={isLong && styles.text}>
      {isLong && formatMessage(text)}
    </BodyText>
  );
}

const styles = StyleSheet.create({
  text: { paddingTop: theme.spacing[4], textAlign: 'center', ...webOnlyStyles({ textWrap: 'balance' }) },
});
