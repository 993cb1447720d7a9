/*
 * Shows what is in the customized dish, one section for each modification group, and lets the
 * guest change quantities, remove ingredients or go and add more. The customization state is read
 * from the actor through the context, and presses go back to that actor through the helpers. The
 * list itself keeps only the id of the active ingredient, which the rows of all sections share.
 * Limits and counts are looked up by a group's name, whereas ingredients are matched to a group by
 * its id. Review mode changes nothing here but the reporting of changes.
 */
import { type ReactNode, useState } from 'react';
import { useIntl } from 'react-intl';
import { Pressable, StyleSheet, View } from 'react-native';

import { A11Y_SELECTORS, useA11ySelector } from '@/common/accessibility/a11ySelectors';
import { useModificationGroupHelperText } from '@/domain/customization/customizationContent';
import {
  checkIfCanAddMoreModifications,
  getFormattedQuantity,
  getMaxPortionsForGroup,
} from '@/domain/customization/customizationValues';
import type { CustomizationActor } from '@/domain/customization/machine/customizationMachine';
import { checkIfDressingIngredient } from '@/domain/customization/rules/dressings';
import type { ModificationGroup } from '@/domain/customization/rules/modifications';
import { useCustomizationContext } from '@/domain/customization/useCustomizationContext';
import { useCustomizationHelpers } from '@/domain/customization/useCustomizationHelpers';
import { getRestrictionLabel } from '@/domain/dietary-preferences/preferenceNames';
import { useDietaryPreferencesMachine } from '@/domain/dietary-preferences/useDietaryPreferencesMachine';
import { useDietaryRestrictions } from '@/domain/dietary-preferences/useDietaryRestrictions';
import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import { useTelemetry } from '@/domain/telemetry/telemetry';
import { DoublePressGuard } from '@/plinth/buttons/DoublePressGuard';
import { Icon } from '@/plinth/icons';
import { BodyText } from '@/plinth/text';
import { OPACITY, theme } from '@/plinth/theme';
import { linkKeyProps } from '@/plinth/theme/keyProps';

import { CustomizationSelectedIngredientV2 } from './SelectedIngredient';

interface Props {
  actor: CustomizationActor;
  modificationGroups: readonly ModificationGroup[];
  /** Whether the list fills the page. Otherwise, the available ingredients are beside it. */
  isReview?: boolean;
  /**
   * Gets the whole group. The list doesn't navigate by itself, so what opens is up to the caller.
   */
  onAddMore: (group: ModificationGroup) => void;
}

