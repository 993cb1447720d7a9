import { useEffect, useEffectEvent, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';

import { useModificationGroupHelperText } from '@/domain/customization/customizationContent';
import { getValuesReader } from '@/domain/customization/customizationValues';
import type { CustomizationActor } from '@/domain/customization/machine/customizationMachine';
import { findActiveModification, type ModificationGroup } from '@/domain/customization/rules/modifications';
import { useCustomizationHelpers } from '@/domain/customization/useCustomizationHelpers';
import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import { useTelemetry } from '@/domain/telemetry/telemetry';
import { useScrollspy } from '@/plinth/scrollspy';
import { useResponsive } from '@/plinth/theme';

import type { IngredientSenders } from './CustomizationIngredientItem';
import { CustomizationIngredientsGrid } from './CustomizationIngredientsGrid';
import { CustomizationModificationGroup } from './CustomizationModificationGroup';
import { useCustomizationStepperTimeout } from './cardStepper';

interface CustomizationIngredientsGridPanelProps {
  actor: CustomizationActor;
  /** The groups in display order. */
  modificationGroups: readonly ModificationGroup[];
  /** The group to which the grid scrolls. Each request is a new object, even for the same group. */
  target?: { groupId: string };
  /** The group to start with. A turned phone gets a new grid, which goes on where the last one was. */
  startGroupId?: string;
  onActiveGroupChange?: (groupId: string) => void;
}

/** All ingredients that the guest can choose. On wider screens, there is a navigation between the groups. */
export function CustomizationIngredientsGridPanel({
  actor,
  modificationGroups,
  target,
  startGroupId = modificationGroups[0]?.id,
  onActiveGroupChange,
}: CustomizationIngredientsGridPanelProps) {
  const { isXS } = useResponsive().currentBreakpoint;
  const spy = useScrollspy({ defaultTargetId: startGroupId, onActiveTargetIdChange: onActiveGroupChange });
  const { measureCoordinates, deregisterTarget } = spy;
  const stepper = useCustomizationStepperTimeout();
  const senders = useIngredientSenders(actor, isXS);
  const getHelperText = useHelperText();

  const follow = useEffectEvent(() => {
    // On a phone the guest comes from another tab, so the list jumps to the group without an animation.
    if (target) spy.scrollTo(target.groupId, { animated: !isXS });
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: each new target counts, even for the same group
  useEffect(() => follow(), [target]);

  return (
    <View style={styles.panel}>
      {!isXS && (
        <CustomizationIngredientsGrid.Nav ref={spy.navScrollViewRef}>
          {modificationGroups.map(({ id, displayName }) => (
            <CustomizationIngredientsGrid.NavItem
              key={id}
              targetId={id}
              ingredientKindName={displayName}
              isActive={id === spy.activeTargetId}
              navScrollViewRef={spy.navScrollViewRef}
              onPress={spy.scrollTo}
            />
          ))}
        </CustomizationIngredientsGrid.Nav>
      )}
      <CustomizationIngredientsGrid.Container
        ref={spy.scrollViewRef}
        onLayout={spy.onScrollViewLayout}
        onContentSizeChange={spy.onScrollViewContentSizeChange}
      >
        {modificationGroups.map((group, index) => (
          <CustomizationModificationGroup
            key={group.id}
            modificationGroup={group}
            isAtTop={checkIfAtTop(modificationGroups, index)}
            // Wider screens show the text and the count beside the grid, with the selected ingredients.
            helperText={isXS ? getHelperText(group) : undefined}
            hasCount={isXS}
            {...{ actor, stepper, senders, measureCoordinates, deregisterTarget }}
          />
        ))}
      </CustomizationIngredientsGrid.Container>
    </View>
  );
}

/** The number of cards that fill a phone's screen. More of them would only delay the first render. */
const CARDS_OF_A_SCREEN = 12;

/** Whether some of the group's cards are visible before the guest scrolls. */
const checkIfAtTop = (groups: readonly ModificationGroup[], index: number) =>
  groups.slice(0, index).flatMap(({ modifications }) => modifications).length < CARDS_OF_A_SCREEN;

function useHelperText(): (group: ModificationGroup) => string | undefined {
  const getComputedText = useModificationGroupHelperText();
  const isOwnTextEnabled = useFeatureFlag('DEZO-4762-modification-group-helper-text-enabled');
  return ({ helperText, modificationIngredientKind: ingredientKind, freeAggregateQuantity }) =>
    isOwnTextEnabled ? (helperText ?? undefined) : getComputedText({ ingredientKind, freeAggregateQuantity });
}

function useIngredientSenders(actor: CustomizationActor, isTracked: boolean): IngredientSenders {
  const { addIngredient, removeIngredient, toggleSplitPortion } = useCustomizationHelpers(actor);
  const { track } = useTelemetry();
  return useMemo(
    () => ({
      onIncrement(ingredientId) {
        addIngredient(ingredientId);
        if (isTracked) track('customization.ingredients-tab.ingredient-added');
        const { activeModifications } = getValuesReader(actor)(actor.getSnapshot());
        return findActiveModification(ingredientId, activeModifications) !== undefined;
      },
      onDecrement(ingredientId) {
        removeIngredient(ingredientId);
        if (isTracked) track('customization.ingredients-tab.ingredient-removed');
      },
      onToggleSplitPortion: toggleSplitPortion,
    }),
    [actor, addIngredient, removeIngredient, toggleSplitPortion, track, isTracked],
  );
}

const styles = StyleSheet.create({ panel: { flex: 1 } });
