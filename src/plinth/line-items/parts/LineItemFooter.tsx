import { StyleSheet, View } from 'react-native';

import type { IconLinkProps } from '../../icons/IconLink';
import { ShareIcon, type ShareIconProps } from '../../products/ShareIcon';
import { LineItemQuantity, type LineItemQuantityProps } from '../../quantity/LineItemQuantity';
import { OPACITY } from '../../theme/opacity';
import { SIZES } from '../../theme/sizes';
import { LineItemAddToBagBtn } from './LineItemAddToBagBtn';
import { LineItemFavoriteBtn } from './LineItemFavoriteBtn';
import { LineItemRemoveBtn } from './LineItemRemoveBtn';

export type LineItemFooterProps = Pick<LineItemQuantityProps, 'onQuantityChange'> &
  Pick<ShareIconProps, 'shareBtnLabel' | 'onShare'> & {
    productSlug: string;
    /** Handed back to the callbacks. Without it nothing but the quantity and the remove button is there. */
    productId?: string;
    quantity?: number;
    /** Of the quantity and the remove button: the other actions stay. */
    isDisabled?: boolean;
    isFavorite?: boolean;
    isFetchingFavorite?: boolean;
    isAddingToBag?: boolean;
    removeBtnLabel?: string;
    onFavorite?: () => void;
    onAddToBag?: () => void;
    onRemove?: (productId: string) => void;
  };

const WELL_SIZE = SIZES[10];

/** Each action fills its round well. */
const action = {
  width: WELL_SIZE,
  height: WELL_SIZE,
  iconSize: SIZES[6],
  palette: 'muted',
} satisfies Partial<IconLinkProps>;

/** What can be done with a line item. An action is there if its callback is. */
export function LineItemFooter({
  productSlug,
  productId = '',
  quantity = 0,
  isDisabled = false,
  isFavorite,
  isFetchingFavorite,
  isAddingToBag,
  shareBtnLabel,
  removeBtnLabel,
  onQuantityChange,
  onFavorite,
  onShare,
  onAddToBag,
  onRemove,
}: LineItemFooterProps) {
  return (
    <View style={styles.footer}>
      <View style={styles.actions}>
        {quantity > 1 && (
          <View style={styles.well}>
            <LineItemQuantity {...{ quantity, productSlug, isDisabled, onQuantityChange }} />
          </View>
        )}
        {productId && onFavorite ? (
          <LineItemFavoriteBtn {...action} isActive={isFavorite} disabled={isFetchingFavorite} onPress={onFavorite} />
        ) : null}
        {productId ? <ShareIcon {...action} {...{ shareBtnLabel, onShare }} /> : null}
        {productId && onAddToBag ? (
          <LineItemAddToBagBtn {...action} isLoading={isAddingToBag} onPress={onAddToBag} />
        ) : null}
      </View>
      {onRemove && (
        <LineItemRemoveBtn
          productId={productId}
          accessibilityLabel={removeBtnLabel}
          disabled={isDisabled}
          testID={`ot-line-item-card-remove-${productSlug}`}
          onPress={onRemove}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  footer: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: SIZES[1],
    paddingTop: SIZES[4],
  },
  actions: { flexShrink: 1, flexDirection: 'row', flexWrap: 'wrap', gap: SIZES[4] },
  well: {
    width: WELL_SIZE,
    height: WELL_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: WELL_SIZE,
    backgroundColor: OPACITY.DARK_KALE.ALMOST_TRANSPARENT,
  },
});
