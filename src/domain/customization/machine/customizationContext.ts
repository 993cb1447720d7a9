import type { DressingWeight, IngredientAssetVersion } from '@/order-api/schemaTypes.generated';

import type {
  CustomizationEditDataQuery,
  CustomizationProductFragment,
  CustomizationRestaurantFragment,
} from '../Customization.generated';
import { type DerivedModifiers, noModifiers } from '../rules/derivedModifiers';
import type { MixedDressingDetails } from '../rules/dressings';
import type { EncouragedChange } from '../rules/encouragedChanges';
import {
  type DishChoices,
  type ModificationGroup,
  type ModificationsList,
  readDishChoices,
} from '../rules/modifications';

export interface CustomizationMachineInput {
  productSlug: string;
  restaurantSlug: string;
  ingredientAssetVersion: IngredientAssetVersion;
  /** The dish of the cart that is being changed. */
  lineItemId?: string;
  /** The id of a dish from a past order. The new dish starts with its choices. */
  reorderLineItemId?: string;
  /** The guest's own name for that dish. */
  customName?: string;
  isDelivery: boolean;
  /** The weight of a dressing when it is first mixed in. Without this, it depends on the number of dressings. */
  defaultDressingWeight?: DressingWeight;
  /** Whether some ingredients are sold as included portions and paid extras. */
  isUpsellPricingEnabled: boolean;
}

type CustomizationLineItem = Extract<
  CustomizationEditDataQuery['lineItem'],
  { __typename: 'LineItemSuccess' }
>['lineItem'];

export interface CustomizationData {
  product: CustomizationProductFragment;
  restaurant: CustomizationRestaurantFragment;
  lineItem?: CustomizationLineItem;
}

export interface SelectedModifications extends DerivedModifiers {
  /** The recipe's ingredients. */
  initial: ModificationsList;
  active: ModificationsList;
}

export interface CustomizationMachineContext extends CustomizationMachineInput, DishChoices {
  product?: CustomizationProductFragment;
  productLineItem?: CustomizationLineItem;
  productRestaurant?: CustomizationRestaurantFragment;
  quantity: number;
  modifications: SelectedModifications;
  /** The groups to show: without empty ones, and with paid extras merged into the group that they continue. */
  modificationGroups: readonly ModificationGroup[];
  mixedDressingDetails: readonly MixedDressingDetails[];
  /** The choices with which the dish opened, as `describeChoices` writes them. */
  openedChoices?: string;
  /** The calories of one dish with its changes. */
  calories: number;
  /** The price of the changes for one dish, in cents. */
  netPrice: number;
  /** The choices that come back when the guest cancels. */
  lastKnownModifications?: SelectedModifications;
  lastKnownMixedDressingDetails: readonly MixedDressingDetails[];
  encouragedChangesList: readonly EncouragedChange[];
  /** The name of the required ingredient that a guest tried to remove. */
  requiredIngredientName?: string;
}

type IngredientEventType =
  | 'customization.add-modification'
  | 'customization.remove-modification'
  | 'customization.remove-modification-completely'
  | 'customization.remove-split-portion-completely'
  | 'customization.toggle-split-portion'
  | 'customization.dressing.increase-portions'
  | 'customization.dressing.decrease-portions'
  | 'customization.dressing.increase-weight'
  | 'customization.dressing.decrease-weight';

type PlainEventType =
  | 'customization.opened'
  | 'customization.start'
  | 'customization.continue'
  | 'customization.complete'
  | 'customization.cancel'
  | 'customization.retry-fetch'
  | 'customization.dressing-mode.mixed-in'
  | 'customization.dressing-mode.on-the-side'
  | 'customization.dressing-mode.toggle'
  | 'customization.dressing-mode.change-to-on-the-side-if-needed'
  | 'customization.dressing-mode.generate-mixed-dressings-details';

/** An `ingredientId` is the id of the ingredient, never that of its base. */
export type CustomizationMachineEvent =
  | { type: PlainEventType }
  | { type: IngredientEventType; ingredientId: string }
  | { type: 'customization.set-custom-name'; customName: string }
  | { type: 'customization.dressing.change-portions'; ingredientId: string; portions: number }
  | { type: 'customization.dressing.change-weight'; ingredientId: string; weight: DressingWeight };

export function createContext(input: CustomizationMachineInput): CustomizationMachineContext {
  return {
    ...input,
    ...readDishChoices({ modifierGroups: [], ingredients: [] }),
    quantity: 1,
    modifications: { initial: [], active: [], ...noModifiers },
    modificationGroups: [],
    mixedDressingDetails: [],
    calories: 0,
    netPrice: 0,
    lastKnownMixedDressingDetails: [],
    encouragedChangesList: [],
  };
}
