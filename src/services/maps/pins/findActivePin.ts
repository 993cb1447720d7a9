import type { PlacedPin } from '../MapPin';

interface Pins {
  activePinId: string | undefined;
  customerPositionPin: PlacedPin | undefined;
  pins: readonly PlacedPin[];
}

/** The pin that gets the callout: the one that the map was told, else one that says so itself. */
export function findActivePin({ activePinId, customerPositionPin, pins }: Pins): PlacedPin | undefined {
  const candidates = customerPositionPin ? [...pins, customerPositionPin] : pins;
  return candidates.find(({ id, active }) => (activePinId === undefined ? active : id === activePinId));
}
