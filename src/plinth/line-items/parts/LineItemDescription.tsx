/*
 * Draws the description of a line item as body text.
 */
import type { ReactNode } from 'react';

import { BodyText } from '../../text/BodyText';

/**
 * The slug ends the test id, which tells the descriptions of several dishes apart.
 */
export type LineItemDescriptionProps = { productSlug: string; selectable?: boolean; children: ReactNode };

export function LineItemDescription({ productSlug, selectable, children }: LineItemDescriptionProps) {
  return (
    <BodyText size={4} selectable={selectable} testID={`ot-line-item-card-description-${productSlug}`}>
      {children}
    </BodyText>
  );
}
