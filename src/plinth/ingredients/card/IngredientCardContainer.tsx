import { useState } from 'react';
import { type PointerEvent, StyleSheet } from 'react-native';

import { webOnlyStyles } from '@/device/platform/platform';

import { useReduceMotionStatus } from '../../motion/useReduceMotionStatus';
import { MovableView, type MovableViewProps } from '../../notices/MovableView';
import { OPACITY } from '../../theme/opacity';
import { RADIUS } from '../../theme/radius';
import { SIZES } from '../../theme/sizes';
import { TRANSITIONS } from '../../theme/transitions';
import { CardContext } from './CardContext';

type IngredientCardContainerProps = MovableViewProps & {
  /** For an ingredient that can't be added: makes its picture paler. The card still takes presses. */
  isMuted?: boolean;
  isHoverDisabled?: boolean;
  dataSet?: Record<string, string>;
  /** Called when a pointer, and not a finger, enters or leaves the card. */
  onHoverIn?: () => void;
  onHoverOut?: () => void;
};

/** The frame of an ingredient's card. It reacts to the finger without rendering its content again. */
export function IngredientCardContainer({
  isMuted = false,
  isHoverDisabled = false,
  dataSet,
  onHoverIn,
  onHoverOut,
  style,
  ...props
}: IngredientCardContainerProps) {
  const [isPressed, setIsPressed] = useState(false);
  const [isHovered, setIsHovered] = useState(false);
  const isStill = useReduceMotionStatus() !== 'disabled';

  const followPointer = (isOver: boolean, report?: () => void) => (event: PointerEvent) => {
    if (event.nativeEvent.pointerType === 'touch') return;
    setIsHovered(isOver);
    report?.();
  };

  return (
    <CardContext value={{ isMuted, setIsPressed }}>
      <MovableView
        {...props}
        {...(dataSet && { dataSet })}
        onPointerEnter={followPointer(true, onHoverIn)}
        onPointerLeave={followPointer(false, onHoverOut)}
        style={[
          styles.card,
          browserTransition,
          isHovered && !isHoverDisabled && styles.hovered,
          isPressed && styles.pressed,
          isPressed && !isStill && styles.pushed,
          style,
        ]}
      />
    </CardContext>
  );
}

// The properties are in one text, because React Native for the web would use only the last one of a list.
const browserTransition = webOnlyStyles({ transitionProperty: 'opacity, transform, background-color' });

const styles = StyleSheet.create({
  card: {
    flexGrow: 1,
    gap: SIZES[2],
    paddingBottom: SIZES[2],
    borderRadius: RADIUS.large,
    opacity: 1,
    transform: [{ scale: 1 }],
    transitionProperty: ['opacity', 'transform'],
    transitionDuration: `${TRANSITIONS.short}ms`,
  },
  hovered: { backgroundColor: OPACITY.WHITE.DARKER },
  pressed: { opacity: 0.7 },
  pushed: { transform: [{ scale: 0.97 }] },
});
