/** For what a restaurant has to say to a reorder: the step shows it above its buttons. */
export const REORDER_NOTICES_ID = 'reorder-conflicts';
