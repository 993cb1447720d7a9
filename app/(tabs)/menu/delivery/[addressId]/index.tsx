export { DeliveryMenuScreen as default } from '@/features/menu/DeliveryMenuScreen';
