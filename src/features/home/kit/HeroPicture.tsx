/*
 * Draws a picture that fills its box, and tells the box when to move. `hasArrived` starts as
 * false, `onLoad` makes it true, and SettlingView waits for that before it starts its motion.
 */
import { useState } from 'react';
import { StyleSheet, type ViewProps } from 'react-native';

import { Image, type ImageProps } from '@/plinth/images';

import { SettlingView } from './SettlingView';

export type HeroPictureProps = Omit<ViewProps, 'children' | 'style'> & {
  imageUrl: ImageProps['source'];
  imageA11yLabel: string;
};

type Props = HeroPictureProps & Pick<ImageProps, 'contentPosition'> & Pick<ViewProps, 'style'>;

/** The picture fades in and settles into place once it has loaded. */
export function HeroPicture({ imageUrl, imageA11yLabel, contentPosition, style, ...props }: Props) {
  // Nothing sets this back to false, so a new `imageUrl` in the same instance fades in but doesn't
  // settle again.
  const [hasArrived, setHasArrived] = useState(false);
  return (
    <SettlingView {...props} hasArrived={hasArrived} style={[styles.box, style]}>
      <Image
        source={imageUrl}
        alt={imageA11yLabel}
        contentPosition={contentPosition}
        priority="high"
        transition={500}
        onLoad={() => setHasArrived(true)}
        style={StyleSheet.absoluteFill}
      />
    </SettlingView>
  );
}

/**
 * Touches pass through the picture to whatever lies behind it.
 */
const styles = StyleSheet.create({ box: { pointerEvents: 'none' } });
