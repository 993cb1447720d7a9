export { ShareLineItemScreen as default } from '@/features/orders/shared-dish/ShareLineItemScreen';
