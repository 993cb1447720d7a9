/*
 * Shows a line item's quantity as a round badge, and lets the guest change it where a change
 * handler is given. The editable badge opens a stepper over itself, which counts locally in
 * `useQuantity`; presses only move that count. After a pause, or when the guest leaves the screen,
 * the count is handed over once, and the stepper closes when the hand-over is done.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import { Button } from '../buttons/Button';
import { LoadingDots } from '../motion/LoadingDots';
import { BodyText } from '../text/texts';
import { COLORS } from '../theme/colors';
import { RADIUS } from '../theme/radius';
import { getTimesLabel } from './getTimesLabel';
import { StepperPill } from './StepperPill';
import { StepperRow } from './StepperRow';
import { useChoicePause } from './usePause';
import { type HandOverQuantity, useQuantity } from './useQuantity';
import { useScreenExit } from './useScreenExit';

/** The round badge with a line item's quantity. */
const lineItemBadge = { width: 34, height: 34, borderRadius: RADIUS['3xLarge'] } as const;

export type LineItemQuantityProps = {
  quantity: number;
  /** Used for the test ids. */
  productSlug: string;
  isDisabled?: boolean;
  /** Without this, the badge only shows the quantity. */
  onQuantityChange?: HandOverQuantity;
};

/** The small round badge on a line item: how many of the dish. */
export function LineItemQuantity({ quantity, productSlug, isDisabled, onQuantityChange }: LineItemQuantityProps) {
  // Made once here, so that the plain and the pressable badge show the same text.
  const label = getTimesLabel(quantity);
  if (!onQuantityChange) return <LineItemQuantityView productSlug={productSlug}>{label}</LineItemQuantityView>;
  return (
    <LineItemQuantityBtn {...{ quantity, productSlug, isDisabled, onQuantityChange }}>{label}</LineItemQuantityBtn>
  );
}

type LineItemQuantityViewProps = { productSlug: string; children: ReactNode };

/**
 * The badge without a press target. Its text may grow by at most 1.2 times with the system's font
 * size, because the circle is fixed at 34.
 */
export function LineItemQuantityView({ productSlug, children }: LineItemQuantityViewProps) {
  return (
    <View testID={`ot-line-item-card-quantity-${productSlug}`} style={[styles.badge, lineItemBadge]}>
      <BodyText size={4} maxFontSizeMultiplier={1.2} style={styles.label}>
        {children}
      </BodyText>
    </View>
  );
}

/**
 * In ms, for a stepper that was opened but holds no change.
 */
const CLOSE_DELAY = 3000;

/**
 * In ms, once there is a change to hand over.
 */
const HAND_OVER_DELAY = 2000;

/**
 * The floor of the count and the point where the minus is disabled, so a dish can't be brought to
 * 0 from here.
 */
const LOWEST = 1;

type LineItemQuantityBtnProps = {
  quantity: number;
  productSlug: string;
  isDisabled?: boolean;
  /** The stepper shows dots until the promise settles. If it fails, the stepper goes back to `quantity`. */
  onQuantityChange: HandOverQuantity;
  /** The badge's text. */
  children: ReactNode;
};

/** A badge that opens a stepper over itself. After a pause, the stepper reports the new quantity and closes. */
export function LineItemQuantityBtn({
  quantity,
  productSlug,
  isDisabled = false,
  onQuantityChange,
  children,
}: LineItemQuantityBtnProps) {
  const [isOpen, setIsOpen] = useState(false);
  // True while the hand-over is awaited. It locks both buttons, puts dots in place of the count
  // and holds back the pause and the screen exit.
  const [isUpdating, setIsUpdating] = useState(false);
  const { count, isChanged, change, increase, decrease, handOver } = useQuantity(quantity, LOWEST);

  // The flag goes up before the await, so neither the pause nor the exit can start a second
  // hand-over of the same change. Closing comes last, which keeps the dots visible until the
  // answer is there. Without a change, the stepper just closes.
  const finish = async () => {
    if (isChanged) {
      setIsUpdating(true);
      await handOver(onQuantityChange);
      setIsUpdating(false);
    }
    setIsOpen(false);
  };
  const delay = isChanged ? HAND_OVER_DELAY : CLOSE_DELAY;
  // `change` is passed so that the wait follows the presses. Opened and left alone, the stepper
  // closes after 3000 ms; after a press to a new count, it has 2000 ms until the hand-over.
  useChoicePause(isOpen && !isUpdating ? delay : undefined, change, finish);
  // Leaving within the pause would otherwise lose the change. With an update under way there is
  // nothing to do, as that change is already handed over.
  useScreenExit(() => isOpen && !isUpdating && finish());

  const testID = 'ot-line-item-card-quantity';
  // Half of the badge's 34 puts the pill's centre at 17 by 17, right on the badge. The wrapper's
  // `zIndex` lifts the open pill above its neighbours.
  return (
    <View style={[styles.wrapper, lineItemBadge]}>
      <Button
        disabled={isDisabled}
        testID={`${testID}-toggle-${productSlug}`}
        onPress={() => setIsOpen(true)}
        style={[styles.btnBadge, lineItemBadge]}
      >
        <Text maxFontSizeMultiplier={1.2}>{children}</Text>
      </Button>
      <StepperPill isShown={isOpen} centerX={lineItemBadge.width / 2} centerY={lineItemBadge.height / 2}>
        <StepperRow
          left={{
            name: 'IconMinus',
            accessibilityLabel: 'Decrease product quantity',
            disabled: isUpdating || count <= LOWEST,
            testID: `${testID}-decrease-${productSlug}`,
            onPress: decrease,
          }}
          right={{
            name: 'IconPlus',
            accessibilityLabel: 'Increase product quantity',
            disabled: isUpdating,
            testID: `${testID}-increase-${productSlug}`,
            onPress: increase,
          }}
        >
          {isUpdating ? <LoadingDots color={COLORS.WHITE} /> : `${count}×`}
        </StepperRow>
      </StepperPill>
    </View>
  );
}

const styles = StyleSheet.create({
  badge: { alignItems: 'center', justifyContent: 'center' },
  label: { color: COLORS.KALE },
  wrapper: { zIndex: 100 },
  btnBadge: { paddingHorizontal: 0 },
});
