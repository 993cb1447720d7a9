import { Platform } from 'react-native';

import type { VersionedPlatform } from './getMajorPlatformVersion';

/** 2 for iOS 17.2; null where versions are whole numbers, as on Android. */
export function getMinorPlatformVersion(platform: VersionedPlatform = Platform): number | null {
  const minorVersion = platform.Version?.toString().split('.')[1];
  return minorVersion === undefined ? null : Number.parseInt(minorVersion, 10);
}
