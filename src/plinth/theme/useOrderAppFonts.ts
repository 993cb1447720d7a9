import { useFonts } from 'expo-font';

import { fontFiles } from './fontFiles';

/** Whether the typefaces have loaded, and the error if they haven't. */
export function useOrderAppFonts(): [isLoaded: boolean, error: Error | null] {
  return useFonts(fontFiles);
}
