/** Few guests open it, so it isn't in the first script. Tests replace this function. */
export const loadGroupOrderIntroModal = () => import('@/features/group-order/intro/GroupOrderIntroModal');
