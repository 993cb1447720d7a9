/*
 * Brings new bundles through the native updates module where that is enabled. Elsewhere, local
 * development asks the sandbox, and other builds find no update.
 */
import { requireOptionalNativeModule } from 'expo';
import { DevSettings } from 'react-native';

import { checkIfInLocalDevelopmentMode } from '@/common/settings/environment';

import { fetchSandboxUpdate } from './sandboxUpdates';
import type { UpdateService } from './UpdateService';

interface Manifest {
  id: string;
  extra?: { expoClient?: { version?: string } };
}

/** The part of `expo-updates` that this file uses. Each platform gives the manifest in its own form. */
interface ExpoUpdates {
  isEnabled: boolean;
  checkForUpdateAsync(): Promise<{ isAvailable: boolean; manifest?: Manifest; manifestString?: string }>;
  fetchUpdateAsync(): Promise<unknown>;
  reload(): Promise<void>;
}

/**
 * Null where the app has no such module, hence the optional chaining below.
 */
const platform = requireOptionalNativeModule<ExpoUpdates>('ExpoUpdates');

export const otaService: UpdateService = {
  isFreshAtStart: !platform?.isEnabled && !checkIfInLocalDevelopmentMode(),
  async fetchUpdate() {
    if (!platform?.isEnabled) return checkIfInLocalDevelopmentMode() ? fetchSandboxUpdate() : undefined;
    // The manifest may come as an object or as text. With neither, parsing 'null' gives null, and
    // the look ends without an update.
    const {
      isAvailable,
      manifestString,
      manifest = JSON.parse(manifestString ?? 'null'),
    } = await platform.checkForUpdateAsync();
    if (!isAvailable || !manifest) return;
    // The bundle is loaded before it is announced, so the restart needn't wait for it.
    await platform.fetchUpdateAsync();
    return { id: manifest.id, targetVersion: manifest.extra?.expoClient?.version };
  },
  async restart() {
    if (platform?.isEnabled) await platform.reload();
    else DevSettings.reload();
  },
};
