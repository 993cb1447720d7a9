import { StyleSheet, View } from 'react-native';

import { ArtworkView } from '../icons/ArtworkView';
import type { Artwork } from '../icons/Drawing';
import type { Swing } from '../motion/Swing';
import { SwingingView } from '../motion/SwingingView';
import { OPACITY } from '../theme/opacity';
import { SIZES } from '../theme/sizes';
import { useResponsive } from '../theme/useResponsive';

const mark: Artwork = {
  grid: [158, 178],
  paths: [
    {
      d: 'M70 2.4a18 18 0 0 1 18 0l61 35.5a18 18 0 0 1 9 15.6v71.1a18 18 0 0 1-9 15.5l-61 35.5a18 18 0 0 1-18 0l-61-35.5a18 18 0 0 1-9-15.5v-71.1a18 18 0 0 1 9-15.6zm53.9 90.1a45 45 0 0 1-89.8 0h19.5a25.7 25.7 0 0 0 50.8 0zm-89.8-7a45 45 0 0 1 40.7-41.3 34 34 0 0 1-40.7 41.3zm89.8 0a45 45 0 0 0-40.7-41.3 34 34 0 0 0 40.7 41.3z',
      hasHoles: true,
    },
  ],
};

const sizes = {
  small: { width: 79, height: 87 },
  large: { width: 158, height: 178 },
} as const;

// The curve of a sine wave, so that the mark slows down softly at both ends.
const fade: Swing = { from: { opacity: 1 }, to: { opacity: 0 }, duration: 1125, curve: [0.32, 0, 0.6, 0.36] };

type LoadingAnimationProps = {
  testID?: string;
  size?: keyof typeof sizes;
  backgroundColor?: string;
  /** Keeps the mark clear of the navigation bar, which is at the bottom of phones and at the top of wider screens. */
  withNavbarOffset?: boolean;
  topOffset?: number;
  bottomOffset?: number;
};

/** The brand's mark, which fades out and in again in the middle of a loading screen. */
export function LoadingAnimation({
  testID = 'loading-animation',
  size = 'large',
  backgroundColor,
  withNavbarOffset = false,
  topOffset = 0,
  bottomOffset = 0,
}: LoadingAnimationProps) {
  const { match } = useResponsive();
  const navbarOffset = match([{ paddingBottom: bottomOffset }, { paddingTop: topOffset }]);
  return (
    <View accessible role="progressbar" aria-label="Loading" style={[styles.area, { backgroundColor }]}>
      <View style={withNavbarOffset && navbarOffset}>
        <SwingingView testID={testID} swing={fade}>
          <ArtworkView artwork={mark} tint={OPACITY.DARK_KALE.LIGHTEST} {...sizes[size]} />
        </SwingingView>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  area: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', paddingVertical: SIZES[6] },
});
