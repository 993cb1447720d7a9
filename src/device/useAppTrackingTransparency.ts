import { useTrackingPermissions } from 'expo-tracking-transparency';

/** Whether the person lets the app follow them: "granted", "denied" or "undetermined". Only iOS asks, and only once. */
export function useAppTrackingTransparency(): string | undefined {
  const [consent] = useTrackingPermissions({ request: true });
  return consent?.status;
}
