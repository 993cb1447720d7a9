import { FadeIn, FadeOut } from 'react-native-reanimated';

import { TRANSITIONS } from '../../theme/transitions';

/** For an animated view that comes and goes with its component. */
export const fading = {
  entering: FadeIn.duration(TRANSITIONS.short),
  exiting: FadeOut.duration(TRANSITIONS.short),
};
