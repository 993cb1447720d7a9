import type { Map as BrowserMap } from 'maplibre-gl';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { createPortal } from 'react-dom';
import { useIntl } from 'react-intl';

import { DEFAULT_FONT_FAMILY } from '@/plinth/theme/fonts';
import { OPACITY } from '@/plinth/theme/opacity';

import { mapLog } from '../mapLog';
import { describeRegion } from './describeRegion';
import type { MapCanvasProps } from './MapCanvasProps';
import { openMap } from './openMap';
import { PinLayer } from './PinLayer';
import { showView } from './showView';

const FLIGHT_MS = 900;

const messages = {
  move: { id: 'maps.moveHelp', defaultMessage: 'Use two fingers to move the map' },
  zoom: { id: 'maps.zoomHelp', defaultMessage: 'Hold {key} and scroll to zoom the map' },
};

/** The map's own colors are too light to read the help on them. */
const helpStyle = `.maplibregl-cooperative-gesture-screen {
  background: ${OPACITY.DARK_KALE.DARKER};
  font-family: '${DEFAULT_FONT_FAMILY}';
}`;

export function MapCanvas(props: MapCanvasProps) {
  const { styleUrl, view, cameraRef, mapRef, shouldScrollPage, onReady, onRegionChange, onMapPress } = props;
  const { formatMessage } = useIntl();
  const container = useRef<HTMLDivElement>(null);
  const shownView = useRef(view);
  const [map, setMap] = useState<BrowserMap>();
  const [isStyled, setIsStyled] = useState(false);

  const getTexts = useEffectEvent(() => ({
    'CooperativeGesturesHandler.MobileHelpText': formatMessage(messages.move),
    'CooperativeGesturesHandler.WindowsHelpText': formatMessage(messages.zoom, { key: 'Ctrl' }),
    'CooperativeGesturesHandler.MacHelpText': formatMessage(messages.zoom, { key: '⌘' }),
  }));
  const showFirstView = useEffectEvent((opened: BrowserMap) => {
    shownView.current = view;
    showView(opened, view, 0);
  });
  const reportPress = useEffectEvent(onMapPress);
  const reportReady = useEffectEvent(onReady);
  const reportRegion = useEffectEvent((moved: BrowserMap) => {
    const [[west, south], [east, north]] = moved.getBounds().toArray();
    onRegionChange(describeRegion(moved.getCenter().toArray(), moved.getZoom(), [west, south, east, north]));
  });

  useEffect(() => {
    if (!container.current || !isStyled) return;
    let opened: BrowserMap;
    try {
      opened = openMap(container.current, styleUrl, getTexts());
    } catch (error) {
      // Some browsers can't draw the map. Screens with a map also list its places as text.
      mapLog.error('The map can not be drawn', error);
      reportReady();
      return;
    }
    opened.on('error', ({ error }) => {
      mapLog.error('A part of the map is missing', error);
      // Without its style, the map never loads. The pins still show the places.
      if (!opened.style?.loaded()) reportReady();
    });
    opened.on('moveend', () => reportRegion(opened));
    opened.once('load', () => reportReady());
    opened.on('click', ({ originalEvent }) => {
      if (originalEvent.target === opened.getCanvas()) reportPress();
    });
    showFirstView(opened);
    setMap(opened);
    cameraRef.current = opened;
    mapRef.current = opened;
    return () => {
      cameraRef.current = null;
      mapRef.current = null;
      setMap(undefined);
      opened.remove();
    };
  }, [isStyled, styleUrl, cameraRef, mapRef]);

  useEffect(() => {
    if (!map || shownView.current === view) return;
    shownView.current = view;
    showView(map, view, FLIGHT_MS);
  }, [map, view]);

  useEffect(() => {
    if (shouldScrollPage) map?.cooperativeGestures.enable();
    else map?.cooperativeGestures.disable();
  }, [map, shouldScrollPage]);

  return (
    <>
      {/* With a `precedence`, React would hide the whole screen until the file has loaded. */}
      <link
        rel="stylesheet"
        href="/maplibre/maplibre-gl.css"
        onLoad={() => setIsStyled(true)}
        onError={() => setIsStyled(true)}
      />
      <style>{helpStyle}</style>
      <div ref={container} style={{ position: 'absolute', inset: 0 }} />
      {map && createPortal(<PinLayer {...props} map={map} />, map.getCanvasContainer())}
    </>
  );
}
