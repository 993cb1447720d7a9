/** Hardly anyone sees it: it stays out of the first script. Tests put the module in place of the loading. */
export const loadOtaUpdateDialogContent = () => import('./OtaUpdateDialogContent');
