import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { HeroPicture, type HeroPictureProps } from './HeroPicture';

type Props = PropsWithChildren<HeroPictureProps & { groundColor: string }>;

/**
 * The upper two fifths of the picture are free, and lie behind the children: what it shows always begins right below
 * them, however much room they take.
 */
export function HomeHeroImageXS({ children, groundColor, ...picture }: Props) {
  return (
    <View style={[styles.hero, { backgroundColor: groundColor }]}>
      <SafeAreaView edges={['top']} style={styles.texts}>
        {children}
      </SafeAreaView>
      <HeroPicture {...picture} contentPosition="top" style={styles.picture} />
    </View>
  );
}

const styles = StyleSheet.create({
  hero: { flexGrow: 1, minHeight: 440, overflow: 'hidden' },
  texts: { zIndex: 1 },
  // In shares of the width, like all margins.
  picture: { flexGrow: 1, marginTop: '-88%' },
});
