import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { ScrollViewInstance } from 'react-native';

import { useReduceMotionStatus } from '@/plinth/loading';

import { makeListScroller } from './makeListScroller';

/** Brings the card of the map's highlighted pin into view. The cards tell when they are laid out and when they go. */
export function useLocationResultsScrolling(activePinLocationId: string | undefined) {
  const listScrollViewRef = useRef<ScrollViewInstance>(null);
  // Kept beside what is drawn: a card that comes or goes draws nothing anew.
  const [{ scrollTo, ...handlers }] = useState(() => makeListScroller(listScrollViewRef));
  const isStill = useReduceMotionStatus() === 'enabled';
  const scrollToCard = useEffectEvent((id: string | undefined) => scrollTo(id, !isStill));

  useEffect(() => scrollToCard(activePinLocationId), [activePinLocationId]);

  return { listScrollViewRef, ...handlers };
}
