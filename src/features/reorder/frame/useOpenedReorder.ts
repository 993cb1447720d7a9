import { useState } from 'react';

import { useReorderState } from '@/domain/reorder/useReorderState';

/** The reorder as it was when the screen opened: a screen that closes goes on showing it after the reorder's end. */
export function useOpenedReorder() {
  const [reorder] = useState(useReorderState());
  return reorder;
}
