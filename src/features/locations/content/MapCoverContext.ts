import { createContext } from 'react';

/** Counts a list in that lies over the map, or out again. Only phones have such lists. */
export const MapCoverContext = createContext<((change: 1 | -1) => void) | undefined>(undefined);
