export { OrderProductSearchLocationScreen as default } from '@/features/product-details/from-link/OrderProductSearchLocationScreen';
