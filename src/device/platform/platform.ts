import type { CSSProperties } from 'react';
import { type AccessibilityRole, Platform } from 'react-native';

/** False in the browser build as well; what only a browser draws goes through `webOnlyStyles` and `webOnlyProps`. */
export function isWebBrowser(): boolean {
  return !isNativePlatform();
}

/** The browser build is the phone's app in another window: its logic takes the phone's way there too. */
export function isNativePlatform(): boolean {
  return true;
}

/** What outside services are told of the phone. The browser build counts as an Android phone. */
export function getPhoneSystem(): 'android' | 'ios' {
  return Platform.OS === 'ios' ? 'ios' : 'android';
}

/** Properties that only a browser knows: the phone's views get none of them. */
export function webOnlyProps(props: object): object {
  return Platform.OS === 'web' ? props : {};
}

/** Cursors, focus outlines, transitions and what else only a browser draws: the phone's views get none of it. */
export function webOnlyStyles(style: CSSProperties): object {
  return Platform.OS === 'web' ? style : {};
}

/**
 * The browser's element behind a ref; a phone has none. Don't ask with `instanceof`: React Native's own elements pass
 * for the browser's, but have hardly any of their methods.
 */
export function getBrowserElement(element: unknown): HTMLElement | null {
  return Platform.OS === 'web' && element instanceof HTMLElement ? element : null;
}

/** For links that lead out of the app: a browser opens them beside it, and the page there can't reach back. */
export function getLinkWebAttributes(): object {
  return webOnlyProps({ hrefAttrs: { target: '_blank', rel: 'noopener noreferrer' } });
}

/** For words of a text that can be pressed: Android's screen reader finds nothing but links among them. */
export function getInlineRole(role: AccessibilityRole): AccessibilityRole {
  return Platform.OS === 'android' ? 'link' : role;
}

/** 2 for iOS 17.2; null where versions are whole numbers, as on Android. */
export function getMinorPlatformVersion(platform: VersionedPlatform = Platform): number | null {
  const minorVersion = platform.Version?.toString().split('.')[1];
  return minorVersion === undefined ? null : Number.parseInt(minorVersion, 10);
}

type VersionedPlatform = { readonly Version?: string | number | null };

/** 17 for iOS 17.2; Android counts its API levels. */
export function getMajorPlatformVersion(platform: VersionedPlatform = Platform): number | null {
  return platform.Version == null ? null : Number.parseInt(String(platform.Version), 10);
}
