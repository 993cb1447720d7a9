/** The name of the `PortalHost` that fills the window after the sign-in's screens. */
export const APP_PORTAL_HOST = 'app';
