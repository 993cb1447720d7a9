import { useRouter } from 'expo-router';

/** Leads to the menu of the store that the customer last dealt with. None is remembered yet, so to the search for one. */
export function useNavigateToLastInteractedStore(): () => void {
  const router = useRouter();
  return () => router.navigate('/locations');
}
