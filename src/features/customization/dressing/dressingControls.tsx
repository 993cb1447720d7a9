/*
 * Provides the controls for serving dressings on the side or mixed in, and for the amount of each.
 * The components keep no state: selected values and limits come in as props, and a press goes out
 * through a callback, so a choice shows only once the parent passes the new value back. Portions
 * and weights are first turned into a common list of options, which one generic control then draws
 * as radio buttons. Serving conditions decide both which mode is open and which freshness note
 * appears.
 */
import { type ReactNode, useId } from 'react';
import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { DRESSINGS } from '@/domain/customization/rules/dressings';
import type { DressingWeight } from '@/order-api/schemaTypes.generated';
import { Button, type ButtonProps } from '@/plinth/buttons';
import { RadioGroup, RadioItem, type RadioItemProps } from '@/plinth/choices';
import { Image } from '@/plinth/images';
import { BodyText } from '@/plinth/text';
import { theme, useResponsive } from '@/plinth/theme';

import { getIngredientPicture } from '../ingredientPicture';
import { CustomizationIngredientNotice } from '../modals/CustomizationIngredientNotice';

/**
 * The names inside each select must match the values passed in, such as mixedIn or LIGHT. A value
 * without a branch falls to the empty other branch and gives a blank label instead of an error.
 */
const messages = {
  howToServe: { id: 'VmoWIb', defaultMessage: 'How would you like your dressing?' },
  mode: { id: 'kyFiha', defaultMessage: '{mode, select, onTheSide {On the side} mixedIn {Mixed in} other {}}' },
  selectMode: {
    id: 'jFuTZB',
    defaultMessage:
      '{mode, select, onTheSide {Select dressing on the side} mixedIn {Select dressing mixed in} other {}}',
  },
  addDressing: { id: 'gI5EMO', defaultMessage: 'Add dressing' },
  portion: { id: 'OTD90r', defaultMessage: '{portion} portion' },
  portions: { id: 'CMApzN', defaultMessage: '{portion} portions' },
  weight: { id: 'Owtult', defaultMessage: '{weight, select, LIGHT {Light} MEDIUM {Medium} HEAVY {Heavy} other {}}' },
  selectWeight: {
    id: 'fmXXWP',
    defaultMessage:
      '{weight, select, LIGHT {Select light weight} MEDIUM {Select medium weight} HEAVY {Select heavy weight} other {}}',
  },
  howMuch: { id: 'x+FV/A', defaultMessage: 'How much would you like?' },
};

const freshness = {
  mixedIn: { id: 'E5xDex', defaultMessage: 'For optimal freshness, eat within 15 minutes of pickup time.' },
  delivery: {
    id: 'ZEYN3v',
    defaultMessage: 'For optimal freshness, dressing for delivery orders are served on the side.',
  },
  outpost: {
    id: 'nUau4/',
    defaultMessage: 'For optimal freshness, dressing for outpost orders are served on the side.',
  },
  notMixable: {
    id: '2bJEJ+',
    defaultMessage: 'For optimal freshness, dressing for plates are served on the side.',
  },
};

export function CustomizationDetailsContainer({ children }: { children: ReactNode }) {
  const paddingHorizontal = useResponsive().match([theme.spacing[4], theme.spacing[6], theme.spacing[10]]);
  return (
    <SafeAreaView edges={['bottom']} style={[styles.container, { paddingHorizontal }]}>
      {children}
    </SafeAreaView>
  );
}

export type ShownDressingMode = 'onTheSide' | 'mixedIn';

/**
 * Whatever the note depends on is gathered here, so that the mode control can pass its remaining
 * props on to getFreshnessNote as they are.
 */
interface ServingConditions {
  dressingMode: ShownDressingMode;
  /**
   * True locks the mixed-in choice only. On the side stays open as long as a dressing is selected.
   */
  isDressingModeChangeNotAllowed: boolean;
  hasNoSelectedDressing: boolean;
  isDelivery: boolean;
  isOutpost: boolean;
}

/**
 * The order of the checks decides which note wins. Mixed in and allowed comes first, so it gives
 * the 15-minute note even for a delivery. Otherwise a delivery goes before an outpost, and both
 * before the plate note, which needs a locked mode and at least one dressing. Pickup on the side
 * with mixing allowed passes all the checks and gets no note.
 */
function getFreshnessNote({ dressingMode, isDressingModeChangeNotAllowed, ...order }: ServingConditions) {
  if (dressingMode === 'mixedIn' && !isDressingModeChangeNotAllowed) return freshness.mixedIn;
  if (order.isDelivery) return freshness.delivery;
  if (order.isOutpost) return freshness.outpost;
  return isDressingModeChangeNotAllowed && !order.hasNoSelectedDressing ? freshness.notMixable : undefined;
}

interface CustomizationDetailsDressingModeProps extends ServingConditions {
  /**
   * Limits or reorders the modes on offer; by default both are shown, on the side first.
   */
  dressingModes?: readonly ShownDressingMode[];
  isDisabled: boolean;
  maxDressingsPortions: number;
  setDressingModeToOnTheSide: () => void;
  setDressingModeToMixedIn: () => void;
}

