/*
 * Shows one short fact in a colour picked by name from a small table.
 */
import { LabelText, type LabelTextProps } from '../../text/LabelText';
import { COLORS } from '../../theme/colors';

/**
 * The keys are the allowed values of the palette prop, so a new entry here is enough to offer
 * another colour.
 */
const palettes = {
  'light-neutral': { color: COLORS['NEUTRAL_1.5'] },
  'dark-kale': { color: COLORS.DARK_KALE },
} as const;

export type ProductCardV2ProductDetailProps = Pick<LabelTextProps, 'children' | 'sizeMatch'> & {
  palette?: keyof typeof palettes;
};

/** A fact in a word: the price or the calories. */
export function ProductCardV2ProductDetail({
  palette = 'light-neutral',
  sizeMatch = ['14'],
  children,
}: ProductCardV2ProductDetailProps) {
  return (
    <LabelText sizeMatch={sizeMatch} style={palettes[palette]}>
      {children}
    </LabelText>
  );
}
