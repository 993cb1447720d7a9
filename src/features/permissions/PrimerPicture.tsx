/*
 * Draws the decorative picture above a permission question, hidden from screen readers. One flag
 * chooses between two scenes that share a single hexagon: large and tilted behind the app icon, or
 * small and upright inside three pulsing outlines. The hexagon is the same element in both, so a
 * change of the flag moves it instead of swapping it.
 */
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';

import { ArtworkView } from '@/plinth/icons/ArtworkView';
import { useReduceMotionStatus } from '@/plinth/loading';
import { theme } from '@/plinth/theme';

import { AppIcon } from './AppIcon';
import { hexagon, mark } from './brandArtwork';
import { fadeIn } from './fadeIn';
import { HexagonOutline } from './HexagonOutline';
import { MovingView } from './MovingView';

/**
 * Stays the same in both scenes, because only the transform changes: 0.65 makes it 390, and 0.3
 * makes it 180.
 */
const HEXAGON_SIZE = 600;

/** Goes with the question: the app with news to tell, then the brand's mark as a beacon. */
export function PrimerPicture({ isPushPhase }: { isPushPhase: boolean }) {
  // Needed for the hexagon's transition, which doesn't go through MovingView.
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
 * Scale and rotation are in the same order in both hexagon styles, and the rotation of 0 is
 * written out, so each value has its counterpart in the transition.
 */
const styles = StyleSheet.create({
  area: { flexGrow: 1, minHeight: 180, alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' },
  layer: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  largeHexagon: { transform: [{ scale: 0.65 }, { rotate: '30deg' }] },
  smallHexagon: { transform: [{ scale: 0.3 }, { rotate: '0deg' }] },
  moving: { transitionProperty: 'transform', transitionDuration: 900, transitionTimingFunction: 'ease-in-out' },
});
