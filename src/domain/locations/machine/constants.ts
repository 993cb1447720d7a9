/** Shorter texts fit nearly every place. */
export const LOCATION_SEARCH_MACHINE_MINIMAL_CHARACTERS_FOR_SEARCH = 3;

/** How long the customer must have stopped typing before a restaurant or a place is searched. */
export const LOCATION_SEARCH_MACHINE_DEBOUNCE_DELAY_MS = 300;

/** A search around a small place reaches this far from its middle. */
export const LOCATION_SEARCH_MACHINE_MINIMUM_RADIUS_MILES = 25;
