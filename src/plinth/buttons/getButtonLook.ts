import type { TextStyle, ViewStyle } from 'react-native';

import { webOnlyStyles } from '@/device/platform/webOnlyStyles';

import { getStateLook } from '../theme/getStateLook';
import { keepStyle } from '../theme/keepStyle';
import { RADIUS } from '../theme/radius';
import { SIZES } from '../theme/sizes';
import { TRANSITIONS } from '../theme/transitions';
import type { ButtonPalette } from './ButtonPalette';
import { boxStyles } from './boxStyles';
import { type ButtonSize, buttonSizes } from './buttonSizes';
import { contentColors } from './contentColors';

type ButtonLook = {
  box: ViewStyle;
  label: TextStyle;
  /** Of icons and dots; without one they keep their own. */
  color: string | undefined;
};

const baseStyle = {
  flexDirection: 'row',
  alignItems: 'center',
  justifyContent: 'center',
  borderRadius: RADIUS['3xLarge'],
  // Every button has a border, seen or not: none changes its size with its state.
  borderWidth: 1,
  borderColor: 'transparent',
  ...webOnlyStyles({ transition: TRANSITIONS.presets.colors }),
} as const;

/** The margin keeps large or wrapped text off the edges, where it makes the button grow. */
const labelStyle = { flexShrink: 1, marginVertical: SIZES[1], textAlign: 'center' } as const;

export function getButtonLook(
  palette: ButtonPalette,
  size: ButtonSize,
  states: { disabled: boolean; pressed: boolean },
): ButtonLook {
  const color = getStateLook(contentColors[palette], states);
  const name = `button ${palette} ${size} ${states.disabled} ${states.pressed}`;
  return {
    color,
    label: keepStyle(`button label ${color}`, () => ({ ...labelStyle, ...(color && { color }) })),
    box: keepStyle(name, () => {
      const { height, paddingHorizontal } = buttonSizes[size];
      return { ...baseStyle, minHeight: height, paddingHorizontal, ...getStateLook(boxStyles[palette], states) };
    }),
  };
}
