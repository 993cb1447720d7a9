import type { CSSProperties } from 'react';
import { type AccessibilityRole, Platform } from 'react-native';

/** False in browsers, too: the logic is the phone's. Use `webOnlyStyles` and `webOnlyProps` for what only they draw. */
export function isWebBrowser(): boolean {
  return !isNativePlatform();
}

/** True in the browser build as well, so that its logic is the phone's. */
export function isNativePlatform(): boolean {
  return true;
}

/** The system that outside services are told. The browser build counts as an Android phone. */
export function getPhoneSystem(): 'android' | 'ios' {
  return Platform.OS === 'ios' ? 'ios' : 'android';
}

/** Returns properties that only a browser understands. On a phone, it returns none. */
export function webOnlyProps(props: object): object {
  return Platform.OS === 'web' ? props : {};
}

/** Styles that only a browser draws, such as cursors, outlines and transitions. On a phone, there are none. */
export function webOnlyStyles(style: CSSProperties): object {
  return Platform.OS === 'web' ? style : {};
}

/**
 * The browser's element behind a ref; null on a phone. Use this in place of `instanceof`: React Native's own elements
 * pass that test, but have hardly any of the browser's methods.
 */
export function getBrowserElement(element: unknown): HTMLElement | null {
  return Platform.OS === 'web' && element instanceof HTMLElement ? element : null;
}

/** Attributes for links that leave the app. A browser opens them in a new tab, and the page there can't reach back. */
export function getLinkWebAttributes(): object {
  return webOnlyProps({ hrefAttrs: { target: '_blank', rel: 'noopener noreferrer' } });
}

/** The role of pressable words inside a text. Android's screen reader finds only links there. */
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