export function CustomizationDetailsDressingMode({
  dressingModes = ['onTheSide', 'mixedIn'],
  isDisabled,
  maxDressingsPortions,
  setDressingModeToOnTheSide,
  setDressingModeToMixedIn,
  ...conditions
}: CustomizationDetailsDressingModeProps) {
  const { formatMessage } = useIntl();
  // Links the heading to the radio group, which takes its accessible name from it. A generated id
  // avoids clashes if the control is on a page twice.
  const titleId = useId();
  // Rendered in a polite live region, so a screen reader can announce the new note after a change
  // of mode without cutting off other speech.
  const note = getFreshnessNote(conditions);
  // Each mode has its own obstacle. Without a dressing, on the side is closed, but mixed in is
  // closed only by its own condition; both are closed when the two conditions hold together. The
  // isDisabled prop closes both regardless of this table.
  const choices = {
    onTheSide: { isImpossible: conditions.hasNoSelectedDressing, select: setDressingModeToOnTheSide },
    mixedIn: { isImpossible: conditions.isDressingModeChangeNotAllowed, select: setDressingModeToMixedIn },
  };
  return (
    <View style={styles.mode}>
      <BodyText nativeID={titleId} role="heading" aria-level={2} sizeMatch={['22']}>
        {formatMessage(messages.howToServe)}
      </BodyText>
      <RadioGroup itemsPerRow={2} aria-labelledby={titleId}>
        {dressingModes.map((mode) => (
          <RadioItem
            key={mode}
            value={mode}
            label={formatMessage(messages.mode, { mode })}
            accessibilityLabel={formatMessage(messages.selectMode, { mode })}
            isSelected={mode === conditions.dressingMode}
            isDisabled={isDisabled || choices[mode].isImpossible}
            palette="spinach"
            style={styles.modeOption}
            onPress={choices[mode].select}
          />
        ))}
      </RadioGroup>
      {note && (
        <BodyText sizeMatch={['14']} aria-live="polite">
          {formatMessage(note, { max_portions: maxDressingsPortions })}
        </BodyText>
      )}
    </View>
  );
}

interface CustomizationDetailsDressingsTitleProps {
  dressingMode: ShownDressingMode;
  hasNoSelectedDressing: boolean;
  maxDressingsPortions: number;
}

/** The title and hint above the dressings. The hint depends on whether there are portions to choose. */
export function CustomizationDetailsDressingsTitle({
  dressingMode,
  hasNoSelectedDressing,
  maxDressingsPortions,
}: CustomizationDetailsDressingsTitleProps) {
  const { formatMessage } = useIntl();
  // On the side with a limit of 1 leaves a single option per dressing, so the question of how much
  // would be empty. Mixed in keeps the title even with a limit of 1, because weights don't depend
  // on the portion limit.
  if (hasNoSelectedDressing || (dressingMode === 'onTheSide' && maxDressingsPortions <= 1)) return null;
  return (
    <BodyText role="heading" aria-level={2} sizeMatch={['22']}>
      {formatMessage(messages.howMuch)}
    </BodyText>
  );
}

/** The button that leads back to the ingredients. */
export function CustomizationDetailsAddDressing(props: Pick<ButtonProps, 'disabled' | 'onPress'>) {
  // The caller's props are spread last. The link role tells assistive technology that the press
  // leads elsewhere.
  const { formatMessage } = useIntl();
  const label = formatMessage(messages.addDressing);
  return (
    <Button size="large-wide" palette="kale" accessibilityRole="link" accessibilityLabel={label} {...props}>
      {label}
    </Button>
  );
}

export interface Dressing {
  id: string;
  name: string;
  asset: { url: string };
}

/**
 * Shared by the portion and weight controls, which take out their own props and hand the rest to
 * DressingControl unchanged. A new prop added here therefore reaches it without changes in
 * between.
 */
interface DressingControlProps {
  ingredient: Dressing;
  isDisabled: boolean;
  /**
   * Changes the picture, the gap between options and the size of the radio buttons together.
   * Without it the control is medium.
   */
  size?: 'md' | 'lg';
  /** The customer's dietary restriction that this ingredient conflicts with. */
  restrictionNotice?: string;
  restrictionNoticeVariation?: 'icon' | 'label';
  restrictionModalTitle?: string;
  restrictionModalButtonTitle?: string;
}

interface CustomizationDetailsDressingPortionV2Props extends DressingControlProps {
  /**
   * Already counted as used in remainingPortions, so the two can be added without counting a
   * portion twice.
   */
  selectedPortion: number;
  maxPortions: number;
  /** The portions that the group still has room for. */
  remainingPortions: number;
  setDressingPortion: (ingredientId: string, portions: number) => void;
}

export function CustomizationDetailsDressingPortionV2({
  selectedPortion,
  maxPortions,
  remainingPortions,
  setDressingPortion,
  ...control
}: CustomizationDetailsDressingPortionV2Props) {
  // The options carry plain numbers. The ingredient's id is joined to the number only when the
  // callback fires, which lets DressingControl stay unaware of whose amount it sets.
  const options = usePortionOptions({ selectedPortion, maxPortions, remainingPortions });
  return (
    <DressingControl
      {...control}
      options={options}
      onSelect={(portions) => setDressingPortion(control.ingredient.id, portions)}
    />
  );
}

