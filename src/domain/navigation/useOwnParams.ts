import { useLocalSearchParams } from 'expo-router';

/** This screen's parameters. When a link repeats one, the router gives a list; here, only its first text counts. */
export function useOwnParams(): Partial<Record<string, string>> {
  const params = Object.entries(useLocalSearchParams());
  return Object.fromEntries(params.map(([name, value]) => [name, [value].flat()[0]]));
}
