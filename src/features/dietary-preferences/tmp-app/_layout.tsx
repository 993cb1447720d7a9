import { Slot } from 'expo-router';
import type { PropsWithChildren } from 'react';
import { CartProviders } from '@/domain/cart/testing/CartProviders';
import { DietaryPreferencesProvider } from '@/domain/dietary-preferences/testing/DietaryPreferencesProvider';
import { useIsFirstAuthAttempt } from '@/domain/session/useIsFirstAuthAttempt';
import { useSession } from '@/domain/session/useSession';
import { ModalProvider } from '@/plinth/modals';
import { useOrderAppFonts } from '@/plinth/theme/useOrderAppFonts';
import { NoticeBannersOverlay } from '@/ui/notice-banners/NoticeBannersOverlay';

function Gate({ children }: PropsWithChildren) {
  useSession();
  const [a, b] = useOrderAppFonts();
  const first = useIsFirstAuthAttempt();
  return first || !(a || b) ? null : <DietaryPreferencesProvider>{children}</DietaryPreferencesProvider>;
}

export default function Layout() {
  return (
    <CartProviders>
      <ModalProvider>
        <Gate>
          <Slot />
          <NoticeBannersOverlay />
        </Gate>
      </ModalProvider>
    </CartProviders>
  );
}
