/*
 * Supplies what the customization screens show around a dish's choices: editorial texts, the
 * helper line of a group and the order of the groups. The texts come from a Contentful entry, the
 * helper line from react-intl messages, and the groups from the actor's current values. Separate
 * feature flags control the helper text about free portions and the premium-first order. The hooks
 * don't depend on each other, so a screen can call just those it needs.
 */
import { useIntl } from 'react-intl';

import { useContentfulContentTypeEntry } from '@/domain/content/contentEntries';
import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import { useTrackEventEffect } from '@/domain/telemetry/telemetry';
import type { IngredientKind } from '@/order-api/schemaTypes.generated';
import type { ContentAsset } from '@/services/content/ContentClient';

import type { CustomizationActor } from './machine/customizationMachine';
import type { ModificationGroup } from './rules/modifications';
import { useCustomizationValue } from './useCustomizationContext';

type TextField =
  | 'orderCustomizeConfirmExitMessage'
  | 'orderCustomizeConfirmExitConfirmButtonTitle'
  | 'orderCustomizeConfirmExitCancelButtonTitle'
  | 'outOfStockSingleIngredientBody'
  | 'outOfStockMultipleIngredientsBody'
  | 'outOfStockSingleIngredientButtonTitle'
  | 'outOfStockMultipleIngredientsButtonTitle'
  | 'encourageChangesHeading'
  | 'encourageChangesBaseHeading'
  | 'encourageChangesNoSelectionHeading'
  | 'encourageChangesBody'
  | 'encourageChangesBaseBody'
  | 'encourageChangesContinueButtonTitle'
  | 'encourageChangesGoBackButtonTitle'
  | 'requiredModificationBody'
  | 'requiredModificationButtonTitle'
  | 'restrictionModalTitle'
  | 'restrictionModalButtonTitle';

/** The brand's texts and pictures for the screens on which guests compose a dish. Each field may be missing. */
export type CustomizationContentFields = Partial<Record<TextField, string>> & {
  dressingDetailsImage?: ContentAsset;
};

/**
 * Until the entry has data, `fields` is undefined, and even a loaded entry may lack single texts.
 * Callers therefore need a fallback at both levels.
 */
export function useCustomizationContent(): { fields?: CustomizationContentFields; fetching: boolean } {
  const { data, fetching } = useContentfulContentTypeEntry<CustomizationContentFields>({
    contentType: 'productDetailsPage',
  });
  return { fields: data?.fields, fetching };
}

const messages = {
  dressing: { id: 'uCK4vi', defaultMessage: 'Portions + details on next page' },
  free: {
    id: 't4QYgJ',
    defaultMessage:
      '{quantity, select, 1 {First one is included} 2 {First two are included} 3 {First three are included} 4 {First four are included} 5 {First five are included} 6 {First six are included} 7 {First seven are included} 8 {First eight are included} 9 {First nine are included} 10 {First ten are included} other {Several are included}}',
  },
};

interface HelpedGroup {
  ingredientKind?: IngredientKind;
  freeAggregateQuantity?: number | null;
}

/** Gives a function that writes the line under a group's title, where there is something to say. */
export function useModificationGroupHelperText(): (group: HelpedGroup) => string | undefined {
  const { formatMessage } = useIntl();
  const isFreeAggregateMessageEnabled = useFeatureFlag('DEZO-4030-free-cyo-toppings-message-enabled');
  // The kind is checked first, so a dressing group gets its own line whatever its quantity or the
  // flag. For other groups, a quantity of 0, null or undefined gives no line. With the flag on, 2
  // gives "First two are included", and 12 falls to the `other` branch, "Several are included".
  return ({ ingredientKind, freeAggregateQuantity: quantity }) => {
    if (ingredientKind === 'DRESSING') return formatMessage(messages.dressing);
    return quantity && isFreeAggregateMessageEnabled ? formatMessage(messages.free, { quantity }) : undefined;
  };
}

/** The groups of a dish in display order. An experiment puts the premium ingredients first. */
export function useSortedModifications(actor: CustomizationActor): readonly ModificationGroup[] {
  const groups = useCustomizationValue(actor, ({ modificationGroups }) => modificationGroups);
  const arePremiumsFirst = useFeatureFlag('MNU-9207-pdp-premium-top-display');
  // Guests without the flag send no event, so the cohort can be the constant "test".
  useTrackEventEffect({
    name: 'customization.ab-test.cohort-assigned',
    payload: { test_name: 'premium-top-display', cohort: 'test' },
    skip: !arePremiumsFirst,
  });
  if (!arePremiumsFirst) return groups;
  // The match is on the displayed name, in any letter case, so renaming a group can change its
  // place.
  const isPremium = ({ displayName }: ModificationGroup) => displayName.toLowerCase().includes('premium');
  // Both filters keep the menu's order within their part: Bases, Premium Toppings, Dressings
  // becomes Premium Toppings, Bases, Dressings.
  return [...groups.filter(isPremium), ...groups.filter((group) => !isPremium(group))];
}
