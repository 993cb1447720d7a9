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
    // The guest's own pin is below the others, since places matter more.
    return pin === customerPin ? 'below' : undefined;
  };
  return (
    // This element has its own `zIndex`, so that no pin covers the app's controls.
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

/** A pin of the browser's map. Its tip is at the button's position. */
function PinButton({ pin, picture, onPress }: PinButtonProps) {
  return (
    <Pressable role="button" aria-label={pin.name || pin.address} onPress={() => onPress(pin.id)} style={styles.button}>
      <PlatformImage source={picture} contentFit="contain" priority="high" style={styles.picture} />
    </Pressable>
  );
}

/** In px. A thumb needs more space than the picture has. */
const WIDTH = 44;

interface PlacedViewProps {
  map: BrowserMap;
  lng: number;
  lat: number;
  /** Places the pin above or below all others. */
  layer?: 'above' | 'below';
  children: ReactNode;
}

/** In px, more than the height of any map. */
const LIFTS = { above: 10_000, below: -10_000 };

/** Keeps its children at a place of the browser's map while the map moves. */
function PlacedView({ map, lng, lat, layer, children }: PlacedViewProps) {
  const ref = useRef<HTMLDivElement>(null);

  // The position is written to the element itself. The map moves with each frame, and React needn't render for that.
  useLayoutEffect(() => {
    const lift = layer ? LIFTS[layer] : 0;
    const place = () => {
      const element = ref.current;
      if (!element) return;
      const { x, y } = map.project([lng, lat]);
      // To ask an element for its size, the browser would lay out the page anew for each pin.
      const { width, height } = map.getCanvas().style;
      const isInView = x >= 0 && y >= 0 && x <= Number.parseFloat(width) && y <= Number.parseFloat(height);
      element.style.transform = `translate(${Math.round(x)}px, ${Math.round(y)}px)`;
      // The keyboard should only reach pins that are visible.
      element.style.visibility = isInView ? 'visible' : 'hidden';
      // Pins further down cover those above them.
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
