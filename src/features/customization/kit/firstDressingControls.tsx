/*
 * Offers the choices of dressing portions, dressing weight and bread, under a title that fits the
 * way the dressing is served. None of the controls remembers a selection: they derive it from
 * their props, and report a new one through a callback. The caller has to store it and pass it
 * back, or the old option stays selected. Both dressing controls share one lookup in the list of
 * active dressings.
 */
import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';

import type { CustomizationModification } from '@/domain/customization/rules/modifications';
import { DressingWeight } from '@/order-api/schemaTypes.generated';
import { RadioGroup, RadioItem } from '@/plinth/choices';
import { BodyText } from '@/plinth/text';
import { theme } from '@/plinth/theme';

import {
  DressingControl,
  type ShownDressingMode,
  usePortionOptions,
  useWeightOptions,
} from '../dressing/dressingControls';
import { CustomizationSectionTitle } from './footer';

/** The amount of each dressing in the dish, by the ingredient's id. */
interface ActiveDressingDetails {
  id: string;
  portionsNumber: number;
  weight?: DressingWeight;
}

interface DressingProps {
  ingredientModification: CustomizationModification;
  activeDressingsDetails: readonly ActiveDressingDetails[];
  isDisabled: boolean;
}

/**
 * Compares with the ingredient's id, not the modification's own. A dressing that isn't listed
 * gives undefined, which each control replaces with a default, and of two entries with the same id
 * the first counts.
 */
const findDetails = ({ ingredientModification, activeDressingsDetails }: DressingProps) =>
  activeDressingsDetails.find(({ id }) => id === ingredientModification.ingredient.id);

interface CustomizationDetailsDressingPortionProps extends DressingProps {
  maxPortions: number;
  remainingPortions: number;
  setDressingPortion: (modification: CustomizationModification, portions: number) => void;
}

/** Finds its dressing in the dish's list, and passes the whole entry to the callbacks. */
export function CustomizationDetailsDressingPortion({
  maxPortions,
  remainingPortions,
  setDressingPortion,
  ...dressing
}: CustomizationDetailsDressingPortionProps) {
  // Without an entry one portion is selected. An entry with 0 portions keeps its 0, since ??
  // replaces only null and undefined.
  const selectedPortion = findDetails(dressing)?.portionsNumber ?? 1;
  const { ingredientModification: modification, isDisabled } = dressing;
  // usePortionOptions is a hook although it is called within the JSX, so no condition or early
  // return may come before it.
  return (
    <DressingControl
      ingredient={modification.ingredient}
      isDisabled={isDisabled}
      options={usePortionOptions({ selectedPortion, maxPortions, remainingPortions })}
      onSelect={(portions) => setDressingPortion(modification, portions)}
    />
  );
}

interface CustomizationDetailsDressingWeightProps extends DressingProps {
  setDressingWeight: (modification: CustomizationModification, weight: DressingWeight) => void;
}

/**
 * Works like the control for portions, but reads only the weight. Medium is selected in two cases:
 * the dressing isn't listed, or its entry has no weight. useWeightOptions must likewise run on
 * every render.
 */
export function CustomizationDetailsDressingWeight({
  setDressingWeight,
  ...dressing
}: CustomizationDetailsDressingWeightProps) {
  const { ingredientModification: modification, isDisabled } = dressing;
  return (
    <DressingControl
      ingredient={modification.ingredient}
      isDisabled={isDisabled}
      options={useWeightOptions(findDetails(dressing)?.weight ?? DressingWeight.Medium)}
      onSelect={(weight) => setDressingWeight(modification, weight)}
    />
  );
}

interface CustomizationDetailsTitleProps {
  dressingMode: ShownDressingMode;
  dressingPortionsTitle?: string;
  dressingWeightTitle?: string;
}

/**
 * Only "onTheSide" asks for portions; every other mode gets the title about weight. The caller's
 * text wins if it isn't empty, and a text for the other mode is ignored.
 */
export function CustomizationDetailsTitle(props: CustomizationDetailsTitleProps) {
  const { formatMessage } = useIntl();
  const portions = {
    id: 'tlA//S',
    defaultMessage: 'Choose your dressing portions and how you would like it served',
  };
  const weight = { id: 'Cm0bJR', defaultMessage: 'Choose your dressing weight and how you would like it served' };
  return (
    <CustomizationSectionTitle>
      {props.dressingMode === 'onTheSide'
        ? props.dressingPortionsTitle || formatMessage(portions)
        : props.dressingWeightTitle || formatMessage(weight)}
    </CustomizationSectionTitle>
  );
}

interface CustomizationDetailsBreadToggleProps {
  breadCalories?: number;
  /** Whether the dish comes with bread. */
  isActive: boolean;
  isDisabled: boolean;
  /**
   * Reports the value of the pressed option and not a boolean, so a caller that stores a flag has
   * to compare it with "yes".
   */
  onChange: (value: 'no' | 'yes') => void;
}

export function CustomizationDetailsBreadToggle({
  breadCalories,
  isActive,
  isDisabled,
  onChange,
}: CustomizationDetailsBreadToggleProps) {
  const { formatMessage } = useIntl();
  const question = formatMessage({ id: 'L8uO7c', defaultMessage: 'Would you like free bread?' });
  // Both options share one handler, which tells them apart by their value. The const assertion
  // keeps "spinach" a literal type instead of a plain string.
  const option = { isDisabled, palette: 'spinach', onPress: onChange } as const;
  // The question also labels the radio group, as the visible text is a separate element. Calories
  // that are missing or 0 leave the bread option without a hint.
  return (
    <View style={styles.bread}>
      <View style={styles.band} />
      <BodyText sizeMatch={['22']}>{question}</BodyText>
      <RadioGroup itemsPerRow={2} gap={theme.spacing[2]} aria-label={question}>
        <RadioItem
          {...option}
          value="no"
          label={formatMessage({ id: '5ZewQZ', defaultMessage: 'No bread' })}
          isSelected={!isActive}
        />
        <RadioItem
          {...option}
          value="yes"
          label={formatMessage({ id: 'TckYSt', defaultMessage: 'Add bread' })}
          hint={
            breadCalories
              ? formatMessage({ id: 'aFDzQm', defaultMessage: '{calories} cals' }, { calories: breadCalories })
              : undefined
          }
          isSelected={isActive}
        />
      </RadioGroup>
    </View>
  );
}

/**
 * The negative margin draws the band beyond the content by theme.spacing[10] on both sides. It
 * reaches exactly to the edges of a parent with that much padding, so the two values have to
 * change together.
 */
const styles = StyleSheet.create({
  bread: { gap: theme.spacing[4] },
  band: {
    height: theme.spacing[2],
    marginHorizontal: -theme.spacing[10],
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderColor: theme.colors.LIGHT,
    backgroundColor: theme.colors.LINEN,
  },
});
