const CUSTOMER_PIN_ID = 'customer';

type CustomerPosition = {
  geolocation: { latitude: number; longitude: number } | null | undefined;
  customerName: string | undefined;
  selectedPin: string | undefined;
};

/** The pin of the person who looks at the map. A position of 0, 0 is not known. */
export function getCustomerGeolocationPin({ geolocation, customerName, selectedPin }: CustomerPosition) {
  if (!geolocation?.latitude && !geolocation?.longitude) return undefined;
  return {
    id: CUSTOMER_PIN_ID,
    active: selectedPin === CUSTOMER_PIN_ID,
    name: customerName,
    lat: geolocation.latitude,
    lng: geolocation.longitude,
    isCustomer: true,
  };
}
