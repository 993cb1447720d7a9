import { useSelector } from '@xstate/react';
import { createContext, use, useEffect, useLayoutEffect, useState } from 'react';

import type { LocationSearchActorRef, LocationSearchSnapshot } from '@/domain/locations/machine/locationSearchMachine';
import { ErrorBoundary } from '@/ui/error/ErrorBoundary';

import { LocationSearchMap } from './LocationSearchMap';

/** Whoever knows what to type has begun by then. */
const CALM_MS = 400;

const checkIfTyping = (state: LocationSearchSnapshot) =>
  state.matches({ search: { searchForPredictions: 'debouncing' } }) ||
  state.matches({ search: { searchForPredictions: 'searching' } });

const NoMap = () => null;

interface LateMapProps {
  locationSearchActorRef: LocationSearchActorRef;
  /** Whether there is anything of the map to be seen yet. */
  isWanted: boolean;
}

/** The map loads when it is first drawn, which holds up all else for a moment: the customer may finish typing first. */
export function LateMap({ isWanted, locationSearchActorRef }: LateMapProps) {
  const isTyping = useSelector(locationSearchActorRef, checkIfTyping);
  const [isCalm, setIsCalm] = useState(false);

  useEffect(() => {
    if (isTyping) return;
    const timer = setTimeout(() => setIsCalm(true), CALM_MS);
    return () => clearTimeout(timer);
  }, [isTyping]);

  return (
    isWanted &&
    isCalm && (
      // One can search and order without a map.
      <ErrorBoundary FallbackComponent={NoMap}>
        <LocationSearchMap locationSearchActorRef={locationSearchActorRef} />
      </ErrorBoundary>
    )
  );
}

/** Counts a list in that lies over the map, or out again. Only phones have such lists. */
export const MapCoverContext = createContext<((change: 1 | -1) => void) | undefined>(undefined);

/** For a list that can fill a phone's screen: while it does, nobody reaches the map below it. */
export function useMapCover(isCovering = true): void {
  const count = use(MapCoverContext);
  useLayoutEffect(() => {
    if (!isCovering) return;
    count?.(1);
    return () => count?.(-1);
  }, [count, isCovering]);
}

/** Follows how many lists lie over the map. It is worth drawing only once it is to be seen. */
export function useCoverableMap() {
  const [covers, setCovers] = useState<number>();
  const [isWanted, setIsWanted] = useState(false);
  if (covers === 0 && !isWanted) setIsWanted(true);

  // The lists have reported by then: theirs run before their parent's.
  useLayoutEffect(() => setCovers((count = 0) => count), []);

  return {
    isWanted,
    isCovered: covers !== 0,
    countCover: (change: 1 | -1) => setCovers((count = 0) => count + change),
  };
}
