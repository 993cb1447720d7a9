import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { FadeView } from '@/plinth/images';
import { LoadingDots } from '@/plinth/loading';
import { theme } from '@/plinth/theme';

export type FilmStatus = 'loading' | 'ready' | 'failed';

/** Lies over a film until it can be seen. */
export function FilmCover({ status, still }: { status: FilmStatus; still?: ReactNode }) {
  return (
    <FadeView show={status !== 'ready'} style={StyleSheet.absoluteFill}>
      {still}
      {status === 'loading' && (
        <View style={[StyleSheet.absoluteFill, styles.middle]}>
          <LoadingDots color={theme.colors.DARK_KALE} />
        </View>
      )}
    </FadeView>
  );
}

const styles = StyleSheet.create({ middle: { alignItems: 'center', justifyContent: 'center' } });
