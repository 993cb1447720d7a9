/*
 * Shows the caller's text in the caution colour and lets it grow by at most a fifth with the
 * system's font size.
 */
import { BodyText, type BodyTextProps } from '../../text/BodyText';
import { COLORS } from '../../theme/colors';

export type ProductCardV2UnavailableLabelProps = Pick<BodyTextProps, 'children' | 'sizeMatch'>;

export function ProductCardV2UnavailableLabel({ sizeMatch = ['14'], children }: ProductCardV2UnavailableLabelProps) {
  return (
    <BodyText sizeMatch={sizeMatch} maxFontSizeMultiplier={1.2} style={{ color: COLORS.CAUTION }}>
      {children}
    </BodyText>
  );
}
