import { createPortal } from 'react-dom';
import { StyleSheet, View, type ViewProps } from 'react-native';

import { webOnlyStyles } from '@/device/platform/platform';

/** What a window is on a phone: it covers the browser's page, and what opens later lies above. */
export function PageLayer({ style, ...props }: ViewProps) {
  return createPortal(<View {...props} style={[styles.layer, fixed, style]} />, document.body);
}

// The level of the toolkit's own windows, so that theirs and ours lie in the order in which they opened.
const styles = StyleSheet.create({ layer: { overflow: 'hidden', zIndex: 9999, pointerEvents: 'box-none' } });
const fixed = webOnlyStyles({ position: 'fixed', inset: 0 });
