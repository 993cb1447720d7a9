import { INITIAL_ALLERGENS, INITIAL_DIETARY_PREFERENCES, type PreferenceMap } from './preferenceMaps';

export interface DietaryPreferencesContext {
  /** Whether the customer chooses allergens; false for the broader dietary restrictions. */
  isAllergensEnabled: boolean;
  /** The confirmed selection, by which dishes are marked. */
  preferences: PreferenceMap;
  /** The selection that the customer is editing. */
  pendingPreferences: PreferenceMap;
  /** How often the account was asked in vain; null once it has answered. */
  readsInVain: number | null;
  /** Editing waits for the account's selection. */
  activateAfterFetch: boolean;
  stayActiveAfterConfirm: boolean;
}

export function generateInitialContext(isAllergensEnabled: boolean): DietaryPreferencesContext {
  const preferences = isAllergensEnabled ? INITIAL_ALLERGENS : INITIAL_DIETARY_PREFERENCES;
  return {
    isAllergensEnabled,
    preferences,
    pendingPreferences: preferences,
    readsInVain: 0,
    activateAfterFetch: false,
    stayActiveAfterConfirm: false,
  };
}
