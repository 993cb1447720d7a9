export { ProductCard, type ProductCardProps } from './ProductCard';
export { ProductCardImage, type ProductCardImageProps } from './ProductCardImage';
