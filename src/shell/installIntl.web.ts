// Browsers bring all of it.
export {};
