import { useSelector } from '@xstate/react';
import { useEffect, useState } from 'react';

import type { LocationSearchSnapshot } from '@/domain/locations/machine/locationSearchMachine';
import { ErrorBoundary } from '@/ui/error/ErrorBoundary';

import type { LocationSearchViewProps } from '../LocationSearchViewProps';
import { LocationSearchMap } from '../map/LocationSearchMap';

/** Whoever knows what to type has begun by then. */
const CALM_MS = 400;

const checkIfTyping = (state: LocationSearchSnapshot) =>
  state.matches({ search: { searchForPredictions: 'debouncing' } }) ||
  state.matches({ search: { searchForPredictions: 'searching' } });

const NoMap = () => null;

interface LateMapProps extends Pick<LocationSearchViewProps, 'locationSearchActorRef'> {
  /** Whether there is anything of the map to be seen yet. */
  isWanted: boolean;
}

/** The map loads when it is first drawn, which holds up all else for a moment: the customer may finish typing first. */
export function LateMap({ isWanted, ...props }: LateMapProps) {
  const isTyping = useSelector(props.locationSearchActorRef, checkIfTyping);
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
        <LocationSearchMap {...props} />
      </ErrorBoundary>
    )
  );
}
