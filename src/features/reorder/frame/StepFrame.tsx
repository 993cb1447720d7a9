import type { ReactNode } from 'react';

import type { TransparentModalProps } from '@/plinth/modals';
import { useResponsive } from '@/plinth/theme';

import { StepArea } from './StepArea';
import { TransparentModal } from './TransparentModal';
import { useReorderHeader } from './useReorderHeader';

interface StepFrameProps extends Pick<TransparentModalProps, 'children' | 'fitHeight' | 'size' | 'testID' | 'onClose'> {
  /** What a screen reader calls the step. */
  label: string;
  /** Stands in the header that phones have. */
  title?: ReactNode;
}

/** The screen of a step: a page on phones, else a dialog, large by default. */
export function StepFrame({ label, title, size = 'large', fitHeight, children, ...props }: StepFrameProps) {
  const { isXS } = useResponsive().currentBreakpoint;
  useReorderHeader(title);
  return (
    <TransparentModal {...props} size={isXS ? 'full' : size} fitHeight={!isXS && fitHeight} mobileEdges={['bottom']}>
      <StepArea label={label}>{children}</StepArea>
    </TransparentModal>
  );
}
