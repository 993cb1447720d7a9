/*
 * Draws a rounded tile with the bowl picture and, near its top right corner, a dot with rings
 * around it. The dot and the rings share a box without width or height, so that box is the one
 * point to move if they should sit elsewhere.
 */
import { StyleSheet, View } from 'react-native';

import { IllusBowlFull } from '@/plinth/illustrations';
import { Image } from '@/plinth/images';
import { theme } from '@/plinth/theme';

import { fadeIn } from './fadeIn';
import { MovingView } from './MovingView';
import { RadarRings } from './RadarRings';

const DOT = 34;

/** The app as it stands on the phone's home screen, with news to tell. */
export function AppIcon() {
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
 * The dot is shifted by half its size, 17, to centre it on the box. As the box is 8 below the
 * tile's top, the dot reaches 9 above the tile.
 */
const styles = StyleSheet.create({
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
});
