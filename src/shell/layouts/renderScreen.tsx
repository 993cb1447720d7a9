import type { ReactNode } from 'react';

/** A phone has the scripts of all screens from the start: nothing shows before the screen does. */
export const renderScreen = ({ children }: { children: ReactNode }) => <>{children}</>;
