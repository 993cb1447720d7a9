import type { HostInstance } from 'react-native';

import { getBrowserElement } from '@/device/platform/platform';

import { findControls } from '../../focus/findControls';

/** Leads the keyboard to a control, with all that is said about it in view. */
export function showField(field: HostInstance): void {
  const element = getBrowserElement(field);
  if (!element) return;
  findControls(element)[0]?.focus({ preventScroll: true });
  element.scrollIntoView?.({ block: 'center' });
}
