import { useState } from 'react';

import { useReorderState } from '@/domain/reorder/useReorderState';

/** Gives the reorder as it was when the screen opened. So a closing screen doesn't change when the reorder ends. */
export function useOpenedReorder() {
  const [reorder] = useState(useReorderState());
  return reorder;
}
