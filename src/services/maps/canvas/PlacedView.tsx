import type { Map as BrowserMap } from 'maplibre-gl';
import { type ReactNode, useLayoutEffect, useRef } from 'react';

interface PlacedViewProps {
  map: BrowserMap;
  lng: number;
  lat: number;
  /** Lies above all others. */
  isOnTop?: boolean;
  children: ReactNode;
}

/** Stands on a place of the browser's map and moves with it. */
export function PlacedView({ map, lng, lat, isOnTop = false, children }: PlacedViewProps) {
  const ref = useRef<HTMLDivElement>(null);

  // Written to the element itself: the map moves with each frame, and React need not know.
  useLayoutEffect(() => {
    const place = () => {
      const element = ref.current;
      if (!element) return;
      const { x, y } = map.project([lng, lat]);
      const { clientWidth, clientHeight } = map.getContainer();
      const isInView = x >= 0 && y >= 0 && x <= clientWidth && y <= clientHeight;
      element.style.transform = `translate(${Math.round(x)}px, ${Math.round(y)}px)`;
      // Who moves by keyboard should only come to what can be seen.
      element.style.visibility = isInView ? 'visible' : 'hidden';
      // The nearer to the lower edge, the nearer to the eye.
      element.style.zIndex = String(isOnTop ? 10_000 : Math.round(y));
    };
    place();
    map.on('move', place);
    map.on('resize', place);
    return () => {
      map.off('move', place);
      map.off('resize', place);
    };
  }, [map, lng, lat, isOnTop]);

  return (
    <div ref={ref} style={{ position: 'absolute', top: 0, left: 0, width: 0, height: 0 }}>
      {children}
    </div>
  );
}
