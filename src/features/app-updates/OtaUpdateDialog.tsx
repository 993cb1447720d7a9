import { usePathname, useSegments } from 'expo-router';
import { lazy, Suspense, useState } from 'react';

import { useOtaUpdateMachine } from '@/domain/app-updates/OtaMachineProvider';
import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import { useActiveModalRecord, useModalContext } from '@/plinth/modals/ModalProvider';

import { loadOtaUpdateDialogContent } from './loadOtaUpdateDialogContent';

const OtaUpdateDialogContent = lazy(async () => ({
  default: (await loadOtaUpdateDialogContent()).OtaUpdateDialogContent,
}));

/** Offers to restart the app with a newer version, which is already loaded. It opens over every screen. */
export function OtaUpdateDialog() {
  const isEnabled = useFeatureFlag('OTA-update-in-app-checker-enabled');
  const { updateState } = useOtaUpdateMachine();
  const isBusy = useIsGuestBusy();
  const [isOpen, setIsOpen] = useState(false);
  const [hasBeenOpen, setHasBeenOpen] = useState(false);

  const hasNews = isEnabled && Object.values(updateState).includes(true);
  if (hasNews !== isOpen && !(hasNews && isBusy)) setIsOpen(hasNews);
  if (isOpen && !hasBeenOpen) setHasBeenOpen(true);
  // Other dialogs also wait while this one's script is still loading.
  useActiveModalRecord(isOpen);
  return <Suspense>{hasBeenOpen && <OtaUpdateDialogContent visible={isOpen} />}</Suspense>;
}

/** Whether a restart would interrupt the guest: above the tabs, at the gift cards' checkout, or in a dialog. */
function useIsGuestBusy(): boolean {
  const [group] = useSegments();
  const pathname = usePathname();
  const hasDialog = useModalContext()?.hasActiveModal ?? false;
  return group !== '(tabs)' || pathname.startsWith('/gift/checkout') || hasDialog;
}
