import type { Placement, WindowMeasurement } from './Placement';

type Placed = {
  placement: Placement;
  triggerMeasurements: WindowMeasurement;
  contentMeasurements: WindowMeasurement;
};

/** The content's top left corner when it touches that side of the trigger, centred along it. */
export function getContentPlacementCoordinates({
  placement,
  triggerMeasurements: trigger,
  contentMeasurements: content,
}: Placed): readonly [x: number, y: number] {
  const centredX = trigger.x + trigger.width / 2 - content.width / 2;
  const centredY = trigger.y + trigger.height / 2 - content.height / 2;
  const corners = {
    top: [centredX, trigger.y - content.height],
    right: [trigger.x + trigger.width, centredY],
    bottom: [centredX, trigger.y + trigger.height],
    left: [trigger.x - content.width, centredY],
  } as const;
  return corners[placement];
}
