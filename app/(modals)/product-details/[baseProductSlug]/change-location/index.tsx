export { ProductDetailsLocationScreen as default } from '@/features/product-details/ProductDetailsLocationScreen';
