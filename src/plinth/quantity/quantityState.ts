/** A count that a guest may be changing while its owner, the order for example, still holds another one. */
export type QuantityState = {
  /** What the owner holds. */
  quantity: number;
  /** What the guest sees. */
  count: number;
  /** What was handed over, until the owner answers. */
  sent?: number;
};

/** Whether the guest has chosen something that nobody was told yet. */
export function isChanged({ quantity, count, sent = quantity }: QuantityState): boolean {
  return count !== sent;
}

/** The owner holds another quantity, by whoever's doing. It shows, unless the guest is choosing. */
export function followQuantity(state: QuantityState, quantity: number): QuantityState {
  return { quantity, count: isChanged(state) ? state.count : quantity };
}

/** A count was refused. What the guest has chosen since stays. */
export function revertQuantity(state: QuantityState, refused: number): QuantityState {
  return state.sent === refused ? followQuantity(state, state.quantity) : state;
}
