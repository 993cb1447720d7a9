import { usePathname, useSegments } from 'expo-router';
import { type ComponentType, useEffect, useState } from 'react';

import { useOtaUpdateMachine } from '@/domain/app-updates/OtaMachineProvider';
import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import { useActiveModalRecord, useModalContext } from '@/plinth/modals/ModalProvider';

import { loadOtaUpdateDialogContent } from './loadOtaUpdateDialogContent';

/** Offers to restart the app with a newer version, which is already loaded. It opens over every screen. */
export function OtaUpdateDialog() {
  const isEnabled = useFeatureFlag('OTA-update-in-app-checker-enabled');
  const { updateState } = useOtaUpdateMachine();
  const isBusy = useIsGuestBusy();
  const [Content, setContent] = useState<ComponentType<{ visible: boolean }>>();
  const [isOpen, setIsOpen] = useState(false);

  useEffect(() => {
    // Once there is a newer version, the host may no longer have this one's scripts. So this one is loaded before.
    if (isEnabled) loadOtaUpdateDialogContent().then((loaded) => setContent(() => loaded.OtaUpdateDialogContent));
  }, [isEnabled]);

  const hasNews = isEnabled && Content !== undefined && Object.values(updateState).includes(true);
  if (hasNews !== isOpen && !(hasNews && isBusy)) setIsOpen(hasNews);
  // Other dialogs wait from now on, as this one opens a moment later.
  useActiveModalRecord(isOpen);
  return Content && <Content visible={isOpen} />;
}

/** Whether a restart would interrupt the guest: above the tabs, at the gift cards' checkout, or in a dialog. */
function useIsGuestBusy(): boolean {
  const [group] = useSegments();
  const pathname = usePathname();
  const hasDialog = useModalContext()?.hasActiveModal ?? false;
  return group !== '(tabs)' || pathname.startsWith('/gift/checkout') || hasDialog;
}
