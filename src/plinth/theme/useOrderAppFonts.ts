import { useFonts } from 'expo-font';

import { fontFiles } from './fontFiles';

/** Whether the typefaces are ready, and what went wrong if they are not. */
export function useOrderAppFonts(): [isLoaded: boolean, error: Error | null] {
  return useFonts(fontFiles);
}
