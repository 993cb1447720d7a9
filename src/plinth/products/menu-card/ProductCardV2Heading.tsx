/*
 * Sets the dish's name in bold body text, at a size that the caller can change.
 */
import { BodyText, type BodyTextProps } from '../../text/BodyText';

export type ProductCardV2HeadingProps = Pick<BodyTextProps, 'children' | 'sizeMatch'>;

export function ProductCardV2Heading({ sizeMatch = ['24'], children }: ProductCardV2HeadingProps) {
  return (
    <BodyText sizeMatch={sizeMatch} bold>
      {children}
    </BodyText>
  );
}
