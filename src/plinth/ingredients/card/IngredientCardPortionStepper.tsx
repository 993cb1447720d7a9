import { StyleSheet, TouchableOpacity, View } from 'react-native';

import { DoublePressGuard } from '../../buttons/DoublePressGuard';
import { useRadioKeys } from '../../focus/useRadioKeys';
import { useReturnedFocus } from '../../focus/useReturnedFocus';
import { Icon } from '../../icons/Icon';
import { FadeView } from '../../images/FadeView';
import { COLORS } from '../../theme/colors';
import { focusRing } from '../../theme/focusRing';
import { OPACITY } from '../../theme/opacity';
import { RADIUS } from '../../theme/radius';
import { SIZES } from '../../theme/sizes';
import { TRANSITIONS } from '../../theme/transitions';
import { useResponsive } from '../../theme/useResponsive';
import { IngredientCardPortionOption, type PortionOption } from './IngredientCardPortionOption';

type IngredientCardPortionStepperProps = {
  /** Fades the menu in and out. */
  show: boolean;
  options: readonly PortionOption[];
  /** The chosen portions. With 0, there is no remove button. */
  currentPortions: number;
  accessibilityLabel?: string;
  removeButtonAccessibilityLabel?: string;
  onSelectPortion: (portions: number) => void;
  onRemove: () => void;
};

/** The portions to choose from, on the picture. Touches beside the menu go through to the card. */
export function IngredientCardPortionStepper(props: IngredientCardPortionStepperProps) {
  return (
    <FadeView show={props.show} duration={TRANSITIONS.short} style={styles.layer}>
      <PortionMenu {...props} />
    </FadeView>
  );
}

function PortionMenu({
  show,
  options,
  currentPortions,
  accessibilityLabel,
  removeButtonAccessibilityLabel,
  onSelectPortion,
  onRemove,
}: IngredientCardPortionStepperProps) {
  const { match } = useResponsive();
  const panel = useReturnedFocus(show);
  const menu = useRadioKeys({ arrowsChoose: false });
  return (
    <View ref={panel} style={[styles.panel, { borderRadius: match([26, 30]) }]}>
      <View ref={menu} role="menu" aria-label={accessibilityLabel} style={styles.column}>
        {options.map(({ portions, ...option }) => (
          <IngredientCardPortionOption
            key={portions}
            {...option}
            isSelected={portions === currentPortions}
            onPress={() => onSelectPortion(portions)}
          />
        ))}
      </View>
      {currentPortions > 0 && (
        <TouchableOpacity
          accessibilityRole="button"
          accessibilityLabel={removeButtonAccessibilityLabel}
          activeOpacity={0.7}
          hitSlop={SIZES[2]}
          onPress={() => onRemove()}
          style={[styles.remove, focusRing, match([styles.removeOnPhone, styles.removeOnWideScreen])]}
        >
          <Icon name="IconTrash" color={COLORS.DARK_KALE} />
        </TouchableOpacity>
      )}
      {/* It covers the menu again while that fades: another portion may have moved under the guest's finger. */}
      <DoublePressGuard key={String(show)} />
    </View>
  );
}

const styles = StyleSheet.create({
  // The menu grows upwards, because the next row of cards would cover it below, and so that the name stays visible.
  layer: {
    ...StyleSheet.absoluteFill,
    bottom: -SIZES[2],
    zIndex: 1,
    alignItems: 'center',
    justifyContent: 'flex-end',
    pointerEvents: 'box-none',
  },
  panel: {
    alignItems: 'center',
    gap: SIZES[2],
    padding: SIZES[1],
    paddingBottom: SIZES[2],
    backgroundColor: COLORS.CREAM,
    boxShadow: '0px 2px 30px 0px rgba(14, 21, 14, 0.24)',
    pointerEvents: 'auto',
  },
  column: { gap: SIZES[2] },
  remove: { alignItems: 'center', borderRadius: RADIUS.xlarge, backgroundColor: OPACITY.DARK_KALE.ALMOST_TRANSPARENT },
  removeOnPhone: { paddingHorizontal: SIZES[4] },
  removeOnWideScreen: { paddingVertical: SIZES[1], paddingHorizontal: SIZES[6] },
});
