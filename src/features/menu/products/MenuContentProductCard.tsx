import type { Href } from 'expo-router';
import { useIntl } from 'react-intl';

import type { DeliveryDetailsData } from '@/domain/menu/getDeliveryDetails';

import { LinkedProductCard } from './LinkedProductCard';
import type { MenuContentProductCardBodyProps } from './MenuContentProductCardBody';
import { QuickAddProductCard } from './QuickAddProductCard';

export interface MenuContentProductCardProps extends Omit<MenuContentProductCardBodyProps, 'price'> {
  restaurantSlug: string;
  deliveryDetails?: DeliveryDetailsData | null;
  /** Where a dish with this slug is put together. */
  generateHref: (productSlug: string) => Href;
}

/** A dish on the menu: one that leaves nothing to choose goes into the bag with a press. */
export function MenuContentProductCard({
  restaurantSlug,
  deliveryDetails,
  generateHref,
  ...dish
}: MenuContentProductCardProps) {
  const { formatNumber } = useIntl();
  const { cost, description, isModifiable, outOfStock, slug } = dish.product;
  const price = formatNumber(cost / 100, { style: 'currency', currency: 'USD' });
  const card = {
    ...dish,
    price,
    restaurantSlug,
    spokenDescription: [description, price, dish.dietaryNotice].filter(Boolean).join('. '),
  };
  if (isModifiable || outOfStock) return <LinkedProductCard {...card} href={generateHref(slug)} />;
  return <QuickAddProductCard {...card} deliveryDetails={deliveryDetails} />;
}
