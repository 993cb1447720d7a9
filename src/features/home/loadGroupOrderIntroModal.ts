/** Few open it: it stays out of the first script. Tests put the module in place of the loading. */
export const loadGroupOrderIntroModal = () => import('@/features/group-order/intro/GroupOrderIntroModal');
