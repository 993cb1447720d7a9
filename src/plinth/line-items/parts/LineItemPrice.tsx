/*
 * Shows a price that is already formatted, with space on its left.
 */
import { BodyText } from '../../text/BodyText';
import { SIZES } from '../../theme/sizes';

export function LineItemPrice({ price }: { price: string }) {
  return (
    <BodyText size={4} style={{ paddingLeft: SIZES[2] }}>
      {price}
    </BodyText>
  );
}
