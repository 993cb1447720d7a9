import { useNavigation } from 'expo-router';

/** Changes this screen's parameters. The router's own function changes the top screen's, which may be another. */
export function useSetOwnParams() {
  return useNavigation<{ setParams: (params: Record<string, undefined>) => void }>().setParams;
}
