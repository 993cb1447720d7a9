/** Only customers see it, a moment after the page, so it isn't in the first script. Tests replace this function. */
export const loadRecentOrdersRail = () => import('@/features/reorder/order-again/RecentOrdersRail');
