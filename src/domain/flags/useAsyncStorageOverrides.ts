import { getStoredText } from '@/device/storage/getStoredText';
import { useAsyncStorage } from '@/device/storage/useAsyncStorage';
import type { FlagRecord } from '@/services/flags/flagService';

import { CONFIG } from './CONFIG';

const storageKey = CONFIG.FEATURE_FLAG_OVERRIDES_STORAGE_KEY;

/** A text that holds no record counts as no overrides; the next write replaces it. */
function parseOverrides(text: string | null): FlagRecord {
  try {
    const record: unknown = JSON.parse(text ?? '');
    return typeof record === 'object' && !Array.isArray(record) ? { ...record } : {};
  } catch {
    return {};
  }
}

/** The flag values that a person has set on this device. */
export function useAsyncStorageOverrides() {
  const [text, setText] = useAsyncStorage(storageKey);

  function setFeatureFlagOverrides(record: FlagRecord): void {
    setText(JSON.stringify(record));
  }

  return {
    overrides: parseOverrides(text),
    setFeatureFlagOverrides,
    // Read anew: a second override in the same turn must not lose the first.
    assignFeatureFlagOverrides: (record: FlagRecord) =>
      setFeatureFlagOverrides({ ...parseOverrides(getStoredText(storageKey)), ...record }),
    clearFeatureFlagOverrides: () => setFeatureFlagOverrides({}),
  };
}
