/*
 * Draws a text in the palette's color, which `disabled` changes.
 */
import { BodyText, type BodyTextProps } from '../text/BodyText';
import { COLORS } from '../theme/colors';
import { getStateLook } from '../theme/getStateLook';
import { OPACITY } from '../theme/opacity';

const palettes = {
  lime: { rest: { color: COLORS.LIME }, disabled: { color: OPACITY.DARK_KALE.DARK } },
} as const;

export type ButtonFluidTextProps = BodyTextProps & { palette?: keyof typeof palettes };

/** What stands beside the label, such as a price. */
export function ButtonFluidText({ palette = 'lime', disabled = false, style, ...props }: ButtonFluidTextProps) {
  // `sizeMatch` stands before the props, so that the label can ask for a larger size. The caller's
  // style follows the palette and wins.
  return <BodyText sizeMatch={['16']} {...props} style={[getStateLook(palettes[palette], { disabled }), style]} />;
}
