import { MapView, type MapViewProps } from '@/services/maps/MapView';

import { ErrorBoundary } from '../error/ErrorBoundary';

const NoMap = () => null;

/** If this map crashes, only its own space stays empty. Its screen also lists the places as text. */
export function CrashSafeMap(props: MapViewProps) {
  return (
    <ErrorBoundary FallbackComponent={NoMap}>
      <MapView {...props} />
    </ErrorBoundary>
  );
}
