/** The results of a search, or what is shown until there is one. */
export type ResultsVariation = 'standard' | 'recent-and-nearby';
