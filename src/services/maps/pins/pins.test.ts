import type { MapPin } from '../MapPin';
import { getPinImages } from '../MapView';
import { getPinImageKey } from './pinImages';

const brandIconSrc = 'https://images.example/leaf.png';

it.each<[Partial<MapPin>, string]>([
  [{ isCustomer: true, isCourier: true }, 'pin-customer'],
  [{ isCourier: true, isDeliveryAddress: true }, 'pin-courier'],
  [{ isSelectedLocation: true }, 'pin-location'],
  [{ isDeliveryAddress: true, deliveryAddressType: 'home' }, 'pin-home'],
  [{ isDeliveryAddress: true, deliveryAddressType: 'work' }, 'pin-work'],
  [{ isDeliveryAddress: true }, 'pin-custom'],
  [{ isDeliveryAddress: true, brandIconSrc }, 'pin-brand'],
  [{ isMinimized: true, acceptingOrders: true, brandIconSrc }, 'pin-minimized-open'],
  [{ isMinimized: true, isOutpost: true }, 'pin-minimized-closed'],
  [{ acceptingOrders: true, brandIconSrc, isOutpost: true }, 'pin-brand'],
  [{ brandIconSrc, isOutpost: true }, 'pin-outpost-closed'],
  [{ isOutpost: true, acceptingOrders: true }, 'pin-outpost'],
  [{ acceptingOrders: true }, 'pin-pickup'],
  [{}, 'pin-pickup-closed'],
])('draws %j as %s', (pin, key) => {
  expect(getPinImageKey({ id: '1', ...pin })).toBe(key);
});

it('draws all brands with the picture of the first', () => {
  const closed = { id: '1', brandIconSrc: 'closed.png' };
  const open = { id: '2', brandIconSrc: ['one.png', 'two.png'], acceptingOrders: true };
  const other = { id: '3', brandIconSrc, acceptingOrders: true };
  expect(getPinImages([closed, open, other])['pin-brand']).toBe('one.png');
  expect(getPinImages([closed])).not.toHaveProperty('pin-brand');
});
