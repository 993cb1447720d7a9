/*
 * Stacks its children with a small gap and lays the account button over their top right corner.
 * The caller supplies the color and the handler, and the label is translated here.
 */
import type { PropsWithChildren } from 'react';
import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';

import { theme } from '@/plinth/theme';

import { HomeHeroCta } from './HomeHeroCta';

type Props = PropsWithChildren<{ iconColor: string; onPressAccount: () => void }>;

/** The round button stands beside the first, small line, so that the headline has the whole width. */
export function HomeHeaderXS({ children, iconColor, onPressAccount }: Props) {
  const { formatMessage } = useIntl();
  return (
    <View style={styles.texts}>
      {children}
      <View style={styles.buttons}>
        <HomeHeroCta
          accessibilityLabel={formatMessage({ id: 'home.account', defaultMessage: 'Open account screen' })}
          iconName="IconAccount"
          color={iconColor}
          onPress={onPressAccount}
        />
      </View>
    </View>
  );
}

/**
 * The button is out of the flow, so it takes no width from the texts. Its negative offsets push it
 * beyond their top and right edges.
 */
const styles = StyleSheet.create({
  texts: { gap: theme.spacing[1] },
  buttons: { position: 'absolute', top: -theme.spacing[3], right: -theme.spacing[2] },
});
