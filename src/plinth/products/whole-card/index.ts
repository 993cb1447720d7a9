export { ProductCard, ProductCardImage, type ProductCardImageProps, type ProductCardProps } from './ProductCard';
