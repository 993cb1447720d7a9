/*
 * Lets the guest confirm where a reorder goes. The step takes the IDs from the opened reorder,
 * loads the restaurant and any delivery address, and passes a finished map and card to the content
 * component, which only arranges them. Continuing starts the conflict review, "more locations"
 * opens the location search, and closing cancels the reorder. The data hook, the content and the
 * title are exported, so changes to them can reach beyond this step.
 */
import type { ReactNode } from 'react';
import { useIntl } from 'react-intl';
import { ScrollView, StyleSheet, View } from 'react-native';

import { useCancelReorder } from '@/domain/reorder/steps/endReorder';
import { useChangeLocation } from '@/domain/reorder/steps/openStep';
import { useConflictReview } from '@/domain/reorder/steps/useConflictReview';
import { useReorderState } from '@/domain/reorder/useReorderState';
import { channelMessages } from '@/domain/store/channelMessages';
import { useTrackEventEffect } from '@/domain/telemetry/telemetry';
import { keyboardScrolling } from '@/plinth/focus/keyboardScrolling';
import { LoadingAnimation } from '@/plinth/loading';
import { ModalCloseBtn, ModalRow } from '@/plinth/modals';
import { DisplayText, LabelText } from '@/plinth/text';
import { theme, useResponsive } from '@/plinth/theme';
import {
  DeliveryLocationCard,
  getPinToConfirm,
  LocationToConfirmMap,
  RestaurantLocationCard,
} from '@/ui/map/locationToConfirm';

import { ReorderIssue } from '../frame/ReorderIssue';
import { StepFooter } from '../frame/StepFooter';
import { StepFrame } from '../frame/StepFrame';
import { useForgottenReorder, useOpenedReorder } from '../frame/useOpenedReorder';
import { reorderMessages } from '../reorderMessages';
import { useReorderDeliveryAddressQuery, useReorderRestaurantQuery } from './ReorderLocation.generated';

/** The step that shows the place of the bag or past order, and asks the guest to confirm it. */
export function ReorderConfirmLocation() {
  const { formatMessage } = useIntl();
  const { reordering } = useReorderState();
  const isForgotten = useForgottenReorder();
  const { restaurantId, orderType, deliveryOrderDetail } = useOpenedReorder();
  // Only the restaurant's loading state comes back. The step doesn't wait for the address and can
  // show before it arrives.
  const { fetching, restaurant, address } = useReorderConfirmLocationData({
    restaurantId,
    addressId: deliveryOrderDetail?.addressId,
  });
  const cancelReorder = useCancelReorder();
  const changeLocation = useChangeLocation();
  const reviewConflicts = useConflictReview();
  // Unlike a plain cancel, this one passes an option about where the guest ends up.
  const close = () => cancelReorder({ dismissToBagMenu: true });

  if (isForgotten) return null;
  // The issue appears only once no query is running and there is still no restaurant. A restaurant
  // that is already there stays visible during a refetch.
  if (!restaurant && !fetching) return <ReorderIssue />;
  // Without an address this is undefined, so a delivery shows no card until the address has
  // loaded. It never falls back to the restaurant's card.
  const deliveryCard = address && <DeliveryLocationCard address={address} />;
  // The frame is there from the start, so the guest can close the step while the restaurant is
  // still loading.
  return (
    <StepFrame
      label={formatMessage(reorderMessages.reorderConfirmLocation, { channel: orderType })}
      title={<ReorderTitle orderType={orderType} />}
      onClose={close}
    >
      {restaurant ? (
        <ReorderConfirmLocationContent
          orderType={orderType}
          map={<LocationToConfirmMap pin={getPinToConfirm(restaurant, address)} />}
          card={orderType === 'delivery' ? deliveryCard : <RestaurantLocationCard restaurant={restaurant} />}
          isLoading={reordering}
          onClose={close}
          onContinue={() => reviewConflicts()}
          onMoreLocations={() => changeLocation()}
        />
      ) : (
        <LoadingAnimation />
      )}
    </StepFrame>
  );
}

interface ReorderPlace {
  /**
   * May be empty. The query is then paused and the lack is reported by telemetry.
   */
  restaurantId: string;
  /** Defined only for a delivery. */
  addressId?: string | null;
}

/** Reads the restaurant of a reorder and, for a delivery, the address. */
export function useReorderConfirmLocationData({ restaurantId, addressId }: ReorderPlace) {
  // Hooks can't be called conditionally, so the condition is an option: the event is skipped
  // whenever there is an ID.
  useTrackEventEffect({ name: 'reorder.missing_restaurant_id', skip: restaurantId !== '' });
  const [{ data, fetching }] = useReorderRestaurantQuery({ variables: { id: restaurantId }, pause: !restaurantId });
  // A pickup order has no address ID, which pauses this query and leaves the address undefined.
  const [{ data: saved }] = useReorderDeliveryAddressQuery({
    variables: { addressId: addressId ?? '' },
    pause: !addressId,
  });
  // Null from the server becomes undefined, so callers check for one kind of absence. They can't
  // tell a deleted address from one that is still loading.
  return { fetching, restaurant: data?.restaurant ?? undefined, address: saved?.address ?? undefined };
}

