import { Fragment } from 'react';
import { type IntlShape, useIntl } from 'react-intl';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Button } from '@/plinth/buttons';
import { IconLink } from '@/plinth/icons';
import { CloudinaryImage } from '@/plinth/images';
import { getIosModalPresentationConfig } from '@/plinth/modals';
import { NoticeBannersStackProvider } from '@/plinth/notices';
import { getProductIngredientsList } from '@/plinth/products';
import { BodyText, DisplayText } from '@/plinth/text';
import { theme, useResponsive } from '@/plinth/theme';
import { Modal } from '@/ui/modal/Modal';

import { conflictModalMessages as messages } from './conflictModalMessages';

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

interface MissingIngredientsProps {
  ingredients: readonly { id: string; name: string }[];
  isDelivery: boolean;
  /** Of the restaurant. */
  locationName: string;
}

/** Says in one sentence what a dish has to do without. */
function MissingIngredients({ ingredients, isDelivery, locationName }: MissingIngredientsProps) {
  const { formatMessage } = useIntl();
  const count = ingredients.length;
  if (count === 0) return null;

  const getJoiner = (index: number) => {
    if (index === count - 1) return ' ';
    return index === count - 2 ? ` ${formatMessage(messages.and)} ` : ', ';
  };
  return (
    <DisplayText sizeMatch={['24']}>
      {formatMessage(messages.unfortunately)}{' '}
      {ingredients.map(({ id, name }, index) => (
        <Fragment key={id}>
          <DisplayText sizeMatch={['24']} underline>
            {name.toLowerCase()}
          </DisplayText>
          {getJoiner(index)}
        </Fragment>
      ))}
      {formatMessage(count === 1 ? messages.is : messages.are)}{' '}
      <DisplayText sizeMatch={['24']} style={{ color: theme.colors.CAUTION }}>
        {formatMessage(messages.currentlyUnavailable)}
      </DisplayText>{' '}
      {isDelivery ? (
        formatMessage(messages.forDeliveryAddress)
      ) : (
        <>
          {formatMessage(messages.atThe)}{' '}
          <DisplayText sizeMatch={['24']} underline>
            {locationName}
          </DisplayText>{' '}
          {formatMessage(messages.store)}
        </>
      )}
    </DisplayText>
  );
}

interface Ingredient {
  id: string;
  name: string;
}

export interface PastDish {
  customName?: string | null;
  /** Whether the guest changed it. */
  isCustom?: boolean | null;
  addedIngredients?: readonly Ingredient[] | null;
  removedIngredients?: readonly Ingredient[] | null;
  dressingMode?: string | null;
  product: {
    name: string;
    isCustom?: boolean | null;
    enableDressingDetails?: boolean | null;
    asset?: { url: string } | null;
    ingredients?: readonly { id: string; kind?: string | null }[] | null;
  };
}

/** What a guest calls a dish, and how they changed it: one text a line. */
function describeLineItem(dish: PastDish, { formatMessage }: Pick<IntlShape, 'formatMessage'>) {
  const { customName, isCustom, product, dressingMode } = dish;
  const dressings = (product.ingredients ?? []).flatMap(({ id, kind }) => (kind === 'DRESSING' ? id : []));
  const added = dish.addedIngredients ?? [];
  // Bread and the dish's own dressing have words of their own.
  const others = added.filter(({ id, name }) => name.toLowerCase() !== 'bread' && !dressings.includes(id));
  const removed = [...(dish.removedIngredients ?? [])];
  const hasDressingDetails = product.enableDressingDetails ?? true;

  const isRenamed = isCustom && !product.isCustom;
  const productName = isRenamed
    ? formatMessage(messages.customProductName, { product_name: product.name })
    : product.name;
  const list = (message: typeof messages.addedIngredients | typeof messages.removedIngredients, some: Ingredient[]) =>
    some.length > 0 ? formatMessage(message, { ingredients: getProductIngredientsList(some) }) : '';
  const extras = [
    hasDressingDetails ? formatMessage(messages.dressingModes, { dressing_mode: dressingMode }) : '',
    added.some(({ name }) => name === 'Bread') ? formatMessage(messages.plusBreadText) : '',
  ];
  const changes = [
    list(messages.addedIngredients, others),
    list(messages.removedIngredients, removed),
    extras.filter(Boolean).join(' '),
  ];
  return { name: customName || productName, changes: changes.filter(Boolean) };
}

const styles = StyleSheet.create({
  content: { padding: theme.spacing[6] },
  close: { alignSelf: 'flex-end', marginBottom: theme.spacing[8] },
  picture: { width: '100%', maxWidth: 343, height: 273, alignSelf: 'center' },
  details: { gap: theme.spacing[1], marginBottom: theme.spacing[10] },
});
