import type { Map as BrowserMap } from 'maplibre-gl';
import { type ReactNode, useLayoutEffect, useRef } from 'react';

interface PlacedViewProps {
  map: BrowserMap;
  lng: number;
  lat: number;
  /** Whether it lies above all others, or below them. */
  layer?: 'above' | 'below';
  children: ReactNode;
}

/** Higher than any map. */
const LIFTS = { above: 10_000, below: -10_000 };

/** Stands on a place of the browser's map and moves with it. */
export function PlacedView({ map, lng, lat, layer, children }: PlacedViewProps) {
  const ref = useRef<HTMLDivElement>(null);

  // Written to the element itself: the map moves with each frame, and React need not know.
  useLayoutEffect(() => {
    const lift = layer ? LIFTS[layer] : 0;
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
      element.style.zIndex = String(Math.round(y) + lift);
    };
    place();
    map.on('move', place);
    map.on('resize', place);
    return () => {
      map.off('move', place);
      map.off('resize', place);
    };
  }, [map, lng, lat, layer]);

  return (
    <div ref={ref} style={{ position: 'absolute', top: 0, left: 0, width: 0, height: 0 }}>
      {children}
    </div>
  );
}
