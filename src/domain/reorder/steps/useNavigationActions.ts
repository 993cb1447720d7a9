import { useRouter } from 'expo-router';

import { useDismissModals } from '@/domain/navigation/navigationReset';
import { useResponsive } from '@/plinth/theme';

import { useReorderState } from '../useReorderState';
import { useCancelReorder } from './endReorder';
import { useChangeLocation, useConfirmLocation } from './openStep';
import { useConflictReview } from './useConflictReview';

/** The ways back and out that a step's screen offers; one that isn't there has no button. */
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
    // Nothing leads back to the question that was answered.
    activeBagWarning: undefined,
    locationSearch: () => changeLocation(),
    locationConfirmation: () => confirmLocation(),
    // The search would take missing details for a place without delivery.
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
