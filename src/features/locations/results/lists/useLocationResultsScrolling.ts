import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { ScrollViewInstance } from 'react-native';

import type { OrderChannel } from '@/domain/store/OrderChannel';
import { useReduceMotionStatus } from '@/plinth/loading';

import { makeListScroller } from './makeListScroller';

interface ScrollingOptions {
  /** Of the location whose pin is highlighted on the map. */
  activePinLocationId?: string;
  locationSearchType?: OrderChannel;
}

/** Brings the card of the highlighted pin into view. The cards tell when they are laid out and when they go. */
export function useLocationResultsScrolling({ activePinLocationId, locationSearchType }: ScrollingOptions) {
  const listScrollViewRef = useRef<ScrollViewInstance>(null);
  // Kept beside what is drawn: a card that comes or goes draws nothing anew.
  const [{ scrollTo, ...handlers }] = useState(() => makeListScroller(listScrollViewRef));
  const isStill = useReduceMotionStatus() === 'enabled';
  const scrollToActive = useEffectEvent(() => scrollTo(activePinLocationId, !isStill));

  // biome-ignore lint/correctness/useExhaustiveDependencies: each channel has a list of its own
  useEffect(() => scrollToActive(), [activePinLocationId, locationSearchType]);

  return { listScrollViewRef, ...handlers };
}
