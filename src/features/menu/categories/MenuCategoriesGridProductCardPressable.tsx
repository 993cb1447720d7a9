import type { ReactNode } from 'react';
import { useIntl } from 'react-intl';

import { ProductCardArea } from './ProductCardArea';

interface MenuCategoriesGridProductCardPressableProps {
  productName: string;
  /** It stays in reach meanwhile: a browser takes the focus away from a button that is disabled. */
  isLoading: boolean;
  /** What is on the card, for a phone's screen reader. */
  description?: string;
  onPress: () => void;
  children: ReactNode;
}

/** Puts the dish of a card into the bag. */
export function MenuCategoriesGridProductCardPressable({
  productName,
  description,
  ...props
}: MenuCategoriesGridProductCardPressableProps) {
  const { formatMessage } = useIntl();
  const label = { id: 'vN8ek+', defaultMessage: 'Add 1 {product_name} to your bag' };
  return (
    <ProductCardArea
      role="button"
      accessibilityLabel={formatMessage(label, { product_name: productName })}
      accessibilityHint={description}
      {...props}
    />
  );
}
