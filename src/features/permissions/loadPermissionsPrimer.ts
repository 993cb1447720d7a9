/** This is in a file of its own, because tests can't load modules later and have to replace it. */
export const loadPermissionsPrimer = () => import('./PermissionsPrimer');
