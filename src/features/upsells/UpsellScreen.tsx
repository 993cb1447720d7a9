import { Redirect, useIsFocused, useRouter } from 'expo-router';
import { type ReactNode, useEffect, useState } from 'react';
import { useIntl } from 'react-intl';
import { ScrollView, StyleSheet, View } from 'react-native';

import { useIsUpsellScreenEnabled, useUpsellsV2 } from '@/domain/bag/upsellScreen';
import { useCart } from '@/domain/cart/useCart';
import { useContentfulClient, useContentfulContentTypeEntryFactory } from '@/domain/content/contentEntries';
import { useTelemetry, useTrackEffect } from '@/domain/telemetry/telemetry';
import { Button } from '@/plinth/buttons';
import { DoublePressGuard } from '@/plinth/buttons/DoublePressGuard';
import { Icon, IconLink } from '@/plinth/icons';
import { TransparentModal } from '@/plinth/modals';
import { EntranceView } from '@/plinth/notices/EntranceView';
import { DisplayText } from '@/plinth/text';
import { theme, useResponsive } from '@/plinth/theme';

import { type CartLineItem, UpsellLineItemCard } from './UpsellLineItemCard';
import { UpsellProductOption } from './UpsellProductOption';

/** Offers a few extras on wide screens, after a dish was added. If there is nothing to offer, the bag opens at once. */
export function UpsellScreen() {
  const { cart, cartOrderType, isFetchingCart } = useCart();
  const isEnabled = useIsUpsellScreenEnabled();
  const { upsellProducts, isLoadingUpsells } = useUpsellsV2();
  const isWaiting = cart ? isLoadingUpsells : isFetchingCart;
  if (isWaiting) return null;
  if (!cart?.restaurant.id || !cart.restaurant.slug) return <Redirect href="/locations" />;

  const referrer = cartOrderType === 'delivery' ? 'DeliveryMenu' : 'Menu';
  if (!isEnabled || upsellProducts.length === 0) return <Redirect href={{ pathname: '/bag', params: { referrer } }} />;
  return <UpsellDialog {...{ cart, upsellProducts, referrer }} />;
}

interface UpsellDialogProps extends Pick<ReturnType<typeof useUpsellsV2>, 'upsellProducts'> {
  cart: NonNullable<ReturnType<typeof useCart>['cart']>;
  referrer: string;
}

/** The delays in ms: the added dish appears first, then the extras. */
const ANIMATION_DELAYS = { ITEM_CONFIRMATION: 700, UPSELL_OPTIONS: 1300 };

/** With more extras than this, their cards are smaller. */
const LARGE_PRODUCT_SIZE_THRESHOLD = 6;

function UpsellDialog({ cart, upsellProducts, referrer }: UpsellDialogProps) {
  const { formatMessage } = useIntl();
  const router = useRouter();
  const { track } = useTelemetry();
  const { minWidth } = useResponsive();
  const heading = useUpsellHeading();
  const { bagButtonLabel, updateBagButtonLabel } = useDynamicBagButtonLabel();
  const [addedLineItem] = useState(() => getAddedLineItem(cart.lineItems, upsellProducts));
  const [openSteppers, setOpenSteppers] = useState<readonly string[]>([]);
  useTrackEffect('upsell_modal.view');
  useTrackEffect('$experiment_started', { 'Experiment name': 'upsell_placement', 'Variant name': 'control' });

  const isChoosing = openSteppers.length > 0;
  const updateOpenSteppers = (productId: string, isOpen: boolean) =>
    setOpenSteppers((ids) => (isOpen ? [...ids, productId] : ids.filter((id) => id !== productId)));
  const close = () => {
    track('upsell_modal.close');
    router.back();
  };
  const columns = minWidth.isLG ? 2 : 1;
  const size = upsellProducts.length <= LARGE_PRODUCT_SIZE_THRESHOLD ? 'lg' : 'md';

  return (
    <TransparentModal
      size="large"
      dialogMaxWidth={1200}
      dialogMaxHeight={840}
      accessibilityLabel={heading}
      backdropAccessibilityLabel={formatMessage({ id: 'rT+b1E', defaultMessage: 'Close modal' })}
      onClose={close}
    >
      <View style={styles.dialog}>
        {minWidth.isMD && (
          <View style={styles.confirmation}>
            <Revealed delay={ANIMATION_DELAYS.ITEM_CONFIRMATION}>
              <View style={styles.confirmationHeader}>
                <DisplayText sizeMatch={['32']} role="heading" aria-level={2}>
                  {formatMessage({ id: 'tYx6Pk', defaultMessage: 'Added to bag' })}
                </DisplayText>
                <Icon name="Progress4" width={40} height={40} color={theme.colors.KALE} />
              </View>
              {addedLineItem && <UpsellLineItemCard lineItem={addedLineItem} />}
            </Revealed>
          </View>
        )}
        <View style={styles.addOns}>
          <Revealed delay={ANIMATION_DELAYS.UPSELL_OPTIONS}>
            <View style={[styles.addOnsHeader, { paddingBottom: theme.spacing[size === 'lg' ? 8 : 4] }]}>
              <DisplayText sizeMatch={['32']} role="heading" aria-level={2} style={styles.heading}>
                {heading}
              </DisplayText>
              <IconLink
                name="IconClose"
                palette="muted"
                width={40}
                height={40}
                disabled={isChoosing}
                accessibilityLabel={formatMessage({ id: 'oLrwhm', defaultMessage: 'Close dialog' })}
                onPress={close}
              />
            </View>
            <View style={styles.options}>
              <ScrollView bounces={false} contentContainerStyle={styles.optionsContent}>
                {upsellProducts.map((product, position) => (
                  <View key={product.id} style={{ width: columns === 1 ? '100%' : '48%' }}>
                    <UpsellProductOption
                      {...{ product, size, position, updateOpenSteppers }}
                      withBorder={Math.floor(position / columns) < Math.ceil(upsellProducts.length / columns) - 1}
                      restaurantSlug={cart.restaurant.slug}
                      deliveryDetail={cart.deliveryOrderDetail}
                      onAddToBag={updateBagButtonLabel}
                    />
                  </View>
                ))}
                {/* The next row takes the place of an added one. */}
                <DoublePressGuard key={upsellProducts.map(({ id }) => id).join()} />
              </ScrollView>
              <View style={styles.fade} />
            </View>
            <Button
              size="large"
              width="100%"
              disabled={isChoosing}
              onPress={() => router.replace({ pathname: '/bag', params: { referrer } })}
              style={styles.continue}
            >
              {bagButtonLabel}
            </Button>
          </Revealed>
        </View>
      </View>
    </TransparentModal>
  );
}