/** The dish's ingredients, group by group. */
export function SelectedIngredientsList({ actor, modificationGroups, isReview = false, onAddMore }: Props) {
  const { track } = useTelemetry();
  // One id for the whole list, so activating an ingredient replaces the one that was active in any
  // section. Undefined, as at first, means that none is.
  const [activeId, setActiveId] = useState<string>();
  const getHelperText = useModificationGroupHelperText();
  // With the flag on, a group shows its own text even if that is empty; the computed text doesn't
  // step in.
  const hasOwnHelperText = useFeatureFlag('DEZO-4762-modification-group-helper-text-enabled');
  const { isAllergensEnabled, restrictions } = useDietaryPreferencesMachine({ referrer: 'Customization' });
  const getRestrictionNotice = useDietaryRestrictions({ isAllergensEnabled, restrictions });
  const { addIngredient, removeIngredient, removeIngredientCompletely } = useCustomizationHelpers(actor);
  // The rest object, counts, keeps the two values by group together, because the value helpers
  // below take them as one argument.
  const { activeModifications, modificationLimits, ...counts } = useCustomizationContext(
    actor,
    'activeModifications',
    'modificationLimits',
    'activeModificationsCountByGroups',
    'maxModificationsByGroups',
  );

  // Builds the event's name from the change: 'added' gives
  // customization.review-tab.ingredient-added. Outside review nothing is sent, so the callers
  // needn't check.
  const trackReview = (change: 'added' | 'removed') => {
    if (isReview) track(`customization.review-tab.ingredient-${change}`);
  };
  const add = (ingredientId: string) => {
    addIngredient(ingredientId);
    trackReview('added');
  };
  // Lowering the quantity is reported as 'removed', just like taking the ingredient out
  // altogether; the event doesn't tell the two apart.
  const remove = (ingredientId: string) => {
    removeIngredient(ingredientId);
    trackReview('removed');
  };
  const removeCompletely = (ingredientId: string) => {
    removeIngredientCompletely(ingredientId);
    trackReview('removed');
  };

  // A group without chosen ingredients still gets its section, with the heading and the button to
  // add some.
  const sections = modificationGroups.map((group, index) => {
    // A group may have no entry in the limits. The empty object then leaves freeAggregateQuantity
    // undefined instead of throwing.
    const { freeAggregateQuantity } = modificationLimits[group.name] ?? {};
    // Decides two things for the rows: at 1 they are disabled, and for split portions it is the
    // quantity from which a portion no longer counts as half.
    const maxPortions = getMaxPortionsForGroup(counts, group.name);
    return (
      <Section
        key={group.id}
        name={group.displayName}
        helperText={
          hasOwnHelperText
            ? group.helperText
            : getHelperText({ freeAggregateQuantity, ingredientKind: group.modificationIngredientKind })
        }
        count={getFormattedQuantity(counts, group.name)}
        isLast={index === modificationGroups.length - 1}
        isFull={!checkIfCanAddMoreModifications(counts, group.name)}
        onAddMore={() => onAddMore(group)}
      >
        {activeModifications
          .filter(({ modificationGroupId }) => modificationGroupId === group.id)
          .map((modification) => {
            const { ingredient, quantity, modificationGroupVariation } = modification;
            // Only split portions can be halves. With a maximum of 2, a quantity of 1 is shown as
            // half and a quantity of 2 isn't; without SPLIT_PORTION a quantity of 1 stays an
            // ordinary portion.
            const isSplitPortion = modificationGroupVariation === 'SPLIT_PORTION';
            // The same switch goes to the restriction notices above, so labels and notices speak
            // of the same kind of property. An ingredient without any gets an empty string.
            const properties = isAllergensEnabled ? ingredient.allergenProperties : ingredient.dietaryProperties;
            return (
              <CustomizationSelectedIngredientV2
                key={ingredient.id}
                ingredientId={ingredient.id}
                ingredientName={ingredient.name}
                pictureUrl={ingredient.asset?.url}
                quantity={quantity}
                isSplitPortion={isSplitPortion}
                isHalfPortion={isSplitPortion && quantity < maxPortions}
                isActive={ingredient.id === activeId}
                // The guest chooses the portions of dressings on the next page.
                isDisabled={maxPortions === 1 || checkIfDressingIngredient(modification)}
                restrictionNotice={getRestrictionNotice(ingredient)}
                dietaryRestrictions={properties.map(({ name }) => getRestrictionLabel(name)).join(', ')}
                setActiveId={setActiveId}
                onIncreaseQuantity={add}
                onDecreaseQuantity={remove}
                onRemove={removeCompletely}
              />
            );
          })}
      </Section>
    );
  });
  // The guard's key is the number of chosen ingredients, so React mounts a new guard when that
  // number rises or falls, but not when only a quantity changes.
  return (
    <View>
      {sections}
      {/* When an ingredient goes, the next one moves under the guest's finger. */}
      <DoublePressGuard key={activeModifications.length} />
    </View>
  );
}

interface SectionProps {
  name: string;
  helperText?: string | null;
  /** The group's count, such as 2/4. */
  count?: string;
  /**
   * The last section has no line below it, since nothing follows to be divided from.
   */
  isLast: boolean;
  /** Whether the group is full. */
  isFull: boolean;
  onAddMore: () => void;
  children: ReactNode;
}

/**
 * Lays out one group around the rows that it gets as children. A missing or empty helper text
 * leaves no line behind, and a full group keeps its button, only disabled.
 */
