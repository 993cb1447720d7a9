/*
 * Shows a short label whose text grows by at most a fifth when the system's font size is raised.
 */
import { LabelText, type LabelTextProps } from '../../text/LabelText';

export type ProductCardV2LabelProps = Pick<LabelTextProps, 'children' | 'sizeMatch'>;

export function ProductCardV2Label({ sizeMatch = ['14'], children }: ProductCardV2LabelProps) {
  return (
    <LabelText sizeMatch={sizeMatch} maxFontSizeMultiplier={1.2}>
      {children}
    </LabelText>
  );
}
