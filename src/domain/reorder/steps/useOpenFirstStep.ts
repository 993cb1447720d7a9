import { usePathname, useRouter } from 'expo-router';

/** Gives a function that opens the first screen of a reorder, in place of the bag if that is open. */
export function useOpenFirstStep(): (open: () => void) => void {
  const router = useRouter();
  const isBagOpen = usePathname() === '/bag';

  return (open) => {
    if (isBagOpen) router.back();
    // By then the bag is closed, and a menu that asks by itself has settled.
    setTimeout(open);
  };
}
