/*
 * Draws the button of the not-found page, which leads home unless the caller gives its own action.
 */
import { useRouter } from 'expo-router';
import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';

import { Button } from '@/plinth/buttons';
import { theme } from '@/plinth/theme';

type Props = { btnLabel?: string; onBtnPress?: () => void };

export function NotFoundViewCta({ btnLabel, onBtnPress }: Props) {
  const { formatMessage } = useIntl();
  const router = useRouter();
  // `onBtnPress` replaces the way home and gets no press event. Only a missing `btnLabel` is
  // replaced by the translated text; an empty one stays empty.
  return (
    <View style={styles.frame}>
      <Button
        testID="not-found-view.btn"
        size="large"
        style={styles.button}
        onPress={() => (onBtnPress ? onBtnPress() : router.dismissTo('/'))}
      >
        {btnLabel ?? formatMessage({ id: 'UHRCml', defaultMessage: 'Return home' })}
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({ frame: { marginTop: theme.spacing[8] }, button: { minWidth: 193 } });
