/*
 * Draws a bordered box and, when checked, a tick, with the colors that getStateLook picks from the
 * three flags; it keeps no state.
 */
import { StyleSheet, View } from 'react-native';

import { Icon } from '../icons/Icon';
import { getStateLook } from '../theme/getStateLook';
import { RADIUS } from '../theme/radius';
import {
  CHECKBOX_COLOR,
  CHECKBOX_DISABLED_COLOR,
  CHECKBOX_HOVER_COLOR,
  CHECKBOX_ICON_COLOR,
  CHECKBOX_ICON_SIZE,
  CHECKBOX_SIZE,
} from './checkboxMetrics';

export type CheckboxIconProps = { state: { hovered?: boolean; checked?: boolean; disabled?: boolean } };

/**
 * The box takes its border color from here, as the shared style sets only a width. Tick colors
 * show only with checked, because no icon is rendered without it.
 */
const looks = {
  rest: { box: { borderColor: CHECKBOX_COLOR }, tick: CHECKBOX_ICON_COLOR },
  disabled: { box: { borderColor: CHECKBOX_DISABLED_COLOR }, tick: CHECKBOX_DISABLED_COLOR },
  hovered: { box: { borderColor: CHECKBOX_COLOR, backgroundColor: CHECKBOX_HOVER_COLOR }, tick: CHECKBOX_COLOR },
  checked: { box: { borderColor: CHECKBOX_COLOR, backgroundColor: CHECKBOX_COLOR }, tick: CHECKBOX_ICON_COLOR },
};

/** Only draws the box: what it stands for takes the presses. */
export function CheckboxIcon({ state: { disabled, hovered, checked } }: CheckboxIconProps) {
  const look = getStateLook(looks, { disabled, hovered, checked });
  return (
    <View style={[styles.box, look?.box]}>
      {checked && <Icon name="IconCheck" width={CHECKBOX_ICON_SIZE} height={CHECKBOX_ICON_SIZE} color={look?.tick} />}
    </View>
  );
}

/**
 * The border is equally wide in all looks, so a change of state doesn't move what is inside.
 */
const styles = StyleSheet.create({
  box: {
    width: CHECKBOX_SIZE,
    height: CHECKBOX_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: RADIUS.small,
  },
});
