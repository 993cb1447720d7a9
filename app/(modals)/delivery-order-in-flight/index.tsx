export { DeliveryOrderInFlightScreen as default } from '@/features/order-status/in-flight/DeliveryOrderInFlightScreen';
