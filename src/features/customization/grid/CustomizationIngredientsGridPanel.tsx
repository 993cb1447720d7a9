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
  /** In the order in which they are shown. */
  modificationGroups: readonly ModificationGroup[];
  /** Where to scroll: a new record each time that somebody asks, even if it is for the same group. */
  target?: { groupId: string };
}

/** Everything that can go into the dish. On wider screens a strip leads from group to group. */
export function CustomizationIngredientsGridPanel({
  actor,
  modificationGroups,
  target,
}: CustomizationIngredientsGridPanelProps) {
  const { isXS } = useResponsive().currentBreakpoint;
  const spy = useScrollspy({ defaultTargetId: target?.groupId ?? modificationGroups[0]?.id });
  const { measureCoordinates, deregisterTarget } = spy;
  const stepper = useCustomizationStepperTimeout();
  const senders = useIngredientSenders(actor, isXS);
  const getHelperText = useHelperText();

  const follow = useEffectEvent(() => {
    // On a phone the guest comes from another tab, and finds the group already there.
    if (target) spy.scrollTo(target.groupId, { animated: !isXS });
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: each new wish counts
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
            // Wider screens show both beside the grid, with what is chosen.
            helperText={isXS ? getHelperText(group) : undefined}
            hasCount={isXS}
            {...{ actor, stepper, senders, measureCoordinates, deregisterTarget }}
          />
        ))}
      </CustomizationIngredientsGrid.Container>
    </View>
  );
}

/** On a phone. Drawing more before the first frame would only hold it up. */
const CARDS_OF_A_SCREEN = 12;

/** Whether a guest sees some of the group's cards before scrolling. */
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
