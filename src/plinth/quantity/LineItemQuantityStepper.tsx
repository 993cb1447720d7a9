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
  /** Hands a new count over without the pause, and tells the count. */
  finish: () => number;
}

export type LineItemQuantityStepperProps = {
  /** For an owner that opens the dish: the count must not come after what is changed there. */
  ref?: Ref<LineItemQuantityStepperHandle>;
  quantity: number;
  isDisabled?: boolean;
  currentQuantityA11y?: string;
  increaseQuantityA11y?: string;
  decreaseQuantityA11y?: string;
  /** Called for every press, before the count changes. */
  onQuantityChangeStart?: () => void;
  /** Gets the new count once the presses have paused or the screen is left. A refusal brings the old count back. */
  onQuantityChange?: HandOverQuantity;
  /** Called whenever nothing is left to hand over: also at first, and when another `quantity` comes in. */
  onQuantityChangeEnd?: () => void;
};

/** Less, how many, and more, always there at the bottom of a line item's card. */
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
    // The bag locks it while it works: a button that is disabled would lose the keyboard's focus.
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
