export { RateOrderScreen as default } from '@/features/order-feedback/RateOrderScreen';
