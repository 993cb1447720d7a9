import type { ReactNode } from 'react';
import { type PressableProps, StyleSheet, View } from 'react-native';

import type { UiEventState } from '../buttons/isPressy';
import { BodyText } from '../text/BodyText';
import { focusRing } from '../theme/focusRing';
import { getTouchReach } from '../theme/getTouchReach';
import { OPACITY } from '../theme/opacity';
import { RADIUS } from '../theme/radius';
import { SIZES } from '../theme/sizes';
import { CheckboxIcon } from './CheckboxIcon';
import { ChoicePressable } from './ChoicePressable';
import { CHECKBOX_DISABLED_COLOR, CHECKBOX_SIZE } from './checkboxMetrics';

export type CheckboxProps = Pick<PressableProps, 'accessibilityLabel' | 'onBlur' | 'testID'> & {
  checked?: boolean;
  /** Where the box stands beside a text of several lines. */
  alignment?: 'center' | 'start';
  /** Puts it all on a tinted ground. */
  isBoxed?: boolean;
  disabled?: boolean;
  /** The text beside the box. */
  children?: ReactNode;
  onChange: (isChecked: boolean) => void;
};

export function Checkbox({
  checked = false,
  alignment = 'center',
  isBoxed = false,
  disabled = false,
  children,
  onChange,
  ...props
}: CheckboxProps) {
  return (
    <ChoicePressable
      {...props}
      role="checkbox"
      checked={checked}
      disabled={disabled}
      onPress={() => onChange(!checked)}
      style={({ hovered, pressed }: UiEventState) => [
        styles.row,
        alignment === 'start' && styles.start,
        focusRing,
        isBoxed ? styles.boxed : getTouchReach(CHECKBOX_SIZE),
        isBoxed && (checked || hovered || pressed) && styles.tinted,
        isBoxed && disabled && styles.faded,
      ]}
    >
      {({ hovered, pressed }: UiEventState) => {
        const isTouched = Boolean(hovered || pressed);
        return (
          <>
            <View style={alignment === 'start' && styles.lowered}>
              <CheckboxIcon state={{ hovered: isTouched, checked, disabled }} />
            </View>
            {children ? (
              <BodyText
                sizeMatch={['16']}
                style={[styles.text, isTouched && !isBoxed && styles.touchedText, disabled && styles.disabledText]}
              >
                {children}
              </BodyText>
            ) : null}
          </>
        );
      }}
    </ChoicePressable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: SIZES[4], borderRadius: RADIUS.medium },
  start: { alignItems: 'flex-start' },
  boxed: { padding: SIZES[4], backgroundColor: OPACITY.KALE.LIGHTEST },
  tinted: { backgroundColor: OPACITY.KALE.LIGHTER },
  faded: { backgroundColor: OPACITY.DARK_KALE.ALMOST_TRANSPARENT },
  lowered: { marginTop: SIZES[1] },
  text: { flex: 1 },
  touchedText: { opacity: 0.75 },
  disabledText: { color: CHECKBOX_DISABLED_COLOR },
});
