export { ProductCardV2 } from './menu-card/ProductCardV2';
export { ProductBannerCardWithOverlay, type ProductBannerCardWithOverlayProps } from './ProductBannerCardWithOverlay';
export { ProductIngredientsList, type ProductIngredientsListProps } from './ProductIngredientsList';
export { ProductCardConstants } from './productCardConstants';
export { getProductIngredientsList, type NamedIngredient } from './productTexts';
export { ShareIcon, type ShareIconProps } from './ShareIcon';
