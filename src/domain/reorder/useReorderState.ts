import { useSelector } from '@xstate/react';

import { useGlobalAppState } from '@/domain/app-state/globalAppState';

import { noReorder, type ReorderContext, type ReorderStep } from './reorderContext';

interface ReorderState extends ReorderContext {
  currentStep: ReorderStep;
  /** The details that a screen passes on to the next step of the same reorder. */
  previousEvent: ReorderContext;
}

/** The reorder under way, if there is one. */
export function useReorderState(): ReorderState {
  const { reorderMachineRef } = useGlobalAppState();
  const currentStep = useSelector(reorderMachineRef, (state) => state?.value) ?? 'idle';
  const context = useSelector(reorderMachineRef, (state) => state?.context) ?? noReorder;
  return { ...context, currentStep, previousEvent: context };
}
