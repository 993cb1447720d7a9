/*
 * Draws the dishes of past orders, either as one large press target or as a favorite with a heart.
 * Both forms are put together from the same frame, picture, texts and bag button, and neither
 * keeps state: the presses go out through callbacks and the progress comes back as flags.
 * Availability is compared with false throughout, so null and undefined both count as available.
 */
import type { ComponentProps, ReactNode } from 'react';
import { useIntl } from 'react-intl';
import { Pressable, StyleSheet, View } from 'react-native';

import { useLineItemDescription, useLineItemIngredients, useLineItemName } from '@/domain/orders/lineItemTexts';
import { IconLink } from '@/plinth/icons';
import { CloudinaryImage } from '@/plinth/images';
import { BodyText } from '@/plinth/text';
import { OPACITY, theme, useResponsive } from '@/plinth/theme';

import type { PastDish } from '../conflict-modal/ReorderConflictModal';

/**
 * The placeholder line_item_name must match the key that the buttons pass when they format these
 * texts.
 */
const messages = {
  addToBag: { id: '+wLjZs', defaultMessage: 'Add {line_item_name} to bag' },
  addToFavorites: { id: 'cd7T0R', defaultMessage: 'Add {line_item_name} to favorites' },
  removeFromFavorites: { id: 'fMstf3', defaultMessage: 'Remove {line_item_name} from favorites' },
  unavailable: { id: 'MX4JEL', defaultMessage: 'Currently unavailable' },
};

/** A dish from a past order. */
export type PastLineItem = PastDish & {
  /**
   * Not displayed here. The code that orders the dish again or toggles the favorite identifies it
   * by this.
   */
  id: string;
  /** Undefined when the app hasn't asked a restaurant. Then the dish counts as available. */
  canReorderAtRestaurant?: boolean | null;
};

interface OrderLineItemProps {
  lineItem: PastLineItem;
  /** A row of a vertical list, or a card of a horizontal one. */
  variation?: 'horizontal' | 'vertical';
  /**
   * Shows progress on the bag button and also blocks presses on the rest of the dish, so that a
   * second press there can't start another order meanwhile.
   */
  isReordering?: boolean;
  /** Without this, the dish has no button. */
  onAddToBagButtonPress?: () => void;
  /** Is called when the guest presses the dish beside its button. */
  onLineItemCardPress?: () => void;
}

/** A dish of a past order. A press anywhere on it adds it to the bag. */
export function OrderLineItem({
  lineItem,
  variation = 'horizontal',
  isReordering = false,
  onAddToBagButtonPress,
  onLineItemCardPress,
}: OrderLineItemProps) {
  // The variation describes the dish itself, not its list: a vertical dish is a tile with the
  // texts below the picture, and a horizontal one is a row with the texts beside it.
  const isTile = variation === 'vertical';
  // With canReorderAtRestaurant null, no reorder running and a handler given, the dish can be
  // pressed. Any one of the three conditions is enough to disable it.
  const isDisabled = lineItem.canReorderAtRestaurant === false || isReordering || !onLineItemCardPress;
  // Built once and placed in one of two spots: on the picture of a tile, or after the pressable
  // part of a row. Without a handler this is undefined and neither spot shows anything.
  const button = onAddToBagButtonPress && (
    <BagButton lineItem={lineItem} isLoading={isReordering} onPress={onAddToBagButtonPress} />
  );
  // The hover tint reaches 8 pixels beyond a tile and 4 beyond a row. It is drawn as a shadow,
  // which takes up no room in the layout, and is left out while the dish is disabled.
  return (
    <LineItemFrame isTile={isTile}>
      {/* Keyboard and screen reader users have the button, which does the same. */}
      <Pressable
        accessible={false}
        tabIndex={-1}
        disabled={isDisabled}
        onPress={onLineItemCardPress}
        style={({ pressed, hovered }: { pressed: boolean; hovered?: boolean }) => [
          isTile ? styles.tileBody : styles.rowBody,
          hovered && !isDisabled && [styles.hovered, { boxShadow: `0 0 0 ${isTile ? 8 : 4}px ${HOVER_TINT}` }],
          pressed && styles.pressed,
        ]}
      >
        <LineItemPicture lineItem={lineItem} isTile={isTile}>
          {isTile && button}
        </LineItemPicture>
        <LineItemTexts lineItem={lineItem} isCentered={isTile} />
      </Pressable>
      {!isTile && button}
    </LineItemFrame>
  );
}

interface OrderFavoriteLineItemProps {
  favoriteLineItem: PastLineItem & { favorited: boolean };
  isReordering: boolean;
  /**
   * Disables the heart only. The bag button has its own flag, so the two actions don't block each
   * other here.
   */
  isTogglingFavoriteState: boolean;
  onAddToBagButtonPress: () => void;
  onToggleFavoriteButtonPress: () => void;
}

/** A favorite, with its heart. */
export function OrderFavoriteLineItem({
  favoriteLineItem,
  isReordering,
  isTogglingFavoriteState,
  onAddToBagButtonPress,
  onToggleFavoriteButtonPress,
}: OrderFavoriteLineItemProps) {
  const { formatMessage } = useIntl();
  const { favorited, product } = favoriteLineItem;
  const name = useLineItemName(product, favoriteLineItem);
  // The label tells what a press will do, while the icon shows the present state: a favorite has
  // the filled heart and the label for removing it.
  const label = favorited ? messages.removeFromFavorites : messages.addToFavorites;
  // Nothing but the two buttons reacts to a press here, unlike in the dish above, where the
  // picture and texts do too.
  return (
    <LineItemFrame>
      <View style={styles.rowBody}>
        <LineItemPicture lineItem={favoriteLineItem} />
        <LineItemTexts lineItem={favoriteLineItem} />
      </View>
      <View style={styles.buttons}>
        <BagButton lineItem={favoriteLineItem} isLoading={isReordering} onPress={onAddToBagButtonPress} />
        <IconLink
          name={favorited ? 'IconHeartFill' : 'IconHeartStroke'}
          width={theme.spacing[6]}
          height={theme.spacing[6]}
          color={theme.colors.KALE}
          disabled={isTogglingFavoriteState}
          accessibilityLabel={formatMessage(label, { line_item_name: name })}
          onPress={onToggleFavoriteButtonPress}
        />
      </View>
    </LineItemFrame>
  );
}