function Section({ name, helperText, count, isLast, isFull, onAddMore, children }: SectionProps) {
  // The name is lowercased for the selector, so a group shown as Sauces is identified as sauces.
  const selector = useA11ySelector(A11Y_SELECTORS.CUSTOMIZATION.ASIDE_SELECTED_INGREDIENTS_SECTION, {
    group: name.toLowerCase(),
  });
  return (
    <View {...selector.props} style={[styles.section, !isLast && styles.divided]}>
      <View style={styles.heading}>
        <View style={styles.texts}>
          <BodyText role="heading" aria-level={2} bold sizeMatch={['16']} style={styles.name}>
            {name}
          </BodyText>
          {helperText ? (
            <BodyText sizeMatch={['14']} style={styles.helperText}>
              {helperText}
            </BodyText>
          ) : null}
        </View>
        {count && (
          <BodyText sizeMatch={['16']} style={styles.count}>
            {count}
          </BodyText>
        )}
      </View>
      {children}
      <AddMoreIngredientsButton groupName={name} isDisabled={isFull} onPress={onAddMore} />
    </View>
  );
}

interface AddMoreIngredientsButtonProps {
  groupName: string;
  isDisabled: boolean;
  onPress: () => void;
}

function AddMoreIngredientsButton({ groupName, isDisabled, onPress }: AddMoreIngredientsButtonProps) {
  const { formatMessage } = useIntl();
  // The name is lowercased to fit into the sentence: Sauces gives "Add sauces". An empty name
  // would leave the verb without an object, so the general text takes its place.
  const text = groupName
    ? formatMessage(
        { id: 'U8FOTG', defaultMessage: 'Add {modification_group_name}' },
        { modification_group_name: groupName.toLowerCase() },
      )
    : formatMessage({ id: 'MvjSOk', defaultMessage: 'Add more ingredients' });
  // The underline is tied to isDisabled as well, so hovering over a disabled button doesn't make
  // it look like a working link. hovered is reported on the web only, hence optional.
  return (
    <Pressable {...linkKeyProps} role="link" disabled={isDisabled} onPress={onPress} style={styles.addMore}>
      {({ pressed, hovered }: { pressed: boolean; hovered?: boolean }) => (
        <>
          <View style={styles.plate}>
            <Icon
              name="IconPlus2"
              width={theme.spacing[4]}
              height={theme.spacing[4]}
              color={isDisabled ? OPACITY.DARK_KALE.DARK : theme.colors.BLACK}
            />
          </View>
          <BodyText
            sizeMatch={['18']}
            underline={!isDisabled && (pressed || hovered)}
            style={isDisabled ? styles.disabledText : styles.addMoreText}
          >
            {text}
          </BodyText>
        </>
      )}
    </Pressable>
  );
}

// The size of the ingredients' pictures above.
const PLATE_SIZE = 36;

/**
 * The texts may shrink, so a long name wraps instead of pushing the count out of the row. The add
 * button is only as wide as its content, which keeps the rest of its row from reacting to presses.
 * The plate's radius is half its size, 18 of 36, which makes it a circle.
 */
const styles = StyleSheet.create({
  section: { gap: theme.spacing[2], padding: theme.spacing[4], paddingTop: theme.spacing[6] },
  divided: { borderBottomWidth: 1, borderBottomColor: theme.colors.GRAY },
  heading: { flexDirection: 'row', justifyContent: 'space-between', gap: theme.spacing[4] },
  texts: { flexShrink: 1 },
  name: { textTransform: 'capitalize' },
  helperText: { color: OPACITY.DARK_KALE.DARKER },
  count: { color: theme.colors.CHARCOAL },
  addMore: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: theme.spacing[2],
    minHeight: theme.spacing[11],
    paddingVertical: theme.spacing[1],
    paddingHorizontal: theme.spacing[2],
  },
  plate: {
    alignItems: 'center',
    justifyContent: 'center',
    width: PLATE_SIZE,
    height: PLATE_SIZE,
    borderRadius: PLATE_SIZE / 2,
    backgroundColor: OPACITY.DARK_KALE.ALMOST_TRANSPARENT,
  },
  addMoreText: { color: theme.colors.KALE },
  disabledText: { color: OPACITY.DARK_KALE.DARK },
});
