import type { HostInstance } from 'react-native';

import { getBrowserElement } from '@/device/platform/platform';

import { findControls } from '../../focus/findControls';

/** Focuses a control, and scrolls so that its texts are visible, too. */
export function showField(field: HostInstance): void {
  const element = getBrowserElement(field);
  if (!element) return;
  findControls(element)[0]?.focus({ preventScroll: true });
  element.scrollIntoView?.({ block: 'center' });
}
