import { useAsyncStorage } from '@/device/storage/useAsyncStorage';

export const HAS_OPENED_DIETARY_PREFERENCES_MODAL_STORAGE_KEY = 'HAS_OPENED_DIETARY_PREFERENCES_MODAL';

/** Whether the menu's dialog was closed once on this device, whoever was signed in. */
export function useDietaryPreferencesState() {
  const [marker, setMarker] = useAsyncStorage(HAS_OPENED_DIETARY_PREFERENCES_MODAL_STORAGE_KEY);
  return {
    hasOpenedDietaryPreferences: marker === 'true',
    setHasOpenedDietaryPreferencesState: () => setMarker('true'),
  };
}
