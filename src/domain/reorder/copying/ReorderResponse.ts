import type { ReorderLineItemMutation, ReorderOrderMutation } from './ReorderMutations.generated';

/** The answer of either mutation. */
export type ReorderResponse = Partial<ReorderOrderMutation & ReorderLineItemMutation>;

export type ReorderResult = NonNullable<ReorderResponse[keyof ReorderResponse]>;
