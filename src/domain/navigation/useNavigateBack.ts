import { useRouter } from 'expo-router';

/** Gives a function that leaves the screen: for the one below it, or for home when a link opened it first. */
export function useNavigateBack(): () => void {
  const router = useRouter();
  return () => {
    if (router.canGoBack()) router.back();
    else router.dismissTo('/');
  };
}
