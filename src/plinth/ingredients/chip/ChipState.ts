/** Both look the same. */
export type ChipState = {
  /** Its stepper is open. */
  active?: boolean;
  /** A pointer is over the chip. */
  hovered?: boolean;
};
