/*
 * Sets a paragraph of a dialog in its own row, with a text size that follows the breakpoint and a
 * colour that follows the palette.
 */
import { BodyText, type BodyTextProps } from '../text/BodyText';
import { SIZES } from '../theme/sizes';
import { useResponsive } from '../theme/useResponsive';
import { ModalRow } from './ModalRow';
import { type ModalPalette, modalTextColors } from './modalPalettes';

export type ModalBodyTextProps = BodyTextProps & { palette?: ModalPalette };

/** A `style` takes the place of the part's own, the room below included. */
export function ModalBodyText({ palette = 'primary', style, ...props }: ModalBodyTextProps) {
  const { match } = useResponsive();
  // A palette may have no colour here; the text then keeps the one `BodyText` gives it.
  const color = modalTextColors[palette];
  return (
    <ModalRow>
      <BodyText size={match([4, 3])} {...props} style={style ?? [{ paddingBottom: SIZES[6] }, color && { color }]} />
    </ModalRow>
  );
}
