import { StyleSheet } from 'react-native';

import { COLORS } from '../theme/colors';
import { NoticeBannerStrip, type NoticeBannerStripProps } from './NoticeBannerStrip';
import { type NoticeBannerPalette, noticeBannerPalettes } from './noticeBannerStyles';

export type FixedNoticeBannerProps = Pick<NoticeBannerStripProps, 'text' | 'highlights' | 'padding'> & {
  palette?: NoticeBannerPalette;
};

/** A banner that is a fixed part of its screen. */
export function FixedNoticeBanner({ palette, ...props }: FixedNoticeBannerProps) {
  return (
    <NoticeBannerStrip
      {...props}
      style={[styles.borders, palette && { backgroundColor: noticeBannerPalettes[palette] }]}
    />
  );
}

const styles = StyleSheet.create({
  borders: { borderTopWidth: 1, borderBottomWidth: 1, borderColor: COLORS.GREEN_1 },
});
