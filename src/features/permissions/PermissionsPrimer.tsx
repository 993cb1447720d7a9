/*
 * Shows one question at a time under an animated picture. The push primer's active flag alone
 * chooses the phase: while it is set, the app icon and the push question are shown, and afterwards
 * the brand's mark and the location question. The picture stays mounted across this change, so its
 * hexagon turns and shrinks into the new place, while the question is replaced. The animations are
 * timed by delays in ms that are tuned to each other, so a change to one can call for changes to
 * others.
 */
import { StatusBar } from 'expo-status-bar';
import { ScrollView, StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';

import type { PermissionPrimer } from '@/domain/permissions/permissionPrimers';
import { ArtworkView } from '@/plinth/icons/ArtworkView';
import { IllusBowlFull } from '@/plinth/illustrations';
import { Image } from '@/plinth/images';
import { useReduceMotionStatus } from '@/plinth/loading';
import { theme } from '@/plinth/theme';

import { fadeIn, MovingView } from './MovingView';
import { locationMessages, pushMessages } from './messages';
import { PrimerQuestion } from './PrimerQuestion';

const brandArtworkOutline =
  'M70 2.4a18 18 0 0 1 18 0l61 35.5a18 18 0 0 1 9 15.6v71.1a18 18 0 0 1-9 15.5l-61 35.5a18 18 0 0 1-18 0l-61-35.5a18 18 0 0 1-9-15.5v-71.1a18 18 0 0 1 9-15.6z';

const bowl =
  'M123.9 92.5a45 45 0 0 1-89.8 0h19.5a25.7 25.7 0 0 0 50.8 0zm-89.8-7a45 45 0 0 1 40.7-41.3 34 34 0 0 1-40.7 41.3zm89.8 0a45 45 0 0 0-40.7-41.3 34 34 0 0 0 40.7 41.3z';

/**
 * Width and height of the space in which the paths' coordinates are given. The shapes share it, so
 * they line up when drawn at the same size.
 */
const grid = [158, 178] as const;

const hexagon = { grid, paths: [{ d: brandArtworkOutline }] };

/** The brand's mark: a bowl with two leaves on a hexagon. */
const mark = { grid, paths: [{ d: brandArtworkOutline }, { d: bowl, color: theme.colors.KALE }] };

type PermissionsPrimerProps = {
  pushPrimer: PermissionPrimer;
  locationPrimer: PermissionPrimer;
};

/** Shows the primers that are due before the device's own prompts: for push notifications, then for the location. */
export function PermissionsPrimer({ pushPrimer, locationPrimer }: PermissionsPrimerProps) {
  // Push comes first even if both are due. If only the location is due, this is false from the
  // start. The two questions below have different keys, so React mounts the second one anew and
  // its fade runs again.
  const isPushPhase = pushPrimer.isPrimerActive;
  return (
    <MovingView role="main" motion={fadeIn(theme.transitions.long)} style={styles.page}>
      <StatusBar style="light" />
      <ScrollView bounces={false} contentContainerStyle={styles.content}>
        <PrimerPicture isPushPhase={isPushPhase} />
        {isPushPhase ? (
          <PrimerQuestion key="push" primer={pushPrimer} messages={pushMessages} />
        ) : (
          <PrimerQuestion key="location" primer={locationPrimer} messages={locationMessages} />
        )}
      </ScrollView>
    </MovingView>
  );
}

/**
 * The size in the layout, which is the same in both phases. The styles scale it to 390 for the
 * push phase (0.65) and to 180 for the location phase (0.3), which fits inside the smallest
 * outline of 240.
 */
const HEXAGON_SIZE = 600;

/** The picture for the question: the app's icon with a notification, or the brand's mark as a beacon. */
function PrimerPicture({ isPushPhase }: { isPushPhase: boolean }) {
  // The hexagon is a plain animated view with a transition, so the check that MovingView makes for
  // its motion has to be made here too. With less motion, the hexagon changes its place at once.
  const isStill = useReduceMotionStatus() === 'enabled';
  return (
    <View aria-hidden style={styles.area}>
      {!isPushPhase && (
        <>
          <HexagonOutline size={360} delay={900} />
          <HexagonOutline size={300} delay={600} />
          <HexagonOutline size={240} delay={300} />
        </>
      )}
      <View style={styles.layer}>
        <Animated.View style={[isPushPhase ? styles.largeHexagon : styles.smallHexagon, !isStill && styles.moving]}>
          <ArtworkView artwork={hexagon} tint={theme.colors.SPINACH} width={HEXAGON_SIZE} height={HEXAGON_SIZE} />
          {!isPushPhase && (
            <MovingView motion={fadeIn(500, 400)} style={styles.layer}>
              <ArtworkView artwork={mark} tint={theme.colors.LIME} width={HEXAGON_SIZE} height={HEXAGON_SIZE} />
            </MovingView>
          )}
        </Animated.View>
      </View>
      {isPushPhase && <AppIcon />}
    </View>
  );
}

/**
 * The paths are copied, so the filled hexagon above doesn't get a line width.
 */
const outline = { grid: hexagon.grid, paths: hexagon.paths.map((path) => ({ ...path, lineWidth: 1 })) };

type HexagonOutlineProps = {
  size: number;
  /** In ms. */
  delay: number;
};

/** A wave around the brand's mark, which appears again and again. */
function HexagonOutline({ size, delay }: HexagonOutlineProps) {
  // Fades in and out in 1500 ms each. With a delay of 300, the steady outline is complete at 800
  // and the pulse starts at 1300. The outlines' delays grow with their size, so the light moves
  // outwards. With less motion there is no pulse, and the upper outline simply stays visible.
  const pulse = {
    animationName: { from: { opacity: 0 }, to: { opacity: 1 } },
    animationDuration: 1500,
    animationDelay: delay + 1000,
    animationTimingFunction: 'ease-in-out',
    animationIterationCount: 'infinite',
    animationDirection: 'alternate',
    animationFillMode: 'backwards',
  } as const;
  // In grid units, so that the lines look equally thick at each size: about 0.99 for a size of 240
  // and 0.66 for 360.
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

const DOT = 34;

/** The app's icon on the phone's home screen, with a notification. */
export function AppIcon() {
  // The icon is complete after 850 ms, and the dot's fade begins at 1250. The rings wait until
  // 1850, counted like the other delays from the moment they are mounted.
  return (
    <MovingView motion={fadeIn(500, 350)} style={styles.icon}>
      <Image source={IllusBowlFull} alt="" contentFit="contain" style={styles.picture} />
      <MovingView motion={fadeIn(theme.transitions.long, 1250)} style={styles.news}>
        <RadarRings />
        <View style={styles.dot} />
      </MovingView>
    </MovingView>
  );
}

/**
 * In ms. The keyframes below are percentages of this, so their times must not exceed it.
 */
const CYCLE = 3000;

const SMALLEST = 60;

const LARGEST = 288;

/**
 * Turns a time within the cycle into a keyframe's key: 1500 becomes "50%".
 */
const toPercent = (time: number) => `${(100 * time) / CYCLE}%` as const;

/** The rings appear one after the other, from the inside out, and disappear together. */
const rings = [0, 1, 2, 3, 4].map((index) => {
  // Each ring is larger than the one before by the same factor, about 1.48. This gives 60, 89,
  // 131, 195 and 288, so the gaps widen towards the outside.
  const size = SMALLEST * (LARGEST / SMALLEST) ** (index / 4);
  // Ring 2, for example, is hidden until 800, fades in until 1200, stays until 2000 and is gone at
  // 2500. The last 500 ms of the cycle are empty. For the last ring, the end of its fade and the
  // start of the fade out fall on the same key, which is fine because both have full opacity.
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

/** Rings that spread from the point where they are placed. */
function RadarRings() {
  // The widths all differ, so they can serve as keys. With less motion, all five rings rest fully
  // visible.
  return rings.map(({ box, motion }) => <MovingView key={box.width} motion={motion} style={[styles.ring, box]} />);
}

/**
 * The page clips what reaches past its edges. The picture's area takes the height that the
 * question leaves, but at least 180, and lets touches through. Both hexagon styles list scale and
 * rotate in the same order, so the transition can go from one value to the other.
 */
const styles = StyleSheet.create({
  page: { flex: 1, overflow: 'hidden', backgroundColor: theme.colors.KALE },
  content: { flexGrow: 1 },
  area: { flexGrow: 1, minHeight: 180, alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' },
  layer: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  largeHexagon: { transform: [{ scale: 0.65 }, { rotate: '30deg' }] },
  smallHexagon: { transform: [{ scale: 0.3 }, { rotate: '0deg' }] },
  moving: { transitionProperty: 'transform', transitionDuration: 900, transitionTimingFunction: 'ease-in-out' },
  icon: {
    width: 160,
    height: 160,
    padding: 16,
    borderRadius: 38,
    backgroundColor: theme.colors.PEACH,
  },
  picture: { width: '100%', height: '100%' },
  news: { position: 'absolute', top: 8, right: 16, width: 0, height: 0 },
  dot: {
    position: 'absolute',
    top: -DOT / 2,
    left: -DOT / 2,
    width: DOT,
    height: DOT,
    borderRadius: DOT,
    backgroundColor: theme.colors.LIME,
  },
  ring: { position: 'absolute', borderWidth: 1, borderColor: theme.colors.LIME },
});
