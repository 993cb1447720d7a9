import type { Placement, WindowMeasurement } from './Placement';

type Sizes = {
  contentMeasurements: WindowMeasurement;
  triggerMeasurements: WindowMeasurement;
  windowDimensions: { width: number; height: number };
};

/** The sides of the trigger on which there is room for the content. */
export function getContentPossiblePlacements({
  contentMeasurements: content,
  triggerMeasurements: trigger,
  windowDimensions: window,
}: Sizes): Record<Placement, boolean> {
  return {
    top: trigger.y > content.height,
    right: window.width - (trigger.x + trigger.width) > content.width,
    bottom: window.height - (trigger.y + trigger.height) > content.height,
    left: trigger.x > content.width,
  };
}
