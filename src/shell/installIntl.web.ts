// Browsers have all of Intl, so nothing is installed.
export {};
