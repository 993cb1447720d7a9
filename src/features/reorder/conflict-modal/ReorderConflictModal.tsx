/*
 * Shows a past dish with its missing ingredients and lets the guest add it anyway or close the
 * dialog. ReorderConflictModal turns the line item into texts and hands the press on to
 * AddToBagAnywayButton. There are two stacks of notices: the screen's, read above the inner
 * provider, and the dialog's, read by the button beneath it. The button gives the caller one
 * function that chooses between them at the time of the call, so an answer that comes after
 * closing still reaches the guest.
 */
import { Fragment, useLayoutEffect, useRef } from 'react';
import { useIntl } from 'react-intl';
import { ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { useLineItemDescription, useLineItemIngredients, useLineItemName } from '@/domain/orders/lineItemTexts';
import { Button } from '@/plinth/buttons';
import { IconLink } from '@/plinth/icons';
import { CloudinaryImage } from '@/plinth/images';
import { getIosModalPresentationConfig } from '@/plinth/modals';
import {
  type NoticeBannersStackContextValue,
  NoticeBannersStackProvider,
  useNoticeBannersStackContext,
} from '@/plinth/notices';
import { BodyText, DisplayText } from '@/plinth/text';
import { theme, useResponsive } from '@/plinth/theme';
import { Modal } from '@/ui/modal/Modal';

/**
 * The fragments from `unfortunately` on make up the sentence of MissingIngredients. They carry no
 * outer spaces, and both possible endings, `store.` and `for your delivery address.`, bring the
 * full stop.
 */
const messages = {
  modalA11yLabel: { id: 'reorderConflictModalA11yLabel', defaultMessage: 'Review conflicts modal' },
  close: { id: 'N43NoV', defaultMessage: 'Close' },
  addToBagAnyway: { id: 'Eqb/i3', defaultMessage: 'Add to bag anyway' },

  unfortunately: { id: 'IQjlXc', defaultMessage: 'Unfortunately,' },
  and: { id: 'VvvHw7', defaultMessage: 'and' },
  is: { id: 'yWD/FA', defaultMessage: 'is' },
  are: { id: 'GUU+fl', defaultMessage: 'are' },
  currentlyUnavailable: { id: 'pCNB4P', defaultMessage: 'currently unavailable' },
  atThe: { id: 'Hju49E', defaultMessage: 'at the' },
  store: { id: 'oO/JDh', defaultMessage: 'store.' },
  forDeliveryAddress: { id: '0EzUSr', defaultMessage: 'for your delivery address.' },
} as const;

/**
 * The intersection lets one line item go to both hooks that describe the changes, and follows
 * along when either hook asks for more.
 */
type ToldChanges = Parameters<typeof useLineItemDescription>[0] & Parameters<typeof useLineItemIngredients>[0];

export type PastDish = ToldChanges & {
  customName?: string | null;
  /** Whether the guest composed it from nothing. */
  isCustom?: boolean | null;
  product: { name: string; isCustom?: boolean | null; asset?: { url: string } | null };
};

type PushNotice = NoticeBannersStackContextValue['push'];

interface ReorderConflictModalProps {
  visible: boolean;
  lineItem: PastDish;
  unavailableIngredients: MissingIngredientsProps['ingredients'];
  /** The place at which the dish is to be ordered. */
  targetLocation: {
    restaurantName?: string | null;
    /**
     * An address with an id switches the sentence to the delivery address, and the restaurant's
     * name is then not shown.
     */
    deliveryOrderDetails?: { address?: { id: string } | null } | null;
  };
  /**
   * Puts the button in its loading state; the dialog stays open until the owner changes `visible`.
   */
  isReordering: boolean;
  /** `pushNotice` shows a notice where the guest can see it: in the dialog or, once that is closed, on the screen. */
  addToBagAnyway: (pushNotice: PushNotice) => void;
  onRequestClose: () => void;
}

/** Asks whether a past dish shall be added although some of its ingredients are missing. */
export function ReorderConflictModal({
  visible,
  lineItem,
  unavailableIngredients,
  targetLocation: { restaurantName, deliveryOrderDetails },
  isReordering,
  addToBagAnyway,
  onRequestClose,
}: ReorderConflictModalProps) {
  const { formatMessage } = useIntl();
  // Taken above the dialog's own provider, so it reaches the stack of the surrounding screen.
  const { push: pushOutside } = useNoticeBannersStackContext();
  const { isXS } = useResponsive().currentBreakpoint;
  const name = useLineItemName(lineItem.product, lineItem);
  // An empty text is dropped from the list below, so that no blank line is left.
  const { addedIngredientsText, removedIngredientsText } = useLineItemIngredients(lineItem);
  const description = useLineItemDescription(lineItem);
  const imageUrl = lineItem.product.asset?.url;
  return (
    // The dialog has its own provider, so that its notices are shown inside it.
    <NoticeBannersStackProvider>
      <Modal
        visible={visible}
        fitHeight
        accessibilityLabel={formatMessage(messages.modalA11yLabel)}
        {...(isXS ? { size: 'full' } : { size: 'small', maxWidth: 400, maxHeight: '90%' })}
        {...getIosModalPresentationConfig()}
        onRequestClose={onRequestClose}
      >
        <SafeAreaView edges={['top']} style={styles.frame}>
          <ScrollView contentContainerStyle={styles.content}>
            <IconLink
              name="IconClose"
              palette="muted"
              width={theme.spacing[10]}
              height={theme.spacing[10]}
              accessibilityLabel={formatMessage(messages.close)}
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
              {[addedIngredientsText, removedIngredientsText, description].filter(Boolean).map((line) => (
                <BodyText key={line} sizeMatch={['14']}>
                  {line}
                </BodyText>
              ))}
            </View>
            <AddToBagAnywayButton
              isLoading={isReordering}
              isOpen={visible}
              pushOutside={pushOutside}
              onPress={addToBagAnyway}
            />
          </ScrollView>
        </SafeAreaView>
      </Modal>
    </NoticeBannersStackProvider>
  );
}

interface AddToBagAnywayButtonProps {
  isLoading: boolean;
  isOpen: boolean;
  pushOutside: PushNotice;
  onPress: (pushNotice: PushNotice) => void;
}

/**
 * Is a component of its own because the notices hook must run beneath the dialog's provider.
 * Called in ReorderConflictModal, it would return the outer stack.
 */
function AddToBagAnywayButton({ isLoading, isOpen, pushOutside, onPress }: AddToBagAnywayButtonProps) {
  const { formatMessage } = useIntl();
  const { push, clear } = useNoticeBannersStackContext();
  // A ref and not a captured value: the caller may keep the function it was given at the press and
  // call it after the dialog has closed.
  const isSeen = useRef(false);
  // Runs synchronously with the commit that opens or closes the dialog. The cleanup also covers
  // unmounting and empties the dialog's stack, so that old notices don't reappear on reopening.
  // `clear` has to keep its identity between renders, or a new one would wipe the notices just
  // shown.
  useLayoutEffect(() => {
    isSeen.current = isOpen;
    return () => {
      isSeen.current = false;
      clear();
    };
  }, [isOpen, clear]);

  // Notices of an earlier try go first, so that what is shown belongs to this press.
  const press = () => {
    clear();
    // A notice that comes while the dialog is open goes to `push`; the same call after closing
    // goes to `pushOutside`.
    onPress((notice) => (isSeen.current ? push : pushOutside)(notice));
  };
  return (
    <Button size="large" isLoading={isLoading} onPress={press}>
      {formatMessage(messages.addToBagAnyway)}
    </Button>
  );
}

interface MissingIngredientsProps {
  ingredients: readonly { id: string; name: string }[];
  isDelivery: boolean;
  /** The restaurant's name. */
  locationName: string;
}

/** Names the missing ingredients in one sentence. */
function MissingIngredients({ ingredients, isDelivery, locationName }: MissingIngredientsProps) {
  const { formatMessage } = useIntl();
  const count = ingredients.length;
  if (count === 0) return null;

  // For two names, index 0 equals `count - 2` and gets `and`; index 1 equals `count - 1` and gets
  // the space before the verb: `avocado and feta are`.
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

/**
 * `flexShrink` lets the frame give way to the modal's maximum height, so that long content
 * scrolls. The picture's 343 matches the width asked for in the image config.
 */
const styles = StyleSheet.create({
  frame: { flexShrink: 1 },
  content: { padding: theme.spacing[6] },
  close: { alignSelf: 'flex-end', marginBottom: theme.spacing[8] },
  picture: { width: '100%', maxWidth: 343, height: 273, alignSelf: 'center' },
  details: { gap: theme.spacing[1], marginBottom: theme.spacing[10] },
});
