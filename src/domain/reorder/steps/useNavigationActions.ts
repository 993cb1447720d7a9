import { useRouter } from 'expo-router';

import { useDismissModals } from '@/domain/navigation/navigationReset';
import { useResponsive } from '@/plinth/theme';

import { useReorderState } from '../useReorderState';
import { useCancelReorder } from './endReorder';
import { useChangeLocation, useConfirmLocation } from './openStep';
import { useConflictReview } from './useConflictReview';

/** The functions of the back and close buttons on a step's screen. An undefined one has no button. */
export function useNavigationActions(): { onBack?: () => void; onClose?: () => void } {
  const router = useRouter();
  const dismissModals = useDismissModals();
  const { isXS } = useResponsive().currentBreakpoint;
  const { currentStep, previousStep, previousEvent } = useReorderState();
  const changeLocation = useChangeLocation();
  const confirmLocation = useConfirmLocation();
  const reviewConflicts = useConflictReview();
  const cancelReorder = useCancelReorder();

  const waysBack = {
    idle: undefined,
    // The guest has answered this question already, so the back button doesn't lead to it.
    activeBagWarning: undefined,
    locationSearch: () => changeLocation(),
    locationConfirmation: () => confirmLocation(),
    // Without these details, the search would treat the reorder as one without delivery.
    conflictReview: () => void reviewConflicts(previousEvent),
  };

  if (currentStep !== 'idle') {
    return { onBack: previousStep && waysBack[previousStep], onClose: () => cancelReorder() };
  }
  if (!isXS) return {};
  return {
    onClose() {
      dismissModals();
      router.navigate('/');
    },
  };
}
