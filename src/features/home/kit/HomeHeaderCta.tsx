import { type Href, Link } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import { Button, type ButtonPalette } from '@/plinth/buttons';
import { theme, useResponsive } from '@/plinth/theme';

type Props = {
  children: string;
  palette?: ButtonPalette;
  /** Without a path, a press does no more than what `onPressCta` does. */
  deepLink?: string;
  onPressCta: () => void;
};

const { 6: near, 12: far } = theme.spacing;

/** The way into ordering. The larger the headline, the more room it needs below. */
export function HomeHeaderCta({ children, palette, deepLink, onPressCta }: Props) {
  const { match } = useResponsive();
  const button = (
    <Button palette={palette} size="large-wide" onPress={onPressCta}>
      {children}
    </Button>
  );
  return (
    <View style={[styles.place, { marginTop: match([near, near, near, far]) }]}>
      {deepLink ? (
        <Link href={deepLink as Href} asChild>
          {button}
        </Link>
      ) : (
        button
      )}
    </View>
  );
}

const styles = StyleSheet.create({ place: { alignSelf: 'flex-start' } });
