/*
 * Arranges a ready-made map and card with the buttons that confirm a place or look for another. It
 * loads nothing and keeps no state: the caller supplies the contents and handles each press.
 * Phones get one scrolling column above a fixed footer, and wider screens get two halves with the
 * map on the left.
 */
import type { ReactNode } from 'react';
import { useIntl } from 'react-intl';
import { ScrollView, StyleSheet, View } from 'react-native';

import { channelMessages } from '@/domain/store/channelMessages';
import { ModalCloseBtn, ModalRow } from '@/plinth/modals';
import { LabelText } from '@/plinth/text';
import { theme, useResponsive } from '@/plinth/theme';

import { StepFooter } from '../frame/StepFooter';
import { reorderMessages } from '../reorderMessages';
import { ReorderTitle } from './ReorderTitle';

/**
 * The map and card come as finished nodes, so this layout needn't know whether the place is a
 * restaurant or a delivery address.
 */
interface ReorderConfirmLocationContentProps {
  orderType: string;
  map: ReactNode;
  card: ReactNode;
  /** While the bag is on its way. */
  isLoading: boolean;
  /**
   * Reached only from the close button in the wider layout. On phones, closing has to be offered
   * by whatever surrounds this content.
   */
  onClose: () => void;
  onContinue: () => void;
  onMoreLocations: () => void;
}

/** The place of a reorder, to be confirmed: below its map on phones, else beside it. */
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
  const { currentBreakpoint, screenDimensions } = useResponsive();
  const testID = 'reordering.confirm-location.container';
  // Both layouts share these actions, so labels and test IDs stay the same at every width. Loading
  // is shown on the continue button alone.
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

  // The map's height follows the screen's width, so its shape stays two to one: 360 wide gives 180
  // high. The footer sits outside the scroll view and remains visible under a long card.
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
  // The title is drawn here, above the card. The phone layout has only the hidden heading and
  // relies on a title outside it. The press handler is wrapped so that the event isn't passed to
  // the callback.
  return (
    <View testID={testID} style={styles.row}>
      <View style={[styles.half, styles.besideDivider]}>{map}</View>
      <View style={styles.half}>
        <ModalCloseBtn
          width={theme.spacing[10]}
          height={theme.spacing[10]}
          palette="muted"
          accessibilityLabel={formatMessage(reorderMessages.reorderClose)}
          onPress={() => onClose()}
        />
        <ModalRow>
          <ReorderTitle orderType={orderType} />
        </ModalRow>
        <ModalRow style={styles.card}>{card}</ModalRow>
        {footer}
      </View>
    </View>
  );
}

/**
 * The card's row grows to take the free height, which pushes the footer to the bottom of its half.
 * The row is at least 504 high, so the map keeps a useful size even beside a short card.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  /** Between the title in the header and the name on the card. */
  heardOnly: { position: 'absolute', width: 1, height: 1, overflow: 'hidden' },
  phoneCard: { padding: theme.spacing[4] },
  line: { height: 1, marginBottom: theme.spacing[4], backgroundColor: theme.colors.LIGHT },
  row: { flexDirection: 'row', flexGrow: 1, minHeight: 504 },
  half: { flex: 1 },
  besideDivider: { borderRightWidth: 1, borderRightColor: theme.colors.LIGHT },
  card: { flexGrow: 1, paddingVertical: theme.spacing[6] },
});
