import { LABEL_BOTTOM_OFFSET, LABEL_IDLE_SCALE } from './textFieldConstants';

type Offset = { top?: number; left?: number };

/** Moves the label in one of its two places, in px. */
export type LabelOffset = { idle?: Offset; active?: Offset };

/** The raised label's position, counted from its position in an empty field. */
export function calculatedFloatingLabelPosition(
  { width, height }: { width: number; height: number },
  { active }: LabelOffset = {},
) {
  // The label shrinks towards its center. This moves its beginning back to the beginning of the row.
  const lostAtStart = (width * (1 - LABEL_IDLE_SCALE)) / 2;
  return {
    positionX: -Math.ceil(lostAtStart - (active?.left ?? 0)),
    positionY: -(height + LABEL_BOTTOM_OFFSET) + (active?.top ?? 0),
  };
}
