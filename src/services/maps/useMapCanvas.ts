import { type ComponentType, useEffect, useState } from 'react';

import { createRadarStyleURL } from '@/services/geofencing/createRadarStyleURL';
import { initializeRadarIfNeeded } from '@/services/geofencing/initializeRadarIfNeeded';

import type { MapCanvasProps } from './canvas/MapCanvasProps';
import { importMapCanvas } from './importMapCanvas';
import { mapLog } from './mapLog';

interface LoadedCanvas {
  MapCanvas: ComponentType<MapCanvasProps>;
  styleUrl: string;
}

async function loadCanvas(publishableKey: string): Promise<LoadedCanvas> {
  const findStyle = async () => {
    await initializeRadarIfNeeded(publishableKey);
    return createRadarStyleURL(publishableKey);
  };
  const [{ MapCanvas }, styleUrl] = await Promise.all([importMapCanvas(), findStyle()]);
  return { MapCanvas, styleUrl };
}

/** The map itself, which no other screen needs, with the address of its ground; nothing until both are there. */
export function useMapCanvas(publishableKey: string): LoadedCanvas | 'failed' | undefined {
  const [canvas, setCanvas] = useState<LoadedCanvas | 'failed'>();

  useEffect(() => {
    let isCurrent = true;
    loadCanvas(publishableKey).then(
      (loaded) => {
        if (isCurrent) setCanvas(loaded);
      },
      (error) => {
        mapLog.error('The map did not load', error);
        if (isCurrent) setCanvas('failed');
      },
    );
    return () => {
      isCurrent = false;
    };
  }, [publishableKey]);

  return canvas;
}
