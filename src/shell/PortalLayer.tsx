import type { PropsWithChildren } from 'react';
import { StyleSheet } from 'react-native';
import { PortalHost, PortalProvider } from 'react-native-teleport';

import { APP_PORTAL_HOST } from '@/plinth/recaptcha/APP_PORTAL_HOST';

/** Lets a part of a screen draw above all that stands here. An iPhone's modal covers what lies outside of it. */
export function PortalLayer({ children }: PropsWithChildren) {
  return (
    <PortalProvider>
      {children}
      <PortalHost name={APP_PORTAL_HOST} style={[StyleSheet.absoluteFill, styles.layer]} />
    </PortalProvider>
  );
}

const styles = StyleSheet.create({ layer: { pointerEvents: 'box-none' } });
