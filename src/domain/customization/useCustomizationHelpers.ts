import { useMemo } from 'react';

import type { DressingWeight } from '@/order-api/schemaTypes.generated';

import type { CustomizationActor } from './machine/customizationMachine';

/** Gives the functions that send events to the machine. Their identity doesn't change. */
export function useCustomizationHelpers(actor: CustomizationActor) {
  return useMemo(() => makeSenders(actor), [actor]);
}

function makeSenders(actor: CustomizationActor) {
  const matches: ReturnType<CustomizationActor['getSnapshot']>['matches'] = (state) =>
    actor.getSnapshot().matches(state);
  const complete = () => actor.send({ type: 'customization.complete' });

  return {
    startCustomization: () => actor.send({ type: 'customization.start' }),
    continueCustomization: () => actor.send({ type: 'customization.continue' }),
    retryFetchCustomizationData: () => actor.send({ type: 'customization.retry-fetch' }),

    // Each of these three buttons completes its own stage. So a double press can't complete the next stage, too.
    /** Completes the choice of ingredients. */
    endCustomization() {
      const isAsking = matches({ ready: { mode: { customization: 'encourage-more-changes' } } });
      if (matches({ ready: { mode: 'customization' } }) && !isAsking) complete();
    },
    /** Completes the suggestion to choose more. */
    selectDetails() {
      if (matches({ ready: { mode: { customization: 'encourage-more-changes' } } })) complete();
    },
    /** Completes the choice of dressings. */
    completeCustomization() {
      if (matches({ ready: { mode: 'details' } })) complete();
    },

    addIngredient: (ingredientId: string) => actor.send({ type: 'customization.add-modification', ingredientId }),
    removeIngredient: (ingredientId: string) => actor.send({ type: 'customization.remove-modification', ingredientId }),
    removeIngredientCompletely(ingredientId: string) {
      const modification = actor.getSnapshot().context.allModificationsMap.get(ingredientId);
      const isSplit = modification?.modificationGroupVariation === 'SPLIT_PORTION';
      actor.send({
        type: isSplit
          ? 'customization.remove-split-portion-completely'
          : 'customization.remove-modification-completely',
        ingredientId,
      });
    },
    toggleSplitPortion: (ingredientId: string) =>
      actor.send({ type: 'customization.toggle-split-portion', ingredientId }),

    setDressingModeToOnTheSide: () => actor.send({ type: 'customization.dressing-mode.on-the-side' }),
    setDressingModeToMixedIn: () => actor.send({ type: 'customization.dressing-mode.mixed-in' }),
    changeDressingPortions: (ingredientId: string, portions: number) =>
      actor.send({ type: 'customization.dressing.change-portions', ingredientId, portions }),
    changeDressingWeight: (ingredientId: string, weight: DressingWeight) =>
      actor.send({ type: 'customization.dressing.change-weight', ingredientId, weight }),
  };
}
