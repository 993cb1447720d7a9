import { shallowEqual, useSelector } from '@xstate/react';
import { memo, useDeferredValue } from 'react';
import { Text } from 'react-native';

import { A11Y_SELECTORS, useA11ySelector } from '@/common/accessibility/a11ySelectors';
import {
  type CustomizationValues,
  checkIfCanAddMoreModifications,
  getFormattedQuantity,
  getMaxPortionsForGroup,
  getPortionOptionsForIngredient,
  getUpsellPriceForIngredient,
  getValuesReader,
  sortGroupModifications,
} from '@/domain/customization/customizationValues';
import type { CustomizationActor } from '@/domain/customization/machine/customizationMachine';
import {
  type CustomizationModification,
  checkIfInStock,
  type ModificationGroup,
} from '@/domain/customization/rules/modifications';
import { useCustomizationContext, useCustomizationValue } from '@/domain/customization/useCustomizationContext';
import { useDietaryPreferencesMachine } from '@/domain/dietary-preferences/useDietaryPreferencesMachine';
import { useDietaryRestrictions } from '@/domain/dietary-preferences/useDietaryRestrictions';
import type { ScrollspyTargetProps } from '@/plinth/scrollspy';

import { CustomizationIngredientItem, type IngredientSenders } from './CustomizationIngredientItem';
import { CustomizationIngredientsGrid } from './CustomizationIngredientsGrid';
import { type CardStepper, useIsStepperOpen } from './cardStepper';

interface CustomizationModificationGroupProps
  extends Pick<ScrollspyTargetProps, 'measureCoordinates' | 'deregisterTarget'> {
  actor: CustomizationActor;
  modificationGroup: ModificationGroup;
  /** Whether the group's cards are rendered at once. Those of other groups follow a moment later. */
  isAtTop: boolean;
  helperText?: string;
  hasCount: boolean;
  stepper: CardStepper;
  senders: IngredientSenders;
}

/** A group of ingredients. Those of the recipe come first. */
export const CustomizationModificationGroup = memo(function CustomizationModificationGroup({
  actor,
  modificationGroup,
  isAtTop,
  helperText,
  hasCount,
  stepper,
  senders,
  ...spy
}: CustomizationModificationGroupProps) {
  const { id, name, displayName } = modificationGroup;
  const { allModificationsMap, initialModificationsMap } = useCustomizationContext(
    actor,
    'allModificationsMap',
    'initialModificationsMap',
  );
  const { isAllergensEnabled, restrictions } = useDietaryPreferencesMachine({ referrer: 'Customization' });
  const getNotice = useDietaryRestrictions({ isAllergensEnabled, restrictions });
  const isDrawn = useDeferredValue(true, isAtTop);
  const selector = useA11ySelector(A11Y_SELECTORS.CUSTOMIZATION.MODIFICATION_GROUP.CONTAINER, {
    group: displayName.toLowerCase(),
  });

  return (
    <CustomizationIngredientsGrid.Section
      targetId={id}
      ingredientKindName={displayName}
      subheading={hasCount && <GroupCount actor={actor} groupName={name} />}
      helperText={helperText}
      {...selector.props}
      {...spy}
    >
      {isDrawn && (
        <CustomizationIngredientsGrid.SectionStack>
          {sortGroupModifications({ initialModificationsMap }, modificationGroup).map(({ ingredient }, index) => {
            const modification = ingredient && allModificationsMap.get(ingredient.id);
            return (
              modification && (
                <CustomizationModificationItem
                  key={modification.id}
                  {...{ actor, modification, index, stepper, senders }}
                  notice={getNotice(modification.ingredient)}
                />
              )
            );
          })}
        </CustomizationIngredientsGrid.SectionStack>
      )}
    </CustomizationIngredientsGrid.Section>
  );
});

function GroupCount({ actor, groupName }: { actor: CustomizationActor; groupName: string }) {
  const count = useCustomizationValue(actor, (values) => getFormattedQuantity(values, groupName));
  return <Text>{count}</Text>;
}

interface CustomizationModificationItemProps {
  actor: CustomizationActor;
  modification: CustomizationModification;
  /** The position in the group. */
  index: number;
  notice?: string;
  stepper: CardStepper;
  senders: IngredientSenders;
}

/** Reads only the values that one card shows, so that a change doesn't render the other cards. */
const CustomizationModificationItem = memo(function CustomizationModificationItem({
  actor,
  modification,
  index,
  ...card
}: CustomizationModificationItemProps) {
  const { ingredient, modificationGroupName } = modification;
  const { id, kind, name, asset } = ingredient;
  const read = getValuesReader(actor);
  const state = useSelector(actor, (snapshot) => readCard(read(snapshot), modification), shallowEqual);
  const isOpen = useIsStepperOpen(card.stepper, id);
  const portionOptions = useSelector(
    actor,
    (snapshot) => (isOpen ? getPortionOptionsForIngredient(read(snapshot), id) : undefined),
    // A closed card computes no options. It keeps the last ones, as its menu still fades.
    (_, options) => options === undefined,
  );
  const selector = useA11ySelector(A11Y_SELECTORS.CUSTOMIZATION.MODIFICATION_GROUP.ITEM, {
    group: modificationGroupName.toLowerCase(),
    index,
  });
  return (
    <CustomizationIngredientItem
      {...{ id, kind, name, portionOptions }}
      {...state}
      {...card}
      assetUrl={asset.url}
      isOutOfStock={!checkIfInStock(modification)}
      dataSet={selector.props.dataSet}
    />
  );
});

/** Gives only primitive values, because they are compared for every card after each change. */
function readCard(
  values: CustomizationValues,
  { id, ingredient, modificationGroupName: group, modificationGroupVariation }: CustomizationModification,
) {
  const quantity = values.activeModificationsMap.get(id)?.quantity ?? 0;
  const isSplitPortion = modificationGroupVariation === 'SPLIT_PORTION';
  return {
    quantity,
    isSplitPortion,
    isLoneHalf: isSplitPortion && quantity > 0 && checkIfCanAddMoreModifications(values, group),
    maxPortionsForGroup: getMaxPortionsForGroup(values, group),
    isUpsellPricingEnabled: values.isUpsellPricingEnabled,
    upsellPrice: getUpsellPriceForIngredient(values, ingredient.id),
  };
}
