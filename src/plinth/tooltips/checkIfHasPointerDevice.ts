import { isWebBrowser } from '@/device/platform/isWebBrowser';

/** Whether something can rest on a control without pressing it. */
export function checkIfHasPointerDevice(): boolean {
  return isWebBrowser() && window.matchMedia('(hover: hover) and (pointer: fine)').matches;
}
