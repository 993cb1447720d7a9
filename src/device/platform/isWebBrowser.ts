import { isNativePlatform } from './isNativePlatform';

/** False in the browser build as well; what only a browser draws goes through `webOnlyStyles` and `webOnlyProps`. */
export function isWebBrowser(): boolean {
  return !isNativePlatform();
}
