import type { DeliveryDetailsData } from '@/domain/menu/getDeliveryDetails';
import type { RestaurantData } from '@/domain/menu/menuData';
import type { OrderChannel } from '@/domain/store/channelMessages';

/** What the app knows about the menu on the screen. */
export interface OpenMenu {
  restaurantData: RestaurantData;
  orderChannel: OrderChannel;
  /** The name of the restaurant, or of the address for a delivery. */
  locationName: string;
  /** Only for a delivery. */
  deliveryDetailsData?: DeliveryDetailsData;
}
