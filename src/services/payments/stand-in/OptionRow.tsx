import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { webOnlyProps, webOnlyStyles } from '@/device/platform/platform';
import type { UiEventState } from '@/plinth/buttons/isPressy';
import { Icon } from '@/plinth/icons';
import type { IconName } from '@/plinth/icons/allIcons';
import { BodyText } from '@/plinth/text';
import { COLORS, OPACITY, RADIUS } from '@/plinth/theme';
import { focusRing } from '@/plinth/theme/focusRing';
import { SIZES } from '@/plinth/theme/sizes';

interface OptionRowProps {
  icon: IconName;
  label: string;
  /** An additional text, for example that the card has expired. */
  hint?: string;
  isChosen?: boolean;
  isDisabled?: boolean;
  /** Whether the content below is open, for a row that opens and closes it. */
  isExpanded?: boolean;
  onPress: () => void;
  /** A separate button beside the row. */
  action?: ReactNode;
}

/** A row with a payment method. */
export function OptionRow({ icon, label, hint, isChosen, isDisabled, isExpanded, onPress, action }: OptionRowProps) {
  const name = hint ? `${label}, ${hint}` : label;
  return (
    <View style={styles.line}>
      <Pressable
        role="button"
        aria-label={name}
        aria-selected={isChosen}
        {...webOnlyProps({ 'aria-selected': undefined, 'aria-pressed': isChosen })}
        aria-expanded={isExpanded}
        aria-disabled={isDisabled}
        disabled={isDisabled}
        onPress={onPress}
        style={({ hovered, pressed }: UiEventState) => [
          styles.row,
          focusRing,
          colorTransition,
          (hovered || pressed) && styles.touched,
        ]}
      >
        <View style={[styles.dot, isChosen && styles.chosenDot, isDisabled && styles.faded]}>
          {isChosen && <View style={styles.pip} />}
        </View>
        <View style={styles.texts}>
          <BodyText sizeMatch={['18']} style={isDisabled && styles.disabledText}>
            {label}
          </BodyText>
          {hint && (
            <BodyText sizeMatch={['14']} style={styles.hint}>
              {hint}
            </BodyText>
          )}
        </View>
        <View style={isDisabled && styles.faded}>
          <Icon name={icon} color={COLORS.KALE} width={36} height={36} />
        </View>
      </Pressable>
      {action}
    </View>
  );
}

const colorTransition = webOnlyStyles({ transition: 'background-color 150ms' });

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: SIZES[2] },
  row: {
    flexGrow: 1,
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: SIZES[4],
    minHeight: SIZES[16],
    paddingHorizontal: SIZES[3],
    borderRadius: RADIUS.large,
  },
  touched: { backgroundColor: OPACITY.KALE.LIGHTEST },
  dot: {
    width: SIZES[5],
    height: SIZES[5],
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1.5,
    borderColor: COLORS.SPINACH,
    borderRadius: SIZES[5],
  },
  chosenDot: { borderColor: COLORS.KALE },
  pip: { width: 10, height: 10, borderRadius: 5, backgroundColor: COLORS.KALE },
  texts: { flexGrow: 1, flexShrink: 1 },
  disabledText: { color: OPACITY.DARK_KALE.DARK },
  hint: { color: COLORS.CAUTION },
  faded: { opacity: 0.4 },
});
