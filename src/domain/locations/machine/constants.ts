/** Shorter texts fit nearly every place. */
export const LOCATION_SEARCH_MACHINE_MINIMAL_CHARACTERS_FOR_SEARCH = 3;

/** The search for restaurants and places starts when the customer has stopped typing for this time. */
export const LOCATION_SEARCH_MACHINE_DEBOUNCE_DELAY_MS = 300;

/** A search around a small place covers at least this distance from its center. */
export const LOCATION_SEARCH_MACHINE_MINIMUM_RADIUS_MILES = 25;
