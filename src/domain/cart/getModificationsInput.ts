import type { IngredientSubstitutionInput, MixedDressingDetailInput } from '@/order-api/schemaTypes.generated';

import { extractIngredientId, type IngredientRecord } from './extractIngredientId';
import { extractMixedDressingDetails } from './extractMixedDressingDetails';
import { extractSubstitution } from './extractSubstitution';

/** What a guest changes about a dish; a list that is left out is empty. */
export interface Modifications {
  additions?: readonly IngredientRecord[];
  removals?: readonly IngredientRecord[];
  substitutions?: readonly IngredientSubstitutionInput[];
  mixedDressingDetails?: readonly MixedDressingDetailInput[];
}

/** The changes in the form that the API takes. */
export function getModificationsInput({
  additions = [],
  removals = [],
  substitutions = [],
  mixedDressingDetails = [],
}: Modifications = {}) {
  return {
    additions: additions.map(extractIngredientId),
    removals: removals.map(extractIngredientId),
    substitutions: substitutions.map(extractSubstitution),
    mixedDressingDetails: mixedDressingDetails.map(extractMixedDressingDetails),
  };
}