interface ReorderConfirmLocationContentProps {
  /**
   * Goes into the translated texts as the channel, so it must be a value that those messages know.
   */
  orderType: string;
  map: ReactNode;
  /**
   * May be empty, as for a delivery whose address hasn't loaded. The layout holds without it.
   */
  card: ReactNode;
  /** Whether the dishes are being copied. */
  isLoading: boolean;
  /**
   * Used only in the layout with two halves. The phone layout draws no close button of its own.
   */
  onClose: () => void;
  onContinue: () => void;
  onMoreLocations: () => void;
}

/** The place of a reorder, which the guest confirms. It is below the map on phones, and otherwise beside it. */
export function ReorderConfirmLocationContent({
  orderType,
  map,
  card,
  isLoading,
  onClose,
  onContinue,
  onMoreLocations,
}: ReorderConfirmLocationContentProps) {
  const { formatMessage } = useIntl();
  const { currentBreakpoint, currentHeight, screenDimensions } = useResponsive();
  const testID = 'reordering.confirm-location.container';
  // Built once for both layouts, which place it outside their scroll views so that the buttons
  // don't scroll away. Only the continue button shows the loading state.
  const footer = (
    <StepFooter
      actions={[
        {
          label: formatMessage(reorderMessages.reorderMoreLocations),
          testID: 'reorder.more-locations',
          onPress: onMoreLocations,
        },
        {
          label: formatMessage(reorderMessages.reorderContinueToBag),
          testID: 'reorder.continue-to-bag',
          isLoading,
          onPress: onContinue,
        },
      ]}
    />
  );

  // The map is half as high as the screen is wide: 195 on a screen of 390. It scrolls along with
  // the card, while the line and the footer stay below.
  if (currentBreakpoint.isXS) {
    return (
      <View testID={testID} style={styles.page}>
        <ScrollView testID="reordering.confirm-location.contents">
          <View style={{ height: screenDimensions.width / 2 }}>{map}</View>
          <View style={styles.phoneCard}>
            <LabelText role="heading" aria-level={2} style={styles.heardOnly}>
              {formatMessage(channelMessages.prefix, { order_channel: orderType })}
            </LabelText>
            {card}
          </View>
        </ScrollView>
        <View style={styles.line} />
        {footer}
      </View>
    );
  }
  // The minimum height applies only when the screen isn't very low. On a low one the row may
  // shrink and the right half scrolls, which is also when the keyboard scrolling props are added;
  // otherwise the spread is false and adds nothing.
  return (
    <View testID={testID} style={[styles.row, !currentHeight.isXS && styles.high]}>
      <View style={[styles.half, styles.besideDivider]}>{map}</View>
      <View style={styles.half}>
        <ModalCloseBtn
          width={theme.spacing[10]}
          height={theme.spacing[10]}
          palette="muted"
          accessibilityLabel={formatMessage(reorderMessages.reorderClose)}
          onPress={() => onClose()}
        />
        <ScrollView {...(currentHeight.isXS && keyboardScrolling)}>
          <ModalRow>
            <ReorderTitle orderType={orderType} />
          </ModalRow>
          <ModalRow style={styles.card}>{card}</ModalRow>
        </ScrollView>
        {footer}
      </View>
    </View>
  );
}

/**
 * The heading is level 1 on phones, where a hidden level 2 heading follows it in the content. On
 * wider screens it is level 2 itself. The smaller font is for phones only.
 */
export function ReorderTitle({ orderType }: { orderType: string }) {
  const { formatMessage } = useIntl();
  const { isXS } = useResponsive().currentBreakpoint;
  return (
    <DisplayText size={4} role="heading" aria-level={isXS ? 1 : 2} style={isXS && styles.inHeader}>
      {formatMessage(reorderMessages.reorderConfirmLocation, { channel: orderType })}
    </DisplayText>
  );
}

/**
 * The hidden heading is clipped to one point and taken out of the layout, so it moves nothing yet
 * can still be read aloud. Hiding it with "display: none" would silence it as well. The two halves
 * share the width equally, because both have a flex of 1.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  /** This text is only for screen readers. It comes between the title in the header and the name on the card. */
  heardOnly: { position: 'absolute', width: 1, height: 1, overflow: 'hidden' },
  phoneCard: { padding: theme.spacing[4] },
  line: { height: 1, marginBottom: theme.spacing[4], backgroundColor: theme.colors.LIGHT },
  // On a turned phone, the buttons stay in view, and the rest scrolls.
  row: { flexDirection: 'row', flexGrow: 1, flexShrink: 1 },
  high: { minHeight: 504 },
  half: { flex: 1 },
  besideDivider: { borderRightWidth: 1, borderRightColor: theme.colors.LIGHT },
  card: { paddingVertical: theme.spacing[6] },
  inHeader: { fontSize: 18, lineHeight: 22 },
});
