import type { ReactNode } from 'react';
import { useIntl } from 'react-intl';
import { ScrollView, StyleSheet, View } from 'react-native';

import { useA11ySelector } from '@/common/accessibility/a11ySelectors';
import { useTrackEffect } from '@/domain/telemetry/telemetry';
import { Button } from '@/plinth/buttons';
import { DoublePressGuard } from '@/plinth/buttons/DoublePressGuard';
import { BodyText } from '@/plinth/text';
import { theme, useResponsive } from '@/plinth/theme';
import { Modal } from '@/ui/modal/Modal';

import { BagUpsellProductOption } from './BagUpsellProductOption';
import { type BagUpsellsProps, getOptionProps } from './BagUpsellRail';

const messages = {
  title: { id: 'F/ZZFK', defaultMessage: 'Add something else?' },
  wideTitle: { id: 'CyRHt/', defaultMessage: 'Complete your order' },
} as const;

interface BagUpsellModalProps {
  isModalVisible: boolean;
  onCancel: () => void;
  children: ReactNode;
}

/** The dialog that offers extras between the bag and the checkout. */
export function BagUpsellModal({ isModalVisible, onCancel, children }: BagUpsellModalProps) {
  const { formatMessage } = useIntl();
  const { isXS } = useResponsive().currentBreakpoint;
  if (!isXS) {
    return (
      <Modal
        visible={isModalVisible}
        accessibilityLabel={formatMessage(messages.wideTitle)}
        size="medium"
        fitHeight
        animationType="fade"
        onRequestClose={onCancel}
      >
        <Modal.FloatingCloseBtn palette="muted" onPress={onCancel} />
        <ScrollView>{children}</ScrollView>
        <DoublePressGuard />
      </Modal>
    );
  }
  return (
    <Modal
      visible={isModalVisible}
      accessibilityLabel={formatMessage(messages.title)}
      size="medium"
      fitHeight
      onRequestClose={onCancel}
      contentContainerStyle={styles.room}
    >
      <View style={styles.card}>
        <BodyText bold sizeMatch={['16']} role="heading" aria-level={2} style={styles.centered}>
          {formatMessage(messages.title)}
        </BodyText>
        {children}
        <DoublePressGuard />
      </View>
    </Modal>
  );
}

type BagUpsellProductGridProps = BagUpsellsProps & { isContinueDisabled?: boolean; onContinue: () => void };

/** The dialog's content on wider screens. */
export function BagUpsellProductGrid({
  upsellProducts,
  isContinueDisabled = false,
  onContinue,
  ...operations
}: BagUpsellProductGridProps) {
  const { formatMessage } = useIntl();
  const { props } = useA11ySelector('bag.upsell-products.container');
  useTrackEffect('bag_upsell.grid.view');
  return (
    <View {...props} style={styles.grid}>
      <BodyText bold sizeMatch={['24']} role="heading" aria-level={2}>
        {formatMessage(messages.wideTitle)}
      </BodyText>
      <View style={styles.options}>
        {upsellProducts.map((product) => (
          <BagUpsellProductOption
            key={product.id}
            {...getOptionProps(product, operations)}
            product={product}
            size="lg"
          />
        ))}
      </View>
      <Button
        size="large-wide"
        width="100%"
        disabled={isContinueDisabled || operations.upsellIdsBeingAdded.length > 0}
        onPress={() => onContinue()}
        style={styles.continue}
      >
        {formatMessage({ id: 'KFbUpA', defaultMessage: 'Continue' })}
      </Button>
      {/* The next card, or the button, takes the place of an added one. */}
      <DoublePressGuard key={upsellProducts.map(({ id }) => id).join()} />
    </View>
  );
}

const { colors, spacing, radius } = theme;

const styles = StyleSheet.create({
  room: { paddingHorizontal: spacing[4], backgroundColor: 'transparent', boxShadow: 'none' },
  card: {
    gap: spacing[4],
    marginBottom: spacing[4],
    padding: spacing[4],
    overflow: 'hidden',
    borderRadius: radius.xlarge,
    backgroundColor: colors.WHITE,
  },
  centered: { textAlign: 'center' },
  grid: { gap: spacing[6], padding: spacing[6], backgroundColor: colors.WHITE },
  options: { flexDirection: 'row', flexWrap: 'wrap', columnGap: spacing[2], rowGap: spacing[6] },
  continue: { marginTop: spacing[4] },
});
