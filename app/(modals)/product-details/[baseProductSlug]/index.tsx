export { ProductDetailsScreen as default } from '@/features/product-details/ProductDetailsScreen';
