export { OrderProductConfirmLocationScreen as default } from '@/features/product-details/from-link/OrderProductConfirmLocationScreen';
