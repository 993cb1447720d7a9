import { Platform } from 'react-native';

export type VersionedPlatform = { readonly Version?: string | number | null };

/** 17 for iOS 17.2; Android counts its API levels. */
export function getMajorPlatformVersion(platform: VersionedPlatform = Platform): number | null {
  return platform.Version == null ? null : Number.parseInt(String(platform.Version), 10);
}
