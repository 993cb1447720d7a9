import type { Map as BrowserMap } from 'maplibre-gl';

import { Callout } from '../Callout';
import type { PlacedPin } from '../MapPin';
import { getPinImageKey } from '../pins/getPinImageKey';
import { CALLOUT_HEIGHT } from '../pins/PIN_IMAGES';
import type { MapCanvasProps } from './MapCanvasProps';
import { PinButton } from './PinButton';
import { PlacedView } from './PlacedView';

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