function LineItemFrame({ isTile = false, children }: { isTile?: boolean; children: ReactNode }) {
  const { match } = useResponsive();
  const inset = { paddingHorizontal: match([theme.spacing[4], theme.spacing[6]]) };
  // A tile has a fixed width and its own padding, so the inset that follows the screen size is for
  // rows only.
  return <View style={isTile ? styles.tile : [styles.row, inset]}>{children}</View>;
}

interface PartProps {
  lineItem: PastLineItem;
}

/**
 * The name is worked out from the same two values as the visible one, so the label for screen
 * readers agrees with the text beside it.
 */
function BagButton({ lineItem, ...props }: PartProps & Pick<ComponentProps<typeof IconLink>, 'isLoading' | 'onPress'>) {
  const { formatMessage } = useIntl();
  const name = useLineItemName(lineItem.product, lineItem);
  return (
    <IconLink
      {...props}
      name="IconBagPlus"
      iconSize={BAG_SIZE}
      width={BAG_SIZE}
      height={BAG_SIZE}
      disabled={lineItem.canReorderAtRestaurant === false}
      accessibilityLabel={formatMessage(messages.addToBag, { line_item_name: name })}
    />
  );
}

function LineItemPicture({ lineItem, isTile, children }: PartProps & { isTile?: boolean; children?: ReactNode }) {
  const url = lineItem.product.asset?.url;
  // The image is requested at 1.5 times the displayed size, which is 240 wide for a tile of 160
  // and 120 for a row's 80. The cut before that is a fraction of the original image, slightly
  // tighter for tiles.
  const size = isTile ? 160 : 80;
  const cut = isTile ? 0.65 : 0.7;
  const isAvailable = lineItem.canReorderAtRestaurant !== false;
  // A tile passes its bag button as children, so they must be returned even without a picture, or
  // the dish would lose its button. A row passes none and shows nothing here.
  if (!url) return children;
  return (
    <View>
      <CloudinaryImage
        baseUrl={url}
        config={[{ crop: 'crop', width: cut, height: cut }, { width: size * 1.5 }]}
        // The picture needs no text, because the dish's name is beside it.
        alt=""
        style={[{ width: size, height: size }, !isAvailable && styles.dimmed]}
      />
      {children && <View style={styles.onPicture}>{children}</View>}
    </View>
  );
}

function LineItemTexts({ lineItem, isCentered = false }: PartProps & { isCentered?: boolean }) {
  const { formatMessage } = useIntl();
  const name = useLineItemName(lineItem.product, lineItem);
  const { addedIngredientsText, removedIngredientsText } = useLineItemIngredients(lineItem);
  const description = useLineItemDescription(lineItem);
  const isAvailable = lineItem.canReorderAtRestaurant !== false;
  // Takes out null only. Empty texts are dropped further down, where the lines are rendered.
  const changes = [addedIngredientsText, removedIngredientsText, description].filter((text) => text !== null);
  // An unavailable dish shows the single notice in place of its changes and description, not in
  // addition to them.
  const lines = isAvailable ? changes : [formatMessage(messages.unavailable)];
  const look = [isCentered && styles.centered, !isAvailable && styles.faint];
  return (
    <View style={[styles.texts, isCentered && styles.fullWidth]}>
      <BodyText sizeMatch={['18']} style={look}>
        {name}
      </BodyText>
      {lines.filter(Boolean).map((line) => (
        <BodyText key={line} sizeMatch={['14']} style={look}>
          {line}
        </BodyText>
      ))}
    </View>
  );
}

/**
 * Has to stand above the styles, which read it as soon as the module loads. The components read it
 * only when they render.
 */
const BAG_SIZE = theme.spacing[8];

/** The tint is larger than the dish, which doesn't move. */
const HOVER_TINT = OPACITY.DARK_KALE.ALMOST_TRANSPARENT;

/**
 * The negative offsets of onPicture let the button hang over the picture's right and bottom edges
 * by a third of its size. The texts may shrink, so a long name wraps instead of pushing the row's
 * button out.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: theme.spacing[4] },
  rowBody: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: theme.spacing[4] },
  tile: { width: 216, padding: theme.spacing[2], alignItems: 'center' },
  tileBody: { width: '100%', alignItems: 'center', gap: theme.spacing[4] },
  hovered: { borderRadius: theme.radius.medium, backgroundColor: HOVER_TINT },
  pressed: { opacity: 0.7 },
  dimmed: { opacity: 0.6 },
  onPicture: {
    position: 'absolute',
    right: -BAG_SIZE / 3,
    bottom: -BAG_SIZE / 3,
    borderRadius: BAG_SIZE,
    backgroundColor: theme.colors.APP_BACKGROUND,
  },
  buttons: { alignItems: 'center', gap: theme.spacing[3] },
  texts: { flexShrink: 1, gap: theme.spacing[1] },
  fullWidth: { width: '100%' },
  centered: { textAlign: 'center' },
  faint: { color: OPACITY.DARK_KALE.DARKER },
});