/** Renders its content only after the delay, so that screen readers don't meet it earlier either. */
function Revealed({ delay, children }: { delay: number; children: ReactNode }) {
  const [isShown, setIsShown] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setIsShown(true), delay);
    return () => clearTimeout(timer);
  }, [delay]);
  return (
    isShown && (
      <EntranceView from={{ opacity: 0, transform: 'translateY(15px)' }} style={styles.revealed}>
        {children}
      </EntranceView>
    )
  );
}

interface IdentifiedLineItem {
  id: string;
  product: { id: string };
}

/** The dish that has just come into the bag: the newest that isn't an extra. */
export function getAddedLineItem<LineItem extends IdentifiedLineItem = CartLineItem>(
  cartLineItems: readonly LineItem[],
  upsellProducts: readonly { id: string }[],
): LineItem | undefined {
  const extraIds = upsellProducts.map(({ id }) => id);
  const dishes = cartLineItems.filter(({ product }) => !extraIds.includes(product.id));
  // Ids are numbers written as text: "10" comes after "9".
  return [...dishes].sort((a, b) => b.id.length - a.id.length || (b.id > a.id ? 1 : -1))[0];
}

function useUpsellHeading(): string {
  const { data } = useContentfulContentTypeEntryFactory<{ upsellCta: string }>({
    contentfulClient: useContentfulClient(),
    contentType: 'upsell',
    pause: !useIsFocused(),
  });
  const { formatMessage } = useIntl();
  const usualText = formatMessage({ id: 'upsell.heading', defaultMessage: 'Complete your meal with...' });
  return data ? (data.fields.upsellCta ?? '') : usualText;
}

const DYNAMIC_BAG_LABEL_TIMER = 1000;

/** Gives the bag button's label. After an addition, it confirms that for a moment. */
function useDynamicBagButtonLabel() {
  const { formatMessage } = useIntl();
  const [lastAddition, setLastAddition] = useState<object>();
  useEffect(() => {
    if (!lastAddition) return;
    const timer = setTimeout(() => setLastAddition(undefined), DYNAMIC_BAG_LABEL_TIMER);
    return () => clearTimeout(timer);
  }, [lastAddition]);
  return {
    bagButtonLabel: lastAddition
      ? formatMessage({ id: 'D0xaVw', defaultMessage: 'Added to bag' })
      : formatMessage({ id: 'TjXTp7', defaultMessage: 'Continue to bag' }),
    updateBagButtonLabel: () => setLastAddition({}),
  };
}

const { colors, spacing } = theme;

const panel = { paddingHorizontal: spacing[10], paddingVertical: spacing[8] };

const styles = StyleSheet.create({
  dialog: { flex: 1, flexDirection: 'row', minHeight: 0 },
  confirmation: { ...panel, borderRightWidth: 1, borderRightColor: colors.GRAY, backgroundColor: colors.WHITE },
  confirmationHeader: { flexDirection: 'row', alignItems: 'center', gap: spacing[4], marginBottom: spacing[6] },
  addOns: { ...panel, flex: 1, overflow: 'hidden', backgroundColor: colors.CREAM },
  addOnsHeader: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: spacing[4] },
  heading: { flexShrink: 1 },
  revealed: { flex: 1, minHeight: 0 },
  options: { flex: 1, minHeight: 0 },
  optionsContent: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    rowGap: spacing[4],
    paddingBottom: spacing[10],
  },
  fade: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    height: 40,
    pointerEvents: 'none',
    backgroundImage: `linear-gradient(${colors.OPACITY.CREAM.TRANSPARENT}, ${colors.CREAM})`,
  },
  continue: { height: 72 },
});
