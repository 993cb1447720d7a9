import type { IconName } from '../icons/allIcons';
import type { AddressTypes } from './AddressTypes';

export type OrderAddress = { name?: string; street?: string; secondaryStreet?: string };

/** What stands above the city. */
type AddressBlock = Omit<OrderAddress, 'name'> & {
  /** A restaurant has a picture of its own. */
  media?: IconName | 'picture';
  title?: string;
};

function getDeliveryIcon(name: string | undefined): IconName {
  if (!name) return 'IconPickupStrokeSm';
  if (name === 'home') return 'IconHomeStrokeSm';
  return name === 'work' ? 'IconWorkStrokeSm' : 'IconCustomStrokeSm';
}

const blocks: Readonly<Partial<Record<AddressTypes, (address: OrderAddress) => AddressBlock>>> = {
  pickup: ({ name, street }) => ({ media: 'picture', title: name, street }),
  outpost: ({ name, street }) => ({ media: 'IconOutpostStrokeSm', title: name, street }),
  // An address without a name is called by its street.
  delivery: ({ name, street, secondaryStreet }) => ({
    media: getDeliveryIcon(name),
    secondaryStreet,
    ...(name ? { title: name, street } : { title: street }),
  }),
  'in-store': ({ name, street }) => ({ title: name, street }),
};

/** None for a kiosk: its guest stands before it. */
export function getAddressBlock(type: AddressTypes, address: OrderAddress): AddressBlock | undefined {
  return blocks[type]?.(address);
}
