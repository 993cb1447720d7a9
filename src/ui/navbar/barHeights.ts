/** The bar at the top of the screens, from SM up. */
export const NAVBAR_HEADER_HEIGHT = 64;

/** The bar at the bottom of the tabs, on XS. */
export const TAB_BAR_HEIGHT = 77;
