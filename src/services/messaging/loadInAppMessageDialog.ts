/** It stays out of the first script. Tests put the module in place of the loading. */
export const loadInAppMessageDialog = () => import('./InAppMessageDialog');
