import type { CustomerRecord } from '@/services/outside/personalData';

interface BagProduct {
  id?: string | null;
  name?: string | null;
  cost?: number | null;
  quantity?: number | null;
}

export interface BagForAnalytics {
  products?: readonly BagProduct[];
  orderValue?: number;
  orderType?: string;
}

/** Describes a bag with Google Analytics' names. Amounts keep the caller's unit. */
export function formatBagForAnalytics({ products, orderValue, orderType }: BagForAnalytics) {
  const items = products?.map(({ id, name, cost, quantity }, index) => ({
    index,
    currency: 'USD',
    item_id: id,
    item_name: name,
    price: cost,
    quantity,
  }));
  return {
    currency: 'USD',
    value: orderValue,
    order_type: orderType,
    product_ids: items?.map((item) => item.item_id),
    product_names: items?.map((item) => item.item_name),
    quantity: items?.reduce((sum, item) => sum + (item.quantity ?? 0), 0),
    items,
  };
}

type Text = string | null | undefined;

interface CustomerForAnalytics {
  customer?: CustomerRecord;
  street?: Text;
  city?: Text;
  state?: Text;
  zipCode?: Text;
  country?: Text;
}

/**
 * Describes a buyer for Google Analytics. It needs the same values three times: as one record, under other names, and
 * at the top level.
 */
export function formatCustomerPersonalInfo({ customer, zipCode, ...address }: CustomerForAnalytics) {
  const data = {
    email: customer?.email,
    phone_number: customer?.phoneNumber,
    first_name: customer?.firstName,
    last_name: customer?.lastName,
    street: address.street,
    city: address.city,
    state: address.state,
    postal_code: zipCode,
    country: address.country,
  };
  const namedApart = Object.fromEntries(Object.entries(data).map(([name, value]) => [`dlv_${name}`, value]));
  return { enhanced_conversion_data: data, ...namedApart, ...data };
}
