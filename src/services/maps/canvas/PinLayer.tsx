import type { Map as BrowserMap } from 'maplibre-gl';
import { type ReactNode, useLayoutEffect, useRef } from 'react';
import { Pressable, StyleSheet } from 'react-native';

import type { SingleImageSource } from '@/plinth/images/ImageSource';
import { PlatformImage } from '@/plinth/images/PlatformImage';
import { focusRing } from '@/plinth/theme/focusRing';

import { Callout } from '../Callout';
import type { PlacedPin } from '../MapPin';
import { CALLOUT_HEIGHT, getPinImageKey, PIN_SIZE } from '../pins/pinImages';
import type { MapCanvasProps } from './MapCanvasProps';

type PinLayerProps = Pick<
  MapCanvasProps,
  'pins' | 'customerPin' | 'activePin' | 'images' | 'onPinPress' | 'onCalloutPress'
> & { map: BrowserMap };

/** The pins of the browser's map are buttons, in the order in which they were given; the callout follows its pin. */
export function PinLayer({ map, pins, customerPin, activePin, images, onPinPress, onCalloutPress }: PinLayerProps) {
  const allPins = customerPin ? [...pins, customerPin] : pins;
  const getLayer = (pin: PlacedPin) => {
    if (pin === activePin) return 'above';
    // The guest knows where they are: what is there counts more.
    return pin === customerPin ? 'below' : undefined;
  };
  return (
    // With an index of its own, so that no pin comes to lie above the app's controls.
    <div style={{ position: 'absolute', zIndex: 0 }}>
      {allPins.map((pin) => (
        <PlacedView key={pin.id} map={map} lng={pin.lng} lat={pin.lat} layer={getLayer(pin)}>
          <PinButton pin={pin} picture={images[getPinImageKey(pin)]} onPress={onPinPress} />
          {pin === activePin && pin.name && (
            <div style={{ position: 'absolute', bottom: CALLOUT_HEIGHT, transform: 'translateX(-50%)' }}>
              <Callout title={pin.name} onPress={onCalloutPress} />
            </div>
          )}
        </PlacedView>
      ))}
    </div>
  );
}

interface PinButtonProps {
  pin: PlacedPin;
  picture: SingleImageSource | undefined;
  onPress: (pinId: string) => void;
}

/** A pin of the browser's map, whose tip is where the button stands. */
function PinButton({ pin, picture, onPress }: PinButtonProps) {
  return (
    <Pressable role="button" aria-label={pin.name || pin.address} onPress={() => onPress(pin.id)} style={styles.button}>
      <PlatformImage source={picture} contentFit="contain" priority="high" style={styles.picture} />
    </Pressable>
  );
}

/** A thumb needs more room than the picture takes. */
const WIDTH = 44;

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
function PlacedView({ map, lng, lat, layer, children }: PlacedViewProps) {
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

const styles = StyleSheet.create({
  button: {
    ...focusRing,
    position: 'absolute',
    left: -WIDTH / 2,
    bottom: 0,
    width: WIDTH,
    height: WIDTH,
    alignItems: 'center',
    justifyContent: 'flex-end',
    borderRadius: WIDTH / 2,
  },
  picture: { width: PIN_SIZE, height: PIN_SIZE },
});
