/*
 * Lays out the quantity and the action buttons below a line item, with the remove button at the
 * far end. The footer holds no state: flags and callbacks come in as props, and each press goes
 * straight to a callback. An empty `productId` hides the favorite, share and bag buttons, while
 * the quantity and the remove button don't depend on it. The buttons share one set of sizes, which
 * they spread over their own defaults.
 */
import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';

import { IconLink, type IconLinkProps } from '../../icons/IconLink';
import { getFavoriteLabel } from '../../products/productTexts';
import { ShareIcon, type ShareIconProps } from '../../products/ShareIcon';
import { LineItemQuantity, type LineItemQuantityProps } from '../../quantity/LineItemQuantity';
import { COLORS } from '../../theme/colors';
import { OPACITY } from '../../theme/opacity';
import { SIZES } from '../../theme/sizes';

export type LineItemFooterProps = Pick<LineItemQuantityProps, 'onQuantityChange'> &
  Pick<ShareIconProps, 'shareBtnLabel' | 'onShare'> & {
    productSlug: string;
    /** Passed to the callbacks. Without it, only the quantity and the remove button are shown. */
    productId?: string;
    /**
     * Shown from 2 upwards. With 0, 1 or no quantity, its round background is left out too.
     */
    quantity?: number;
    /** Disables the quantity and the remove button, but not the other actions. */
    isDisabled?: boolean;
    isFavorite?: boolean;
    /**
     * While this is true, the heart is marked as disabled and loses its handler, so a second press
     * can't start another change.
     */
    isFetchingFavorite?: boolean;
    isAddingToBag?: boolean;
    removeBtnLabel?: string;
    onFavorite?: () => void;
    /**
     * Takes no id, unlike `onRemove`. A caller that needs one has to bind it, as the order card
     * does.
     */
    onAddToBag?: () => void;
    onRemove?: (productId: string) => void;
  };

/**
 * Shared by the quantity's background and the buttons, so that they form a row of equal circles.
 */
const WELL_SIZE = SIZES[10];

/** Each action fills its round background. */
const action = {
  width: WELL_SIZE,
  height: WELL_SIZE,
  iconSize: SIZES[6],
  palette: 'muted',
} satisfies Partial<IconLinkProps>;

/** The buttons of a line item. Each one is shown only when its callback is given. */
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
          <LineItemFavoriteBtn
            {...action}
            isActive={isFavorite}
            ariaDisabled={isFetchingFavorite}
            onPress={isFetchingFavorite ? undefined : onFavorite}
          />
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

/**
 * The id is the key for the translations, and the English text is used when there is none.
 */
const label = { id: '9w7kFC', defaultMessage: 'Adds line item to bag' };

function LineItemAddToBagBtn(props: Omit<IconLinkProps, 'name'>) {
  const { formatMessage } = useIntl();
  // `props` come after the defaults, so an `accessibilityLabel` passed as undefined would remove
  // the label. The footer therefore doesn't pass one.
  return <IconLink color={COLORS.KALE} accessibilityLabel={formatMessage(label)} {...props} name="IconAddToBag" />;
}

type LineItemFavoriteBtnProps = Omit<IconLinkProps, 'name'> & { isActive?: boolean };

/**
 * The spread lets the footer's sizes win: the button becomes `SIZES[10]` wide instead of
 * `SIZES[6]`. The icon is set after it, so it follows `isActive` whatever is passed.
 */
export function LineItemFavoriteBtn({ isActive = false, ...props }: LineItemFavoriteBtnProps) {
  return (
    <IconLink
      width={SIZES[6]}
      height={SIZES[6]}
      color={COLORS.KALE}
      accessibilityLabel={getFavoriteLabel(isActive)}
      testID="product-favorite"
      {...props}
      name={isActive ? 'IconHeartFill' : 'IconHeartStroke'}
    />
  );
}

type LineItemRemoveBtnProps = Pick<IconLinkProps, 'accessibilityLabel' | 'disabled' | 'testID'> & {
  productId: string;
  onPress: (productId: string) => void;
};

/**
 * The default label also applies when the footer passes an undefined `removeBtnLabel`, because
 * it's set while destructuring and not by a spread.
 */
export function LineItemRemoveBtn({
  productId,
  accessibilityLabel = 'Remove',
  onPress,
  ...props
}: LineItemRemoveBtnProps) {
  // The handler binds the id, so the press event isn't passed on. For a dish without an id, the
  // callback gets an empty string.
  return (
    <IconLink
      {...props}
      name="IconBadgeTrash"
      iconSize={32}
      color={COLORS.KALE}
      accessibilityLabel={accessibilityLabel}
      onPress={() => onPress(productId)}
    />
  );
}

/**
 * The actions may shrink and wrap on a narrow card, which keeps room for the remove button beside
 * them.
 */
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
