import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

import { TRANSITIONS } from '../theme/transitions';
import { ContentfulImage } from './ContentfulImage';
import { FadeView } from './FadeView';

export type BrandIconProps = {
  /** The picture's address at the content service. */
  src: string;
  alt?: string;
  size?: number;
  style?: StyleProp<ViewStyle>;
};

/** The brand's picture in place of an icon. */
export function BrandIcon({ src, alt, size = 34, style }: BrandIconProps) {
  const box = { width: size, height: size };
  // Brand marks have fine lines: half as many pixels again keep them clean.
  const options = { fm: 'webp', w: 1.5 * size, h: 1.5 * size };
  return (
    <FadeView show duration={TRANSITIONS.short} style={[styles.frame, box, style]}>
      <ContentfulImage baseUrl={src} options={options} alt={alt} contentFit="contain" style={box} />
    </FadeView>
  );
}

const styles = StyleSheet.create({
  frame: { alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' },
});
