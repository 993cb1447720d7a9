export { ProductLineItemCard, type ProductLineItemCardProps } from './ProductLineItemCard';
export { ProductLineItemCardV2, type ProductLineItemCardV2Props } from './ProductLineItemCardV2';
