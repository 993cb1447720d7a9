export { LineItemEditableHeader, type LineItemEditableHeaderProps } from './LineItemEditableHeader';
export { LineItemFavoriteBtn, LineItemFooter, LineItemRemoveBtn } from './LineItemFooter';
export { LineItemImage } from './LineItemImage';
export {
  LineItemDescription,
  LineItemHeader,
  LineItemPrice,
  LineItemThumbnail,
  THUMBNAIL_SIZE_SM,
  THUMBNAIL_SIZE_XS,
} from './LineItemParts';
export { LineItemPressableHeader } from './LineItemPressableHeader';
