import { useNavigationContainerRef, useRouter } from 'expo-router';

/** Gives a function that closes everything that stands above the tabs. */
export function useDismissModals(): () => void {
  const router = useRouter();
  const navigation = useNavigationContainerRef();
  return () => {
    if (!router.canDismiss()) return;
    // The router wraps the root layout's screens into one of its own. Untargeted, only the topmost stack would close.
    navigation.dispatch({ type: 'POP_TO_TOP', target: navigation.getRootState().routes[0]?.state?.key });
  };
}
