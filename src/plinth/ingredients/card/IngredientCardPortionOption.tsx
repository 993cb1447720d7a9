/*
 * Draws one item of a menu of portions. It doesn't get the number that it stands for: the parent
 * binds that number in onPress and works out isSelected. The chosen item differs in its colours
 * and its accessibility state, and the same flag goes to useAutoFocusWeb.
 */
import { StyleSheet, type ViewStyle } from 'react-native';

import { webOnlyProps } from '@/device/platform/platform';

import type { UiEventState } from '../../buttons/isPressy';
import { ChoicePressable } from '../../choices/ChoicePressable';
import { BodyText } from '../../text/texts';
import { canHover } from '../../theme/canHover';
import { COLORS } from '../../theme/colors';
import { focusRing } from '../../theme/focusRing';
import { OPACITY } from '../../theme/opacity';
import { getStateLook } from '../../theme/pressables';
import { RADIUS } from '../../theme/radius';
import { SIZES } from '../../theme/sizes';
import { useResponsive } from '../../theme/useResponsive';
import { useAutoFocusWeb } from '../useAutoFocusWeb';

export type PortionOption = {
  /** The number of portions, which is unique among the options. */
  portions: number;
  label: string;
  priceLabel?: string;
};

type IngredientCardPortionOptionProps = Omit<PortionOption, 'portions'> & {
  isSelected: boolean;
  onPress: () => void;
};

/**
 * With "Double" and "+$6.50", the accessible name is "Double, +$6.50". Without a price, it is the
 * label alone, and only one text is drawn. Each text is also its own key, so a label and its price
 * must differ.
 */
export function IngredientCardPortionOption({
  label,
  priceLabel,
  isSelected,
  onPress,
}: IngredientCardPortionOptionProps) {
  const { match } = useResponsive();
  // A hover counts only where canHover is true. The reported value may be missing, so it is made a
  // boolean first.
  const getOpacity = ({ pressed, hovered }: UiEventState): ViewStyle => ({
    opacity: getStateLook({ rest: 1, pressed: 0.7, hovered: 0.8 }, { pressed, hovered: canHover && Boolean(hovered) }),
  });
  // The order matters twice. The browser's props must follow aria-selected to replace it, and the
  // selected fill must follow the basic one to cover it.
  return (
    <ChoicePressable
      {...useAutoFocusWeb(isSelected)}
      role="menuitem"
      aria-label={priceLabel ? `${label}, ${priceLabel}` : label}
      aria-selected={isSelected}
      // In a browser, an item of a menu can be "current", but not "selected".
      {...webOnlyProps({ 'aria-selected': undefined, 'aria-current': isSelected })}
      onPress={onPress}
      style={(state) => [
        styles.option,
        match([styles.onPhone, styles.onWideScreen]),
        isSelected && styles.selected,
        focusRing,
        getOpacity(state),
      ]}
    >
      {[label, priceLabel].map(
        (text) =>
          text && (
            <BodyText
              key={text}
              sizeMatch={['14', '16']}
              maxFontSizeMultiplier={1.3}
              style={isSelected ? styles.selectedText : styles.text}
            >
              {text}
            </BodyText>
          ),
      )}
    </ChoicePressable>
  );
}

const styles = StyleSheet.create({
  option: {
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: SIZES[3],
    borderRadius: RADIUS.xlarge,
    backgroundColor: OPACITY.KALE.LIGHTEST,
  },
  onPhone: { minWidth: SIZES[20], minHeight: SIZES[12], paddingVertical: SIZES[2] },
  onWideScreen: { minWidth: 108, minHeight: SIZES[14], paddingVertical: SIZES[1] },
  selected: { backgroundColor: COLORS.SPINACH },
  text: { color: COLORS.SPINACH },
  selectedText: { color: COLORS.WHITE },
});
