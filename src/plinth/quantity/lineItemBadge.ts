import { RADIUS } from '../theme/radius';

/** The round badge with a line item's quantity. */
export const lineItemBadge = { width: 34, height: 34, borderRadius: RADIUS['3xLarge'] } as const;
