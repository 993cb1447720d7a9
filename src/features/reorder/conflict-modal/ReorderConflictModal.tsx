import { useIntl } from 'react-intl';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Button } from '@/plinth/buttons';
import { IconLink } from '@/plinth/icons';
import { CloudinaryImage } from '@/plinth/images';
import { getIosModalPresentationConfig } from '@/plinth/modals';
import { NoticeBannersStackProvider } from '@/plinth/notices';
import { BodyText } from '@/plinth/text';
import { theme, useResponsive } from '@/plinth/theme';
import { Modal } from '@/ui/modal/Modal';

import { conflictModalMessages as messages } from './conflictModalMessages';
import { describeLineItem, type PastDish } from './describeLineItem';
import { MissingIngredients, type MissingIngredientsProps } from './MissingIngredients';

interface ReorderConflictModalProps {
  visible: boolean;
  lineItem: PastDish;
  unavailableIngredients: MissingIngredientsProps['ingredients'];
  /** Where the dish is to be ordered. */
  targetLocation: {
    restaurantName?: string | null;
    deliveryOrderDetails?: { address?: { id: string } | null } | null;
  };
  isReordering: boolean;
  addToBagAnyway: () => void;
  onRequestClose: () => void;
}

/** Asks whether a past dish shall go into the bag without what its restaurant lacks. */
export function ReorderConflictModal({
  visible,
  lineItem,
  unavailableIngredients,
  targetLocation: { restaurantName, deliveryOrderDetails },
  isReordering,
  addToBagAnyway,
  onRequestClose,
}: ReorderConflictModalProps) {
  const intl = useIntl();
  const { top } = useSafeAreaInsets();
  const { isXS } = useResponsive().currentBreakpoint;
  const { name, changes } = describeLineItem(lineItem, intl);
  const imageUrl = lineItem.product.asset?.url;
  return (
    // What the dialog has to say stays in it.
    <NoticeBannersStackProvider>
      <Modal
        visible={visible}
        fitHeight
        accessibilityLabel={intl.formatMessage(messages.modalA11yLabel)}
        {...(isXS ? { size: 'full' } : { size: 'small', maxWidth: 400, maxHeight: '90%' })}
        {...getIosModalPresentationConfig()}
        onRequestClose={onRequestClose}
      >
        <ScrollView contentContainerStyle={[styles.content, isXS && { paddingTop: theme.spacing[6] + top }]}>
          <IconLink
            name="IconClose"
            palette="muted"
            width={theme.spacing[10]}
            height={theme.spacing[10]}
            accessibilityLabel={intl.formatMessage(messages.close)}
            onPress={() => onRequestClose()}
            style={styles.close}
          />
          <MissingIngredients
            ingredients={unavailableIngredients}
            isDelivery={Boolean(deliveryOrderDetails?.address?.id)}
            locationName={restaurantName ?? 'Ostrel'}
          />
          {imageUrl ? (
            <CloudinaryImage
              baseUrl={imageUrl}
              config={[{ crop: 'crop', width: 0.6, height: 0.6 }, { width: 343 }]}
              contentFit="contain"
              alt={lineItem.product.name}
              style={styles.picture}
            />
          ) : null}
          <View style={styles.details}>
            <BodyText sizeMatch={['18']}>{name}</BodyText>
            {changes.map((line) => (
              <BodyText key={line} sizeMatch={['14']}>
                {line}
              </BodyText>
            ))}
          </View>
          <Button size="large" isLoading={isReordering} onPress={() => addToBagAnyway()}>
            {intl.formatMessage(messages.addToBagAnyway)}
          </Button>
        </ScrollView>
      </Modal>
    </NoticeBannersStackProvider>
  );
}

const styles = StyleSheet.create({
  content: { padding: theme.spacing[6] },
  close: { alignSelf: 'flex-end', marginBottom: theme.spacing[8] },
  picture: { width: '100%', maxWidth: 343, height: 273, alignSelf: 'center' },
  details: { gap: theme.spacing[1], marginBottom: theme.spacing[10] },
});
