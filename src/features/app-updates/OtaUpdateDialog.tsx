import { usePathname, useSegments } from 'expo-router';
import { lazy, Suspense, useState } from 'react';

import { useOtaUpdateMachine } from '@/domain/app-updates/OtaMachineProvider';
import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import { useActiveModalRecord, useModalContext } from '@/plinth/modals/ModalProvider';

import { loadOtaUpdateDialogContent } from './loadOtaUpdateDialogContent';

const OtaUpdateDialogContent = lazy(async () => ({
  default: (await loadOtaUpdateDialogContent()).OtaUpdateDialogContent,
}));

/** Offers a newer version of the app that has been loaded, over whatever screen is open. */
export function OtaUpdateDialog() {
  const isEnabled = useFeatureFlag('OTA-update-in-app-checker-enabled');
  const { updateState } = useOtaUpdateMachine();
  const isBusy = useIsGuestBusy();
  const [isOpen, setIsOpen] = useState(false);
  const [hasBeenOpen, setHasBeenOpen] = useState(false);

  const hasNews = isEnabled && Object.values(updateState).includes(true);
  if (hasNews !== isOpen && !(hasNews && isBusy)) setIsOpen(hasNews);
  if (isOpen && !hasBeenOpen) setHasBeenOpen(true);
  // Other dialogs have to wait while this one is still being loaded, too.
  useActiveModalRecord(isOpen);
  return <Suspense>{hasBeenOpen && <OtaUpdateDialogContent visible={isOpen} />}</Suspense>;
}

/** A restart would lose what they do above the tabs, such as paying, and on the page that sells gift cards. */
function useIsGuestBusy(): boolean {
  const [group] = useSegments();
  const pathname = usePathname();
  const hasDialog = useModalContext()?.hasActiveModal ?? false;
  return group !== '(tabs)' || pathname.startsWith('/gift/checkout') || hasDialog;
}
