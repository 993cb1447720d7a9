import { type Ref, useEffect, useEffectEvent, useImperativeHandle } from 'react';
import { StyleSheet, View } from 'react-native';

import { IconLink, type IconLinkProps } from '../icons/IconLink';
import { BodyText } from '../text/texts';
import { SIZES } from '../theme/sizes';
import { useResponsive } from '../theme/useResponsive';
import { useChoicePause } from './usePause';
import { type HandOverQuantity, useQuantity } from './useQuantity';
import { useScreenExit } from './useScreenExit';

/** The box of a button on phones and on wider screens. */
export const QUANTITY_STEPPER_SIZE_XS = 32;
export const QUANTITY_STEPPER_SIZE_SM = 40;

const HAND_OVER_DELAY = 1000;

export interface LineItemQuantityStepperHandle {
  /** Reports a new quantity at once, without the pause, and returns it. */
  finish: () => number;
}

export type LineItemQuantityStepperProps = {
  /** For a caller that opens the dish. The new quantity has to be reported before the changes that are made there. */
  ref?: Ref<LineItemQuantityStepperHandle>;
  quantity: number;
  isDisabled?: boolean;
  currentQuantityA11y?: string;
  increaseQuantityA11y?: string;
  decreaseQuantityA11y?: string;
  /** Called for every press, before the count changes. */
  onQuantityChangeStart?: () => void;
  /** Called with the new quantity after a pause, or when the guest leaves the screen. A refusal restores the old. */
  onQuantityChange?: HandOverQuantity;
  /** Called whenever there is nothing left to report: also at first, and when `quantity` changes. */
  onQuantityChangeEnd?: () => void;
};

/** Buttons for less and more, with the quantity between them, at the bottom of a line item's card. */
export function LineItemQuantityStepper({
  ref,
  quantity,
  isDisabled = false,
  currentQuantityA11y = 'Current product quantity',
  increaseQuantityA11y = 'Increase product quantity',
  decreaseQuantityA11y = 'Decrease product quantity',
  onQuantityChangeStart,
  onQuantityChange,
  onQuantityChangeEnd,
}: LineItemQuantityStepperProps) {
  const { count, isChanged, change, increase, decrease, handOver } = useQuantity(quantity, 0);
  const { match } = useResponsive();

  const finish = () => handOver((newCount, refuse) => onQuantityChange?.(newCount, refuse));
  useChoicePause(isChanged ? HAND_OVER_DELAY : undefined, change, finish);
  useScreenExit(() => isChanged && finish());
  useImperativeHandle(ref, () => ({
    finish() {
      if (isChanged) finish();
      return count;
    },
  }));

  const reportEnd = useEffectEvent(() => onQuantityChangeEnd?.());
  // biome-ignore lint/correctness/useExhaustiveDependencies: a press that changes nothing has an end as well
  useEffect(() => {
    if (!isChanged) reportEnd();
  }, [isChanged, change]);

  const startWith = (step: () => void) => () => {
    if (isDisabled) return;
    onQuantityChangeStart?.();
    step();
  };
  const boxSize = match([QUANTITY_STEPPER_SIZE_XS, QUANTITY_STEPPER_SIZE_SM]);
  const look = {
    palette: 'dark-kale',
    iconSize: match([24, 30]),
    width: boxSize,
    height: boxSize,
    // The bag locks the buttons while it works. `disabled` would take the keyboard's focus away.
    ariaDisabled: isDisabled,
  } satisfies Partial<IconLinkProps>;

  return (
    <View style={[styles.row, { bottom: match([SIZES[4], SIZES[5]]) }]}>
      <IconLink {...look} name="IconMinus2" accessibilityLabel={decreaseQuantityA11y} onPress={startWith(decrease)} />
      <BodyText
        sizeMatch={['18']}
        role="status"
        accessibilityLabel={currentQuantityA11y}
        accessibilityValue={{ text: String(count) }}
      >
        {count}
      </BodyText>
      <IconLink {...look} name="IconPlus2" accessibilityLabel={increaseQuantityA11y} onPress={startWith(increase)} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { position: 'absolute', flexDirection: 'row', alignItems: 'center', gap: SIZES[3] },
});
