/** Only customers see it, a moment after the page: it stays out of the first script. Tests put their own in its place. */
export const loadRecentOrdersRail = () => import('@/features/reorder/order-again/RecentOrdersRail');
