/*
 * Lays a close button over a dialog's content, without taking up room in the layout.
 */
import { StyleSheet } from 'react-native';

import { IconLink, type IconLinkProps } from '../icons/IconLink';
import { useKeptInView } from '../notices/noticeRoom';
import { COLORS } from '../theme/colors';
import { SIZES } from '../theme/sizes';
import { Z_INDEX } from '../theme/zIndex';
import { imageButtonRole, type ModalPalette, modalIconColors } from './modalLook';

/**
 * Only these props pass through; label, icon and size are fixed.
 */
export type ModalFloatingCloseBtnProps = Pick<IconLinkProps, 'style' | 'onPress'> & {
  palette?: ModalPalette | 'muted';
};

const colors = { ...modalIconColors, muted: COLORS.BLACK };

/** A close button over the top right corner of a dialog's content. */
export function ModalFloatingCloseBtn({ palette = 'primary', style, onPress }: ModalFloatingCloseBtnProps) {
  const button = useKeptInView();
  // The label follows the spread role props, so they can't replace it.
  return (
    <IconLink
      ref={button}
      name="IconClose"
      palette="muted"
      color={colors[palette]}
      width={SIZES[10]}
      height={SIZES[10]}
      {...imageButtonRole}
      accessibilityLabel="Close dialog"
      onPress={onPress}
      style={[styles.button, style]}
    />
  );
}

/**
 * The caller's `style` is applied after this one, so `top`, `right` and `margin` can be changed,
 * as `ModalDialogue` does.
 */
const styles = StyleSheet.create({
  button: { position: 'absolute', top: 0, right: 0, margin: SIZES[4], zIndex: Z_INDEX.popover },
});
