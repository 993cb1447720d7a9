import type { CustomerRecord } from '@/services/outside/CustomerRecord';

type Text = string | null | undefined;

export interface CustomerForAnalytics {
  customer?: CustomerRecord;
  street?: Text;
  city?: Text;
  state?: Text;
  zipCode?: Text;
  country?: Text;
}

/**
 * Who bought, in the words of Google Analytics, which wants the same values in three places: as one record, under
 * names of their own, and at the top.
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
