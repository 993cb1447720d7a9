/** The dialog isn't in the first script. Tests replace this function. */
export const loadInAppMessageDialog = () => import('./InAppMessageDialog');