interface CustomizationDetailsDressingWeightV2Props extends DressingControlProps {
  selectedWeight: DressingWeight;
  setDressingWeight: (ingredientId: string, weight: DressingWeight) => void;
}

/** How much of a dressing is mixed in. */
export function CustomizationDetailsDressingWeightV2({
  selectedWeight,
  setDressingWeight,
  ...control
}: CustomizationDetailsDressingWeightV2Props) {
  const options = useWeightOptions(selectedWeight);
  return (
    <DressingControl
      {...control}
      options={options}
      onSelect={(weight) => setDressingWeight(control.ingredient.id, weight)}
    />
  );
}

/**
 * Just the parts of a radio button that differ between options. Size, palette and the press
 * handler are the same for the whole group and are set by DressingControl.
 */
type Option<Value> = Pick<
  RadioItemProps<Value>,
  'value' | 'label' | 'accessibilityLabel' | 'isSelected' | 'isDisabled'
>;

interface Portions {
  selectedPortion: number;
  maxPortions: number;
  remainingPortions: number;
}

/**
 * Builds the options 1 to maxPortions; there is no option for zero, and a limit of 0 gives an
 * empty list. A dressing may keep what it has and take what is left: with 1 selected, a limit of 3
 * and 1 remaining, the highest open option is 1 + 1 = 2, so 3 is shown but disabled. With nothing
 * remaining, the guest can still go down from the present amount.
 */
export function usePortionOptions({ selectedPortion, maxPortions, remainingPortions }: Portions): Option<number>[] {
  const { formatMessage } = useIntl();
  return Array.from({ length: maxPortions }, (_, index) => {
    const portion = index + 1;
    return {
      value: portion,
      label: formatMessage(portion === 1 ? messages.portion : messages.portions, { portion }),
      isSelected: portion === selectedPortion,
      isDisabled: portion > selectedPortion + remainingPortions,
    };
  });
}

/**
 * The options follow the order of DRESSINGS.WEIGHTS. None carries isDisabled, because a weight
 * uses up no shared allowance; only the control's own isDisabled can close them.
 */
export function useWeightOptions(selectedWeight: DressingWeight): Option<DressingWeight>[] {
  const { formatMessage } = useIntl();
  return DRESSINGS.WEIGHTS.map((weight) => ({
    value: weight,
    label: formatMessage(messages.weight, { weight }),
    accessibilityLabel: formatMessage(messages.selectWeight, { weight }),
    isSelected: weight === selectedWeight,
  }));
}

/**
 * Value ties the options to the callback, so a list of weights can't be paired with a handler for
 * numbers.
 */
interface DressingOptionsProps<Value> extends DressingControlProps {
  options: readonly Option<Value>[];
  onSelect: (value: Value) => void;
}

/** A dressing, with the control for its amount. */
export function DressingControl<Value extends number | string>({
  ingredient: { name, asset },
  isDisabled,
  size = 'md',
  options,
  onSelect,
  restrictionNotice,
  restrictionNoticeVariation,
  ...restrictionModal
}: DressingOptionsProps<Value>) {
  const isLarge = size === 'lg';
  const imageSize = isLarge ? theme.spacing[16] : theme.spacing[10];
  // The row leaves out the image if no picture results. The image has an empty alt text because
  // the name stands right beside it and would otherwise be read twice.
  const picture = getIngredientPicture(asset.url);
  return (
    <View style={styles.control}>
      <View style={styles.header}>
        {picture && <Image source={picture} alt="" style={[styles.picture, { width: imageSize, height: imageSize }]} />}
        <BodyText sizeMatch={['18']} style={styles.name}>
          {name}
        </BodyText>
        {restrictionNotice ? (
          <CustomizationIngredientNotice
            notice={restrictionNotice}
            ingredientName={name}
            variation={restrictionNoticeVariation}
            {...restrictionModal}
          />
        ) : null}
      </View>
      <RadioGroup itemsPerRow={3} gap={isLarge ? theme.spacing[4] : theme.spacing[2]} aria-label={name}>
        {options.map((option) => (
          <RadioItem
            key={option.value}
            {...option}
            isDisabled={isDisabled || option.isDisabled}
            size={isLarge ? 'md' : 'sm'}
            palette="spinach"
            onPress={onSelect}
          />
        ))}
      </RadioGroup>
    </View>
  );
}

const styles = StyleSheet.create({
  container: {
    flexGrow: 1,
    gap: theme.spacing[4],
    marginBottom: theme.spacing[2],
    paddingBottom: theme.spacing[20],
  },
  mode: { gap: theme.spacing[4] },
  modeOption: { minHeight: theme.spacing[16] },
  control: { gap: theme.spacing[3] },
  header: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: theme.spacing[3] },
  picture: { borderRadius: theme.radius['3xLarge'] },
  name: { flexShrink: 1, color: theme.colors.KALE },
});
