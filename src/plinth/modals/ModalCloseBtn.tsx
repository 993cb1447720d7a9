/*
 * Puts a close icon at the right end of a row, coloured by the dialog's palette.
 */
import { StyleSheet } from 'react-native';

import { IconLink, type IconLinkProps } from '../icons/IconLink';
import { COLORS } from '../theme/colors';
import { SIZES } from '../theme/sizes';
import { useResponsive } from '../theme/useResponsive';
import { ModalRow } from './ModalRow';
import { type ModalPalette, modalIconColors } from './modalPalettes';

export type ModalCloseBtnProps = Omit<IconLinkProps, 'name' | 'palette'> & { palette?: ModalPalette | 'muted' };

/**
 * Adds 'muted' to the dialog palettes, so each value the prop's type allows has a colour.
 */
const colors = { ...modalIconColors, muted: COLORS.CHARCOAL };

/** A close button in a row of its own. */
export function ModalCloseBtn({ palette = 'primary', style, ...props }: ModalCloseBtnProps) {
  const { match } = useResponsive();
  // The icon's name and link palette stand after the spread and are fixed. The label and colour
  // stand before it, so a caller can replace them.
  return (
    <ModalRow style={[styles.row, { paddingTop: match([SIZES[4], SIZES[6]]) }, style]}>
      <IconLink
        accessibilityLabel="Close dialog"
        color={colors[palette]}
        {...props}
        name="IconClose"
        palette="muted"
        style={style}
      />
    </ModalRow>
  );
}

const styles = StyleSheet.create({ row: { alignItems: 'flex-end', paddingBottom: SIZES[4] } });
