/** In a file of its own, because the tests can't load anything late. */
export const loadPermissionsPrimer = () => import('./PermissionsPrimer');
