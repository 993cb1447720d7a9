import { useRouter } from 'expo-router';
import { type PropsWithChildren, useEffect, useRef, useState } from 'react';
import { useIntl } from 'react-intl';
import { type HostInstance, Pressable, StyleSheet, View } from 'react-native';

import { ignoreTimezone } from '@/common/dates/ignoreTimezone';
import { webOnlyStyles } from '@/device/platform/platform';
import { useAddedNotice } from '@/domain/cart/useChangeCart';
import type { DeliveryDetailsData } from '@/domain/menu/getDeliveryDetails';
import { getStoreTarget, type ReorderTargetLocation } from '@/domain/reorder/one-dish/useReorderOrderLineItem';
import { useTelemetry } from '@/domain/telemetry/telemetry';
import { useReorder } from '@/features/reorder/dishes/ReorderLineItem';
import { useContainerSpacing } from '@/plinth/container';
import { Icon, IconLink } from '@/plinth/icons';
import { CloudinaryImage, FadeView } from '@/plinth/images';
import { TextLink } from '@/plinth/links';
import { LoadingDots } from '@/plinth/loading';
import { useKeptInView } from '@/plinth/notices';
import { HorizontalScrollRail } from '@/plinth/rails';
import { BodyText, DisplayText } from '@/plinth/text';
import { OPACITY, theme, useResponsive } from '@/plinth/theme';
import { usePressableState } from '@/plinth/theme/pressables';

import type { RailLineItem } from './useMenuReorderRailOrders';

const messages = {
  heading: { id: '9rsEVG', defaultMessage: 'Order again' },
  seeAll: { id: 'AtVeC6', defaultMessage: 'See all' },
  addToBag: { id: '+wLjZs', defaultMessage: 'Add {line_item_name} to bag' },
  lastOrdered: { id: 'menu.orderAgain.lastOrdered', defaultMessage: 'Last ordered {date}' },
  isAdded: { id: 'u3K02f', defaultMessage: 'Added to bag' },
  success: { id: '9D2JWL', defaultMessage: '{quantity}x {product} added to your bag!' },
};

interface MenuReorderRailProps {
  lineItems: readonly RailLineItem[];
  restaurant: { id: string; name: string; slug: string };
  /** Only on the menu of a delivery. */
  deliveryDetails?: DeliveryDetailsData;
}

/** The customer's recent dishes, above the menu. One press puts a dish into the bag with the same choices. */
export function MenuReorderRail({ lineItems, restaurant, deliveryDetails }: MenuReorderRailProps) {
  const { formatMessage } = useIntl();
  const router = useRouter();
  const { isXS } = useResponsive().currentBreakpoint;
  const targetRestaurant = getStoreTarget({
    restaurantId: restaurant.id,
    restaurantName: restaurant.name,
    restaurantSlug: restaurant.slug,
    ...deliveryDetails,
  });
  const place = deliveryDetails ? { addressId: deliveryDetails.addressId } : { restaurantId: restaurant.id };
  const seeAll = () => router.navigate({ pathname: '/reorder', params: place });
  const header = useKeptInView();
  const Heading = isXS ? BodyText : DisplayText;
  return (
    <View style={[styles.block, !isXS && styles.wideBlock]}>
      <View ref={header} style={styles.header}>
        <Heading {...(isXS ? { size: 2 } : { size: 3 })} role="heading" aria-level={2}>
          {formatMessage(messages.heading)}
        </Heading>
        {isXS ? (
          <IconLink
            name="IconArrowRight"
            palette="muted"
            accessibilityRole="link"
            accessibilityLabel={formatMessage(messages.seeAll)}
            onPress={seeAll}
          />
        ) : (
          <TextLink sizeMatch={['18']} onPress={seeAll}>
            {formatMessage(messages.seeAll)}
          </TextLink>
        )}
      </View>
      <HorizontalScrollRail
        showNavControls={false}
        gap={theme.spacing[isXS ? 3 : 4]}
        outerOffset={-useContainerSpacing()}
      >
        {lineItems.map((lineItem) => (
          <MenuReorderRailCard key={lineItem.id} lineItem={lineItem} targetRestaurant={targetRestaurant} />
        ))}
      </HorizontalScrollRail>
    </View>
  );
}

interface MenuReorderRailCardProps {
  lineItem: RailLineItem;
  targetRestaurant: ReorderTargetLocation;
}

const PRAISE_MS = 2000;

