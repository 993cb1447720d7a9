/*
 * Draws the same hexagon outline twice: a steady one, and a second one in another colour that
 * pulses on top of it. The caller's delay shifts both, so several outlines with different delays
 * light up one after the other.
 */
import { StyleSheet } from 'react-native';

import { ArtworkView } from '@/plinth/icons/ArtworkView';
import { theme } from '@/plinth/theme';

import { hexagon } from './brandArtwork';
import { fadeIn } from './fadeIn';
import { MovingView } from './MovingView';

/**
 * Copies each path before adding the line width, so the shared hexagon stays as it is for its
 * other users.
 */
const outline = { grid: hexagon.grid, paths: hexagon.paths.map((path) => ({ ...path, lineWidth: 1 })) };

type HexagonOutlineProps = {
  size: number;
  /** In ms. */
  delay: number;
};

/** A wave around the brand's mark that lights up again and again. */
export function HexagonOutline({ size, delay }: HexagonOutlineProps) {
  // Filling backwards keeps the upper outline hidden until its delay is over. All outlines take
  // equally long for a pulse, so they keep their distance in time.
  const pulse = {
    animationName: { from: { opacity: 0 }, to: { opacity: 1 } },
    animationDuration: 1500,
    animationDelay: delay + 1000,
    animationTimingFunction: 'ease-in-out',
    animationIterationCount: 'infinite',
    animationDirection: 'alternate',
    animationFillMode: 'backwards',
  } as const;
  // The larger the outline is drawn, the thinner its stroke in grid units, which keeps the lines
  // equally thick on screen.
  const strokeWidth = (1.5 * hexagon.grid[0]) / size;
  return (
    <MovingView motion={fadeIn(500, delay)} style={styles.layer}>
      <ArtworkView artwork={outline} tint={theme.colors.SPINACH} strokeWidth={strokeWidth} width={size} height={size} />
      <MovingView motion={pulse} style={styles.layer}>
        <ArtworkView artwork={outline} tint={theme.colors.LIME} strokeWidth={strokeWidth} width={size} height={size} />
      </MovingView>
    </MovingView>
  );
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
