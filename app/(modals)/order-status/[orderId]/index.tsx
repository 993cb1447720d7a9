export { OrderStatusScreen as default } from '@/features/order-status/OrderStatusScreen';
