/** Few guests see this dialog, so it isn't in the first script. Tests replace this function. */
export const loadOtaUpdateDialogContent = () => import('./OtaUpdateDialogContent');
