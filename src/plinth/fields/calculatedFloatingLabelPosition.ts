import { LABEL_BOTTOM_OFFSET, LABEL_IDLE_SCALE } from './textFieldConstants';

type Offset = { top?: number; left?: number };

/** Moves the label in one of its two places, in px. */
export type LabelOffset = { idle?: Offset; active?: Offset };

/** Where the raised label goes, from the place it has in an empty field. */
export function calculatedFloatingLabelPosition(
  { width, height }: { width: number; height: number },
  { active }: LabelOffset = {},
) {
  // The label shrinks about its centre: this puts its start back to where the row starts.
  const lostAtStart = (width * (1 - LABEL_IDLE_SCALE)) / 2;
  return {
    positionX: -Math.ceil(lostAtStart - (active?.left ?? 0)),
    positionY: -(height + LABEL_BOTTOM_OFFSET) + (active?.top ?? 0),
  };
}
