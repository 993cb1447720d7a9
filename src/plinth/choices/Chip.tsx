/*
 * Draws a pill that reports its value when pressed, alone or as one of a group. ChipMenu hands the
 * group's value and handler down through a context, and a chip that finds this context uses them
 * in place of its own selectedValue and onChange. The caller keeps the selection in both cases.
 * From hover, press, selection and disabling a chip derives one state, which picks the colors of
 * its box and its text from two tables with the same keys.
 */
import { type ComponentProps, createContext, type ReactNode, use } from 'react';
import {
  type AccessibilityRole,
  type AccessibilityState,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';

import type { UiEventState } from '../buttons/isPressy';
import { useRadioKeys } from '../focus/useRadioKeys';
import { BodyText } from '../text/texts';
import { COLORS } from '../theme/colors';
import { ELEVATIONS } from '../theme/elevations';
import { useFluidSize } from '../theme/fluidSizes';
import { focusRing } from '../theme/focusRing';
import { OPACITY } from '../theme/opacity';
import { getAriaState, getTouchReach } from '../theme/pressables';
import { RADIUS } from '../theme/radius';
import { SIZES } from '../theme/sizes';
import { ChoicePressable } from './ChoicePressable';

type ChipValue = string | number;

type ChipMenuState = {
  value?: ChipValue;
  /** This is written as a method, so that the handler of a menu needs to accept only the values of its own chips. */
  onChange(value: ChipValue): void;
};

/**
 * undefined means that a chip stands outside a menu, which is how it knows to use its own props.
 */
const ChipMenuContext = createContext<ChipMenuState | undefined>(undefined);

type ChipState = 'default' | 'hovered' | 'active' | 'disabled';

const restBox = { backgroundColor: OPACITY.DARK_KALE.ALMOST_TRANSPARENT, borderColor: OPACITY.TRANSPARENT };

const disabledBox = { backgroundColor: OPACITY.DARK_KALE.LIGHTER, borderColor: OPACITY.TRANSPARENT };

const outlinedBox = { backgroundColor: OPACITY.KALE.LIGHTEST, borderColor: COLORS.GREEN_2 };

/**
 * hovered of primary sets no border color, so the neutral border of the pill style shows through.
 * The other boxes replace it.
 */
export const boxStyles = {
  primary: {
    default: restBox,
    hovered: { backgroundColor: OPACITY.SPINACH.LIGHTER },
    active: { backgroundColor: COLORS.KALE, borderColor: COLORS.KALE },
    disabled: disabledBox,
  },
  primaryOutline: { default: restBox, hovered: outlinedBox, active: outlinedBox, disabled: disabledBox },
} as const;

type ChipPalette = keyof typeof boxStyles;

const textColors = {
  default: { color: COLORS.DARK_KALE },
  hovered: { color: COLORS.BLACK },
  disabled: { color: OPACITY.DARK_KALE.DARK },
};

/**
 * The type demands a color for each state of each palette, so a palette added to boxStyles doesn't
 * compile until it has its texts here.
 */
export const textStyles: Readonly<Record<ChipPalette, Record<ChipState, { color: string }>>> = {
  primary: { ...textColors, active: { color: COLORS.OATMEAL } },
  primaryOutline: { ...textColors, active: { color: COLORS.DARK_KALE } },
};

export type ChipProps<Value extends ChipValue> = {
  /** An empty text or 0 stands for no value: such a chip reports nothing. */
  value?: Value;
  /**
   * Ignored inside a menu, as is onChange.
   */
  selectedValue?: Value;
  /** Makes a chip without a value look selected. */
  active?: boolean;
  /** Adds a dot that announces something new. */
  badge?: boolean;
  palette?: ChipPalette;
  /** A caption below the pill. `spacing` keeps a caption's space without a text. */
  label?: { text?: string; spacing?: boolean };
  accessibilityRole?: AccessibilityRole;
  accessibilityState?: AccessibilityState;
  accessibilityLabel: string;
  testID?: string;
  disabled?: boolean;
  children?: ReactNode;
  /**
   * Sets the height of the whole chip, caption included, and replaces OWN_HEIGHT for the touch
   * reach.
   */
  height?: number;
  /** The style of the pill. */
  style?: StyleProp<ViewStyle>;
  maxFontSizeMultiplier?: number;
  onChange?: (value: Value) => void;
};

/**
 * Used only for the touch reach when no height is given; the pill itself isn't forced to it.
 */
const OWN_HEIGHT = 36;

function SingleChip<Value extends ChipValue>(props: ChipProps<Value>) {
  const {
    value,
    badge,
    palette = 'primary',
    label,
    accessibilityLabel,
    testID,
    disabled = false,
    children,
    height,
    style,
    maxFontSizeMultiplier,
  } = props;
  const menu = use(ChipMenuContext);
  const selectedValue = menu ? menu.value : props.selectedValue;
  const onChange = menu ? menu.onChange : props.onChange;
  // Equality alone isn't enough, as two missing values are equal too. With 'a' and 'a' the chip is
  // active; with undefined and undefined, or 0 and 0, it is so only if active is set. active does
  // nothing for a chip whose value differs from the selected one.
  const isActive = selectedValue === value && Boolean(selectedValue || props.active);
  // For the label Vegan this gives "Vegan button", or "Vegan disabled".
  const spokenText = `${accessibilityLabel} ${disabled ? 'disabled' : 'button'}`;

  // The order decides: a disabled chip looks disabled even when selected, and a selected one
  // doesn't react to hovering.
  const getState = ({ hovered, pressed }: UiEventState): ChipState => {
    if (disabled) return 'disabled';
    if (isActive) return 'active';
    return hovered || pressed ? 'hovered' : 'default';
  };

  // checked and disabled are spread after the caller's accessibilityState and so override it; the
  // menu's checked is added only inside a menu. A press on a chip that is already selected reports
  // its value again.
  return (
    <ChoicePressable
      accessibilityRole={menu ? 'radio' : (props.accessibilityRole ?? 'button')}
      accessibilityLabel={spokenText}
      accessibilityHint={spokenText}
      testID={testID}
      {...getAriaState({ ...props.accessibilityState, ...(menu && { checked: menu.value === value }), disabled })}
      disabled={disabled}
      onPress={() => value && onChange?.(value)}
      style={[styles.pressable, focusRing, getTouchReach(height ?? OWN_HEIGHT, true)]}
    >
      {(uiState: UiEventState) => (
        <View testID="chip-wrapper" style={{ height }}>
          {badge && <View testID="chip-badge" style={styles.badge} />}
          <View style={[styles.pill, boxStyles[palette][getState(uiState)], style]}>
            <BodyText
              size={4}
              maxFontSizeMultiplier={maxFontSizeMultiplier}
              style={textStyles[palette][getState(uiState)]}
            >
              {children}
            </BodyText>
          </View>
          {label?.text ? (
            <View testID="chip-label" style={styles.caption}>
              <BodyText size={5}>{label.text}</BodyText>
            </View>
          ) : null}
          {label?.spacing && <View style={styles.captionRoom} />}
        </View>
      )}
    </ChoicePressable>
  );
}

/** A pill that the guest selects. In a `Chip.Menu`, one of several is selected. */
export const Chip = Object.assign(SingleChip, { Menu: ChipMenu });

export type ChipMenuProps<Value extends ChipValue> = Omit<ComponentProps<typeof View>, 'children'> & {
  value?: Value;
  onChange: (value: Value) => void;
  /** The chips. */
  children: ReactNode;
};

/** A group of chips, of which the guest selects one. */
export function ChipMenu<Value extends ChipValue>({
  value,
  onChange,
  style,
  children,
  ...props
}: ChipMenuProps<Value>) {
  const gap = useFluidSize()(8, 12);
  // props come after the ref and the role, so a caller's own role wins; style is taken out first
  // and merged last.
  return (
    <ChipMenuContext value={{ value, onChange }}>
      <View ref={useRadioKeys()} role="radiogroup" {...props} style={[styles.row, { gap }, style]}>
        {children}
      </View>
    </ChipMenuContext>
  );
}

/**
 * The badge is positioned absolutely, so it takes no room and lies over the pill.
 */
const styles = StyleSheet.create({
  pressable: { borderRadius: RADIUS.xlarge },
  badge: {
    ...ELEVATIONS[3],
    position: 'absolute',
    top: 0,
    right: 3,
    zIndex: 1,
    width: SIZES[2],
    height: SIZES[2],
    borderRadius: SIZES[1],
    backgroundColor: COLORS.GRAPEFRUIT,
  },
  pill: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingVertical: SIZES[2],
    paddingHorizontal: SIZES[4],
    borderWidth: 1,
    borderColor: COLORS.NEUTRAL_3,
    borderRadius: RADIUS.xlarge,
  },
  caption: { alignItems: 'center', paddingTop: SIZES[2] },
  captionRoom: { marginTop: SIZES[6] },
  row: { width: '100%', flexDirection: 'row' },
});
