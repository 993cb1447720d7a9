import type { ReactNode } from 'react';
import { Portal } from 'react-native-teleport';

import { APP_PORTAL_HOST } from './APP_PORTAL_HOST';

/** Lies above the sign-in's screens, and lets touches through to them where it is empty. */
export function AppLayer({ children }: { children: ReactNode }) {
  return (
    <Portal hostName={APP_PORTAL_HOST} style={{ pointerEvents: 'box-none' }}>
      {children}
    </Portal>
  );
}
