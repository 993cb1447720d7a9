import { createContext } from 'react';

import type { GlobalAppStateRecord } from './GlobalAppStateRecord';

export const GlobalAppStateContext = createContext<Partial<GlobalAppStateRecord> | undefined>(undefined);
