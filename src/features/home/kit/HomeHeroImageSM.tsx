import { StyleSheet, View } from 'react-native';

import { theme } from '@/plinth/theme';

import { HeroPicture, type HeroPictureProps } from './HeroPicture';

/** The picture keeps its size on narrower screens and runs out of them on the right. */
export function HomeHeroImageSM({ groundColor, ...picture }: HeroPictureProps & { groundColor: string }) {
  return (
    <View style={[styles.half, { backgroundColor: groundColor }]}>
      <HeroPicture {...picture} style={styles.picture} />
    </View>
  );
}

const styles = StyleSheet.create({
  half: { flex: 1, overflow: 'hidden', borderLeftWidth: 1, borderLeftColor: theme.colors.DARK_KALE },
  picture: { width: '100%', minWidth: 720, height: '100%' },
});
