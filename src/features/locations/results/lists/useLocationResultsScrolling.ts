import { type RefObject, useEffect, useRef, useState } from 'react';
import type { HostInstance, ScrollViewInstance } from 'react-native';

import type { OrderChannel } from '@/domain/store/OrderChannel';
import { useReduceMotionStatus } from '@/plinth/loading';

import { makeListScroller } from './makeListScroller';

interface ScrollingOptions {
  /** Of the location whose pin is highlighted on the map. */
  activePinLocationId?: string;
  locationSearchType?: OrderChannel;
}

/** Brings the card of the highlighted pin into view. Each card tells where it is and when it goes. */
export function useLocationResultsScrolling({ activePinLocationId, locationSearchType }: ScrollingOptions) {
  const listScrollViewRef = useRef<ScrollViewInstance>(null);
  const [scroller] = useState(() => makeListScroller(listScrollViewRef));
  const isStill = useReduceMotionStatus() === 'enabled';

  // biome-ignore lint/correctness/useExhaustiveDependencies: another channel has a list of its own
  useEffect(() => scroller.scrollTo(activePinLocationId), [scroller, activePinLocationId, locationSearchType]);

  return { listScrollViewRef };
}
