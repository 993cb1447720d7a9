import { useEffect, useState } from 'react';
import { useIntl } from 'react-intl';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { webOnlyStyles } from '@/device/platform/platform';
import { Button } from '@/plinth/buttons';
import { BodyText } from '@/plinth/text';
import { theme } from '@/plinth/theme';

/** Within this time, most waits are over. */
const PATIENCE_MS = 5_000;

/** How long the button shows that it was pressed. The next attempt mostly ends sooner. */
const ATTEMPT_MS = 1_500;

/** Whether a wait is taking long, so that the guest should hear about it. */
export function useIsLong(isWaiting = true): boolean {
  const [isLong, setIsLong] = useState(false);
  useEffect(() => {
    if (!isWaiting) return;
    const timer = setTimeout(() => setIsLong(true), PATIENCE_MS);
    return () => {
      clearTimeout(timer);
      setIsLong(false);
    };
  }, [isWaiting]);
  return isLong;
}

interface Props {
  /** Says what can't be reached. */
  text: string;
  onRetry: () => void;
  style?: StyleProp<ViewStyle>;
}

/** Appears when something has been loading for long, and lets the guest try again. */
export function LongWait({ text, onRetry, style }: Props) {
  const { formatMessage } = useIntl();
  const isLong = useIsLong();
  const [isTrying, setIsTrying] = useState(false);

  useEffect(() => {
    if (!isTrying) return;
    const timer = setTimeout(() => setIsTrying(false), ATTEMPT_MS);
    return () => clearTimeout(timer);
  }, [isTrying]);

  const retry = () => {
    setIsTrying(true);
    onRetry();
  };

  if (!isLong) return null;
  return (
    <View style={[styles.notice, style]}>
      <BodyText sizeMatch={['16']} style={styles.text}>
        {text}
      </BodyText>
      <Button size="large" palette="secondary" isLoading={isTrying} onPress={retry}>
        {formatMessage({ id: 'loading.retry', defaultMessage: 'Try again' })}
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({
  notice: { alignItems: 'center', gap: theme.spacing[4], padding: theme.spacing[6] },
  text: { textAlign: 'center', ...webOnlyStyles({ textWrap: 'balance' }) },
});
