/** The id for a restaurant's notices about a reorder. The step shows them above its buttons. */
export const REORDER_NOTICES_ID = 'reorder-conflicts';
