/** Points on one line: a colour on its way from one state to another passes through those between them. */
export const CardState = { disabled: 0, touched: 1, resting: 2, selected: 3, selectedTouched: 4 } as const;

type CardFlags = {
  isSelected: boolean;
  /** The pointer is over the card, or a finger on it. */
  isTouched: boolean;
  /** Whether it answers to that at all. */
  isLively: boolean;
  disabled: boolean;
};

export function getCardState({ isSelected, isTouched, isLively, disabled }: CardFlags): number {
  if (!isLively) return disabled ? CardState.disabled : CardState.resting;
  if (isSelected) return isTouched ? CardState.selectedTouched : CardState.selected;
  return isTouched ? CardState.touched : CardState.resting;
}