function MenuReorderRailCard({ lineItem, targetRestaurant }: MenuReorderRailCardProps) {
  const { formatDate, formatMessage } = useIntl();
  const { match } = useResponsive();
  const { track } = useTelemetry();
  const showAddedNotice = useAddedNotice();
  const { product, order } = lineItem;
  const [addedAt, setAddedAt] = useState<number>();
  const reorder = useReorder(lineItem, {
    variation: 'order',
    location: 'menu',
    targetRestaurant,
    onSuccess() {
      setAddedAt(Date.now());
      showAddedNotice(formatMessage(messages.success, { quantity: 1, product: product.name }));
    },
  });

  useEffect(() => {
    if (!addedAt) return;
    const timer = setTimeout(() => setAddedAt(undefined), PRAISE_MS);
    return () => clearTimeout(timer);
  }, [addedAt]);

  const addAgain = () => {
    if (reorder.isFetching) return;
    setAddedAt(undefined);
    track('reorder.line_item.tapped', { location: 'menu' });
    void reorder.addToBag();
  };
  const idleOrAdded = addedAt ? 'success' : 'idle';
  const status = reorder.isFetching ? 'loading' : idleOrAdded;
  const date = order.wantedTime ? ignoreTimezone(order.wantedTime) : undefined;
  const size = match([148, 200]);
  const card = useRef<HostInstance>(null);
  const { isInteracting } = usePressableState(card);
  return (
    <>
      <Pressable
        ref={card}
        accessibilityRole="button"
        accessibilityLabel={formatMessage(messages.addToBag, { line_item_name: product.name })}
        aria-busy={reorder.isFetching}
        onPress={addAgain}
        style={({ pressed }) => [styles.card, { width: size }, pressed && styles.pressed]}
      >
        <View style={[styles.picture, { height: size }]}>
          {product.asset?.url && (
            <CloudinaryImage
              baseUrl={product.asset.url}
              config={[{ crop: 'crop', width: 0.65, height: 0.65 }, { width: 300 }]}
              // The picture needs no text, because the dish's name is below it.
              alt=""
              style={StyleSheet.absoluteFill}
            />
          )}
          <FadeView
            show={isInteracting || status !== 'idle'}
            style={[styles.overlay, status === 'success' && styles.successOverlay]}
          >
            <Sign show={status === 'success'}>
              <View style={styles.praise}>
                <Icon name="IconCheck" color={colors.KALE} width={16} height={16} />
                <BodyText sizeMatch={['12', '16']} style={styles.praiseText}>
                  {formatMessage(messages.isAdded)}
                </BodyText>
              </View>
            </Sign>
            <Sign show={status !== 'success'}>
              <View style={styles.control}>
                <Sign show={status === 'loading'}>
                  <LoadingDots color={colors.WHITE} />
                </Sign>
                <Sign show={status === 'idle'}>
                  <Icon name="IconPlus2" color={colors.WHITE} width={37} height={37} />
                </Sign>
              </View>
            </Sign>
          </FadeView>
          <View style={[styles.badge, status === 'success' && styles.successBadge]}>
            <Sign show={status === 'loading'}>
              <LoadingDots />
            </Sign>
            <Sign show={status === 'idle'}>
              <Icon name="IconPlus2" color={theme.colors.DARK_KALE} width={22} height={22} />
            </Sign>
            <Sign show={status === 'success'}>
              <Icon name="IconCheck" color={theme.colors.WHITE} width={22} height={22} />
            </Sign>
          </View>
        </View>
        <BodyText sizeMatch={['14', '16']} numberOfLines={2}>
          {product.name}
        </BodyText>
        {date && (
          <BodyText sizeMatch={['12']} style={styles.date}>
            {formatMessage(messages.lastOrdered, { date: formatDate(date, { month: 'numeric', day: 'numeric' }) })}
          </BodyText>
        )}
      </Pressable>
      {reorder.question}
    </>
  );
}

/** One of several signs in the same place, which fade into each other. */
function Sign(props: PropsWithChildren<{ show: boolean }>) {
  return <FadeView {...props} style={styles.sign} />;
}

const { colors, spacing, radius } = theme;

const styles = StyleSheet.create({
  block: { gap: spacing[3], paddingVertical: spacing[4] },
  wideBlock: {
    gap: spacing[6],
    paddingVertical: spacing[8],
    borderBottomWidth: 1,
    borderBottomColor: OPACITY.BLACK.LIGHTEST,
  },
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: spacing[4] },
  card: { gap: spacing[1], ...webOnlyStyles({ cursor: 'pointer' }) },
  pressed: { opacity: 0.8 },
  picture: {
    justifyContent: 'center',
    alignItems: 'center',
    marginBottom: spacing[1],
    borderRadius: radius.large,
    overflow: 'hidden',
    backgroundColor: OPACITY.DARK_KALE.ALMOST_TRANSPARENT,
  },
  sign: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  overlay: {
    ...StyleSheet.absoluteFill,
    backgroundColor: OPACITY.DARK_KALE.LIGHTEST,
    pointerEvents: 'none',
  },
  successOverlay: { backgroundColor: OPACITY.KALE.LIGHTEST },
  control: {
    width: 54,
    height: 54,
    borderRadius: 54,
    backgroundColor: colors.SPINACH,
  },
  praise: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing[1],
    paddingVertical: spacing[3],
    paddingHorizontal: spacing[6],
    borderRadius: radius.xlarge,
    backgroundColor: colors.WHITE,
  },
  praiseText: { color: colors.KALE },
  badge: {
    position: 'absolute',
    right: spacing[2],
    bottom: spacing[2],
    width: spacing[8],
    height: spacing[8],
    borderRadius: spacing[8],
    backgroundColor: colors.WHITE,
  },
  successBadge: { backgroundColor: colors.KALE },
  date: { color: colors.CHARCOAL },
});
