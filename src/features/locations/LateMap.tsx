import { useSelector } from '@xstate/react';
import { createContext, use, useEffect, useLayoutEffect, useState } from 'react';

import type { LocationSearchActorRef, LocationSearchSnapshot } from '@/domain/locations/machine/locationSearchMachine';
import { useHasBeen } from '@/ui/page/useHasBeen';

import { LocationSearchMap } from './LocationSearchMap';

/** If the customer doesn't start typing within this time, the map loads. */
const CALM_MS = 400;

const checkIfTyping = (state: LocationSearchSnapshot) =>
  state.matches({ search: { searchForPredictions: 'debouncing' } }) ||
  state.matches({ search: { searchForPredictions: 'searching' } });

interface LateMapProps {
  locationSearchActorRef: LocationSearchActorRef;
  /** Whether some of the map would be visible. */
  isWanted: boolean;
}

/** Loads the map late. Its first render blocks the app for a moment, so the customer can finish typing first. */
export function LateMap({ isWanted, locationSearchActorRef }: LateMapProps) {
  const isTyping = useSelector(locationSearchActorRef, checkIfTyping);
  const [isCalm, setIsCalm] = useState(false);

  useEffect(() => {
    if (isTyping) return;
    const timer = setTimeout(() => setIsCalm(true), CALM_MS);
    return () => clearTimeout(timer);
  }, [isTyping]);

  return isWanted && isCalm && <LocationSearchMap locationSearchActorRef={locationSearchActorRef} />;
}

/** Is called with 1 when a list covers the map, and with -1 when it no longer does. Only phones have such lists. */
export const MapCoverContext = createContext<((change: 1 | -1) => void) | undefined>(undefined);

/** For lists that can fill a phone's screen. Meanwhile, keyboard and screen reader users can't reach the map below. */
export function useMapCover(isCovering = true): void {
  const count = use(MapCoverContext);
  useLayoutEffect(() => {
    if (!isCovering) return;
    count?.(1);
    return () => count?.(-1);
  }, [count, isCovering]);
}

/** Counts the lists that cover the map. The map is rendered only when some of it is visible. */
export function useCoverableMap() {
  const [covers, setCovers] = useState<number>();
  const isWanted = useHasBeen(covers === 0);

  // The lists have already called `change`, because children's effects run before their parent's.
  useLayoutEffect(() => setCovers((count = 0) => count), []);

  return {
    isWanted,
    isCovered: covers !== 0,
    countCover: (change: 1 | -1) => setCovers((count = 0) => count + change),
  };
}
