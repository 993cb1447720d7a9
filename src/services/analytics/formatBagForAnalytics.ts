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

/** A bag in the words of Google Analytics. Amounts stay in the unit that the caller gives. */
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
