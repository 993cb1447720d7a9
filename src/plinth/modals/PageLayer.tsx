import { createPortal } from 'react-dom';
import { StyleSheet, View, type ViewProps } from 'react-native';

import { webOnlyStyles } from '@/device/platform/platform';

/** Covers the browser's page, as a window does on a phone. Layers that open later lie above. */
export function PageLayer({ style, ...props }: ViewProps) {
  return createPortal(<View {...props} style={[styles.layer, fixed, style]} />, document.body);
}

// The toolkit's own windows have the same level. So all windows lie in the order in which they opened.
const styles = StyleSheet.create({ layer: { overflow: 'hidden', zIndex: 9999, pointerEvents: 'box-none' } });
const fixed = webOnlyStyles({ position: 'fixed', inset: 0 });
