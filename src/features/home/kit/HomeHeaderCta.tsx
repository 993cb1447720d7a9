import { type Href, useRouter } from 'expo-router';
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
  const router = useRouter();
  const { match } = useResponsive();
  const openLink = () => {
    onPressCta();
    if (deepLink) router.navigate(deepLink as Href);
  };
  return (
    <View style={[styles.place, { marginTop: match([near, near, near, far]) }]}>
      <Button role={deepLink ? 'link' : 'button'} palette={palette} size="large-wide" onPress={openLink}>
        {children}
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({ place: { alignSelf: 'flex-start' } });
