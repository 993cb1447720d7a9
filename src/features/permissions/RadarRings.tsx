import { StyleSheet } from 'react-native';

import { theme } from '@/plinth/theme';

import { MovingView } from './MovingView';

const CYCLE = 3000;
const SMALLEST = 60;
const LARGEST = 288;

const toPercent = (time: number) => `${(100 * time) / CYCLE}%` as const;

/** They light up one after the other, from the inside out, and vanish together. */
const rings = [0, 1, 2, 3, 4].map((index) => {
  const size = SMALLEST * (LARGEST / SMALLEST) ** (index / 4);
  return {
    box: { width: size, height: size, borderRadius: size, marginLeft: -size / 2, marginTop: -size / 2 },
    motion: {
      animationName: {
        from: { opacity: 0 },
        [toPercent(400 * index)]: { opacity: 0 },
        [toPercent(400 * (index + 1))]: { opacity: 1 },
        [toPercent(2000)]: { opacity: 1 },
        [toPercent(2500)]: { opacity: 0 },
        to: { opacity: 0 },
      },
      animationDuration: CYCLE,
      animationDelay: 1850,
      animationTimingFunction: 'linear',
      animationIterationCount: 'infinite',
      animationFillMode: 'backwards',
    },
  } as const;
});

/** A call that goes out from the point where they are placed. */
export function RadarRings() {
  return rings.map(({ box, motion }) => <MovingView key={box.width} motion={motion} style={[styles.ring, box]} />);
}

const styles = StyleSheet.create({
  ring: { position: 'absolute', borderWidth: 1, borderColor: theme.colors.LIME },
});
