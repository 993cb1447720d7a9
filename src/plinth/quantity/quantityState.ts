/** A count that a guest may be changing while its owner, the order for example, still holds another one. */
export type QuantityState = {
  /** What the owner holds. */
  quantity: number;
  /** What the guest sees. */
  count: number;
  /** What was handed over, the latest last, until the owner holds that. */
  sent?: readonly number[];
};

/** Whether the guest has chosen something that nobody was told yet. */
export function isChanged({ quantity, count, sent }: QuantityState): boolean {
  return count !== (sent?.at(-1) ?? quantity);
}

/** Shows what the owner holds, unless the guest is choosing. */
function showQuantity(state: QuantityState, quantity: number): QuantityState {
  return { quantity, count: isChanged(state) ? state.count : quantity };
}

/** The owner holds another quantity, by whoever's doing. */
export function followQuantity(state: QuantityState, quantity: number): QuantityState {
  // On a slow network the answer to an older count comes when a newer one is on its way already.
  const isLateAnswer = state.sent?.slice(0, -1).includes(quantity);
  return isLateAnswer ? { ...state, quantity } : showQuantity(state, quantity);
}

/** A count was refused. If there is a newer one, that will have an answer of its own. */
export function revertQuantity(state: QuantityState, refused: number): QuantityState {
  return state.sent?.at(-1) === refused ? showQuantity(state, state.quantity) : state;
}
