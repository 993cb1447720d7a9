import type { ReactNode } from 'react';

/** A phone has the scripts of all screens from the start, so there is no loading state. */
export const renderScreen = ({ children }: { children: ReactNode }) => <>{children}</>;
