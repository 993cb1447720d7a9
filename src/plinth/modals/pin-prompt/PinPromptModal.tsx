/*
 * Provides the dialog around a PIN keypad, the hook that opens and closes it, its heading, and the
 * row of cells for the typed code. The caller owns the state: it passes the hook's visibility to
 * the dialog and the typed text to the cells. A press on the close button only asks the caller to
 * close, through onRequestClose. The one thing animated here is the row's offset, which shakes
 * when the code is refused.
 */
import { type PropsWithChildren, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withSequence, withTiming } from 'react-native-reanimated';

import { IconLink } from '../../icons/IconLink';
import { DisplayText } from '../../text/texts';
import { OPACITY } from '../../theme/opacity';
import { SIZES } from '../../theme/sizes';
import { Modal, type ModalProps } from '../Modal';
import { imageButtonRole } from '../modalLook';

/** A small dialog for a keypad. */
export function PinPromptModal({ children, ...props }: ModalProps) {
  // The caller's props come after the defaults, so they can replace the size, the animation and
  // the fitted height.
  return (
    <Modal size="small" animationType="none" fitHeight {...props}>
      <IconLink
        name="IconClose"
        palette="muted"
        width={SIZES[12]}
        height={SIZES[12]}
        iconSize={SIZES[10]}
        {...imageButtonRole}
        accessibilityLabel="Close dialog"
        onPress={() => props.onRequestClose?.()}
        style={styles.close}
      />
      {children}
    </Modal>
  );
}

/**
 * Starts hidden. The operations are made once, in the state's initializer, and can rely on
 * setIsVisible because React keeps a state setter the same between renders.
 */
export function usePinPromptModal() {
  const [isPinPromptModalVisible, setIsVisible] = useState(false);
  // These functions stay the same while the component is mounted.
  const [operations] = useState(() => ({
    showPinPromptModal: () => setIsVisible(true),
    hidePinPromptModal: () => setIsVisible(false),
  }));
  return { ...operations, isPinPromptModalVisible };
}

export function PinPromptHeading({ children }: PropsWithChildren) {
  return (
    <View style={styles.block}>
      <DisplayText role="heading" aria-level={2} sizeMatch={['40']}>
        {children}
      </DisplayText>
    </View>
  );
}

export type PinPromptInputDisplayProps = {
  /** The text that the cells show. For a secret code, pass dots. */
  value: string;
  /**
   * The number of cells, whatever the length of the value. With 4, '12' leaves two cells empty,
   * and '123456' shows only 1234.
   */
  maxLength: number;
  /** When this turns true, the row shakes. */
  isInvalid: boolean;
};

/**
 * Sideways places that the row visits in turn, 60 ms each. The final 0 brings it back to the
 * middle.
 */
const SHAKE = [15, -15, 15, 0];

const step = { duration: 60, easing: Easing.bounce };

export function PinPromptInputDisplay({ value, maxLength, isInvalid }: PinPromptInputDisplayProps) {
  const offset = useSharedValue(0);
  // Only a change of isInvalid starts a shake. While it stays true, typing or rendering again
  // doesn't repeat it.
  useEffect(() => {
    if (isInvalid) offset.set(withSequence(...SHAKE.map((place) => withTiming(place, step))));
  }, [isInvalid, offset]);
  const shake = useAnimatedStyle(() => ({ transform: [{ translateX: offset.get() }] }));

  return (
    <Animated.View style={[styles.row, shake]}>
      {Array.from({ length: maxLength }, (_, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a cell has only its position
        <View key={index} style={styles.cell}>
          <DisplayText sizeMatch={['48']} allowFontScaling={false} style={styles.character}>
            {value[index]}
          </DisplayText>
        </View>
      ))}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  close: { position: 'absolute', top: SIZES[3], right: SIZES[3], zIndex: 1 },
  block: { paddingVertical: SIZES[5], paddingHorizontal: SIZES[4] },
  row: { flexDirection: 'row', justifyContent: 'center', gap: SIZES[2], paddingVertical: SIZES[6] },
  cell: {
    width: 60,
    height: 70,
    alignItems: 'center',
    justifyContent: 'center',
    padding: SIZES[2],
    borderBottomWidth: 1,
    borderBottomColor: OPACITY.DARK_KALE.LIGHT,
  },
  character: { marginTop: SIZES[2] },
});
