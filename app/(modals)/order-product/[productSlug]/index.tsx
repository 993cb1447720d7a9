export { OrderProductConfirmProductScreen as default } from '@/features/product-details/from-link/OrderProductConfirmProductScreen';
