import type { DeliveryDetailsData } from '@/domain/menu/getDeliveryDetails';
import type { RestaurantData } from '@/domain/menu/menuData';
import type { OrderChannel } from '@/domain/store/channelMessages';

/** What is known of the menu that a guest looks at. */
export interface OpenMenu {
  restaurantData: RestaurantData;
  orderChannel: OrderChannel;
  /** Of the restaurant, or of the address that gets the delivery. */
  locationName: string;
  /** For a delivery. */
  deliveryDetailsData?: DeliveryDetailsData;
}
