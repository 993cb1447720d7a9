import type { ReactNode } from 'react';

import type { TransparentModalProps } from '@/plinth/modals';
import { useResponsive } from '@/plinth/theme';

import { TransparentModal } from './TransparentModal';
import { useReorderHeader } from './useReorderHeader';

interface StepFrameProps extends Pick<TransparentModalProps, 'children' | 'fitHeight' | 'size' | 'testID' | 'onClose'> {
  /** Stands in the header that phones have. */
  title?: ReactNode;
}

/** The screen of a step: a page on phones, else a dialog, large by default. */
export function StepFrame({ title, size = 'large', fitHeight, ...props }: StepFrameProps) {
  const { isXS } = useResponsive().currentBreakpoint;
  useReorderHeader(title);
  return (
    <TransparentModal {...props} size={isXS ? 'full' : size} fitHeight={!isXS && fitHeight} mobileEdges={['bottom']} />
  );
}
