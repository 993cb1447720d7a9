import { useEffect, useEffectEvent, useState } from 'react';

import { returnToLastPage } from '@/device/links/returnToLastPage';
import { useNavigateBack } from '@/domain/navigation/navigationReset';
import { useReorderState } from '@/domain/reorder/useReorderState';

/** Gives the reorder as it was when the screen opened. So a closing screen doesn't change when the reorder ends. */
export function useOpenedReorder() {
  const [reorder] = useState(useReorderState());
  return reorder;
}

/**
 * Whether a step opened without its reorder: the browser has loaded the page anew, or has gone forward to it. The guest
 * then goes back to the page where the reorder began, as that can begin it again.
 */
export function useForgottenReorder(): boolean {
  const isForgotten = useOpenedReorder().currentStep === 'idle';
  const navigateBack = useNavigateBack();
  const leave = useEffectEvent(() => {
    if (!returnToLastPage()) navigateBack();
  });
  useEffect(() => {
    if (isForgotten) leave();
  }, [isForgotten]);
  return isForgotten;
}
