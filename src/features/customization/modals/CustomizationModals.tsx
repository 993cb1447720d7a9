/*
 * Shows the dialogs that can interrupt the customization of a dish. The out-of-stock dialog is
 * opened and closed by the parent through props, while the other two follow flags in the actor's
 * context and are answered through `continueCustomization` and `selectDetails`. The outer
 * component reads the context once and passes plain values down, so the dialogs below it don't
 * need the actor. Texts from `content` come first, with their "(name)" tokens filled where the
 * dialog supports them, and translated defaults stand in for missing ones.
 */
import { useEffect } from 'react';
import { useIntl } from 'react-intl';
import { ScrollView, StyleSheet, View } from 'react-native';

import type { CustomizationContentFields } from '@/domain/customization/customizationContent';
import type { CustomizationActor } from '@/domain/customization/machine/customizationMachine';
import type { EncouragedChange } from '@/domain/customization/rules/encouragedChanges';
import type { ModificationsList } from '@/domain/customization/rules/modifications';
import { useCustomizationContext } from '@/domain/customization/useCustomizationContext';
import { useCustomizationHelpers } from '@/domain/customization/useCustomizationHelpers';
import { useTrackEffect } from '@/domain/telemetry/telemetry';
import { telemetryProductFromInput } from '@/domain/telemetry/telemetryFromInput';
import { DoublePressGuard } from '@/plinth/buttons/DoublePressGuard';
import { useReturnedFocus } from '@/plinth/focus/useReturnedFocus';
import { Image } from '@/plinth/images';
import { HighlightWords } from '@/plinth/links';
import { useNoticeBannersStackContext } from '@/plinth/notices';
import { BodyText } from '@/plinth/text';
import { theme } from '@/plinth/theme';
import { Modal } from '@/ui/modal/Modal';

import { getIngredientPicture } from '../ingredientPicture';
import { CustomizationModalContentContainer, fillTokens, ModalButton, ModalButtons } from './modalParts';

interface Props {
  actor: CustomizationActor;
  /**
   * Without it an empty object is used, so each text falls back to its translated default.
   */
  content?: CustomizationContentFields;
  /**
   * The parent keeps this flag, unlike the flags of the other two dialogs, which come from the
   * actor.
   */
  isOutOfStockModalOpen: boolean;
  closeOutOfStockModal: () => void;
  /** Scrolls to a group of ingredients. */
  onChooseGroup?: (groupId: string) => void;
}

/** The dialogs of a dish: an ingredient is missing, a group has room for more, or an ingredient can't be removed. */
export function CustomizationModals({
  actor,
  content = {},
  isOutOfStockModalOpen,
  closeOutOfStockModal,
  onChooseGroup,
}: Props) {
  const { formatMessage } = useIntl();
  const { continueCustomization, selectDetails } = useCustomizationHelpers(actor);
  // The context is read by a list of names. The two flags stay together in `shown`; a new dialog
  // flag has to be added to the list before it can be read there.
  const { product, restaurant, outOfStockIngredients, encouragedChangesList, requiredIngredientName, ...shown } =
    useCustomizationContext(
      actor,
      'product',
      'restaurant',
      'outOfStockIngredients',
      'encouragedChangesList',
      'requiredIngredientName',
      'shouldShowEncourageChangesModal',
      'shouldShowRequiredModificationModal',
    );
  // The out-of-stock dialog isn't part of this, so opening it leaves the notices in place.
  const isAsking = shown.shouldShowEncourageChangesModal || shown.shouldShowRequiredModificationModal;
  const { clear } = useNoticeBannersStackContext();
  useEffect(() => {
    // On phones an older notice would cover the dialog's buttons.
    if (isAsking) clear();
  }, [isAsking, clear]);

  // Without a product or a restaurant there is nothing to name in the texts, so no dialog is
  // rendered. The check must stay below the hooks, whose order may not change between renders.
  if (!product || !restaurant) return null;
  const selectedProduct = telemetryProductFromInput(product);
  // Only the first entry is asked about at a time. With an empty list `change` is undefined and
  // its modal isn't rendered at all.
  const [change] = encouragedChangesList;
  // Serves as the name in the modal's label and as the `key` of the question. When the first entry
  // changes from "Bases" to "Dressings", the new key mounts a fresh question, so its hooks start
  // again for the new group.
  const group = change?.groupDisplayName.toLowerCase();

  return (
    <>
      <CustomizationOutOfStockModal
        isVisible={isOutOfStockModalOpen}
        ingredients={outOfStockIngredients}
        productName={product.name}
        restaurantName={restaurant.name}
        content={content}
        onRequestClose={closeOutOfStockModal}
        onChooseGroup={onChooseGroup}
      />
      {change && (
        <Modal
          visible={shown.shouldShowEncourageChangesModal}
          accessibilityLabel={formatMessage(
            { id: 'dO8BZk', defaultMessage: 'Encouraged changes for {group}' },
            { group },
          )}
          onRequestClose={continueCustomization}
        >
          <EncouragedChangeQuestion
            key={group}
            entry={change}
            content={content}
            selectedProduct={selectedProduct}
            onGoBack={continueCustomization}
            onContinue={selectDetails}
          />
        </Modal>
      )}
      <Modal
        visible={shown.shouldShowRequiredModificationModal}
        accessibilityLabel={formatMessage({ id: '6S40vU', defaultMessage: 'Required ingredient modal' })}
        onRequestClose={continueCustomization}
      >
        <RequiredIngredientNotice
          productName={product.name}
          requiredIngredientName={requiredIngredientName}
          content={content}
          selectedProduct={selectedProduct}
          onConfirm={continueCustomization}
        />
      </Modal>
    </>
  );
}

interface OutOfStockProps {
  isVisible: boolean;
  /**
   * Its length chooses between singular and plural texts, and its first entry decides where the
   * guest is taken.
   */
  ingredients: ModificationsList;
  productName: string;
  restaurantName: string;
  content: CustomizationContentFields;
  onRequestClose: () => void;
  /**
   * Optional: without it the button just closes the dialog.
   */
  onChooseGroup?: (groupId: string) => void;
}

/**
 * Only the text and the list scroll; the button row lies outside the `ScrollView`, so it stays in
 * view below a long list.
 */
function CustomizationOutOfStockModal({
  isVisible,
  ingredients,
  productName: product,
  restaurantName: restaurant,
  content,
  onRequestClose,
  onChooseGroup,
}: OutOfStockProps) {
  const { formatMessage } = useIntl();
  // One missing ingredient gives the singular texts, two or more the plural ones. An empty list
  // also counts as singular.
  const areSeveral = ingredients.length > 1;
  // Brand text and default message are chosen as a pair, so singular and plural can't be mixed
  // when the brand has supplied only one of them. The message is formatted later, where the brand
  // text turns out to be empty.
  const body = areSeveral
    ? {
        text: content.outOfStockMultipleIngredientsBody,
        message: {
          id: '2+2hgv',
          defaultMessage:
            'These ingredients are usually in the {product}, but {restaurant} is currently out of stock. Thanks for understanding!',
        },
      }
    : {
        text: content.outOfStockSingleIngredientBody,
        message: {
          id: 'YkCJy4',
          defaultMessage:
            'This ingredient is usually in the {product}, but {restaurant} is currently out of stock. Thanks for understanding!',
        },
      };
  // Button titles from the brand are used as they are; a "(product)" in them would stay visible.
  const buttonTitle = areSeveral
    ? content.outOfStockMultipleIngredientsButtonTitle ||
      formatMessage({ id: 'V3NR+q', defaultMessage: 'Choose new ingredients' })
    : content.outOfStockSingleIngredientButtonTitle ||
      formatMessage({ id: 'cfhcUC', defaultMessage: 'Choose a new ingredient' });

  // Closes the dialog first and then asks the parent to go to a group.
  const chooseAnother = () => {
    onRequestClose();
    // If the missing ingredients belong to the groups "a" and "b", in this order, the guest is
    // taken to "a". An empty list only closes the dialog.
    const [first] = ingredients;
    if (first) onChooseGroup?.(first.modificationGroupId);
  };

  return (
    <Modal
      visible={isVisible}
      size="medium"
      accessibilityLabel={formatMessage({ id: 'EXh9/6', defaultMessage: 'Out of Stock' })}
      onRequestClose={onRequestClose}
    >
      <Modal.FloatingCloseBtn onPress={onRequestClose} />
      <ScrollView>
        <CustomizationModalContentContainer>
          <BodyText sizeMatch={['22']} style={styles.besideCloseButton}>
            {fillTokens(body.text, { product, restaurant }) || formatMessage(body.message, { product, restaurant })}
          </BodyText>
          <View role="list" style={styles.ingredients}>
            {ingredients.map(({ ingredient }) => (
              <View key={ingredient.id} role="listitem" style={styles.ingredient}>
                <Image source={getIngredientPicture(ingredient.asset?.url)} alt="" style={styles.picture} />
                <BodyText sizeMatch={['18']} style={styles.name}>
                  {ingredient.name}
                </BodyText>
              </View>
            ))}
          </View>
        </CustomizationModalContentContainer>
      </ScrollView>
      <ModalButtons>
        <ModalButton palette="primaryOutline" onPress={chooseAnother}>
          {buttonTitle}
        </ModalButton>
      </ModalButtons>
    </Modal>
  );
}

/**
 * Derived from the function that builds it, so the type follows when the telemetry fields change.
 */
type SelectedProduct = ReturnType<typeof telemetryProductFromInput>;

/**
 * `onGoBack` returns to the dish, and `onContinue` goes on in spite of the small selection.
 */
interface EncouragedChangeProps {
  entry: EncouragedChange;
  content: CustomizationContentFields;
  selectedProduct: SelectedProduct;
  onGoBack: () => void;
  onContinue: () => void;
}

/**
 * Asks about a single group. The parent mounts a new instance for another group, so nothing has to
 * be reset here.
 */
function EncouragedChangeQuestion({ entry, content, selectedProduct, onGoBack, onContinue }: EncouragedChangeProps) {
  const { formatMessage } = useIntl();
  // The next question appears in the same dialog, which then gets the focus, so that its new name is read out.
  const question = useReturnedFocus(true, { toPage: true });
  // The call sits in the question and not in the parent, so it can't run before a question is
  // mounted.
  useTrackEffect('customization.encourage-changes-modal.shown', { encouragedChangeEntry: entry, selectedProduct });

  // Bases have their own heading and body, because they are counted in portions of a base and not
  // by the name of the group.
  const isBase = entry.modificationIngredientKind === 'BASE';
  // A string, since `fillTokens` takes only strings and the highlights are words to look for in
  // the heading.
  const count = String(entry.currentSelection);
  const group = entry.groupDisplayName.toLowerCase();
  // The order of the checks matters: zero comes first, so an empty base group gets the "no …
  // selected" heading and not "only 0 base portion".
  const getHeading = () => {
    // This heading gets no `count`, so a "(count)" in the brand's text would remain unfilled here.
    if (entry.currentSelection === 0) {
      return (
        fillTokens(content.encourageChangesNoSelectionHeading, { group }) ||
        formatMessage({ id: 'JdQRKe', defaultMessage: 'Heads up — no {group} selected.' }, { group })
      );
    }
    // With one base selected the default reads "Heads up - only 1 base portion selected."; with
    // one of "Dressings" the heading below reads "only 1 portion of dressings selected."
    if (isBase) {
      return (
        fillTokens(content.encourageChangesBaseHeading, { count, group }) ||
        formatMessage(
          { id: 'zkH6qE', defaultMessage: 'Heads up - only {count} base portion selected.' },
          { count, group },
        )
      );
    }
    return (
      fillTokens(content.encourageChangesHeading, { count, group }) ||
      formatMessage(
        { id: 'hSUjpX', defaultMessage: 'Heads up — only {count} portion of {group} selected.' },
        { count, group },
      )
    );
  };
  // Unlike the heading, the body doesn't depend on the number selected. The brand's text may name
  // the group, but neither default does.
  const body = isBase
    ? fillTokens(content.encourageChangesBaseBody, { group }) ||
      formatMessage({
        id: 'AHPkTA',
        defaultMessage: 'You can get a full portion by adding another base. Are you sure you’d like to continue?',
      })
    : fillTokens(content.encourageChangesBody, { group }) ||
      formatMessage({ id: 'aiGSpR', defaultMessage: 'Are you sure you’d like to continue?' });

  // The ref is on the view around text and buttons, so the whole question is what
  // `useReturnedFocus` works with.
  return (
    <View ref={question}>
      <CustomizationModalContentContainer>
        <HighlightWords
          sizeMatch={['22']}
          text={getHeading()}
          highlights={[count, isBase ? formatMessage({ id: '58CR/k', defaultMessage: 'base' }) : group]}
        />
        <BodyText sizeMatch={['22']}>{body}</BodyText>
      </CustomizationModalContentContainer>
      <ModalButtons>
        <ModalButton onPress={onGoBack}>
          {content.encourageChangesGoBackButtonTitle || formatMessage({ id: 'PnPuPM', defaultMessage: 'Go back' })}
        </ModalButton>
        <ModalButton palette="kale" onPress={onContinue}>
          {content.encourageChangesContinueButtonTitle || formatMessage({ id: 'jcgSW6', defaultMessage: 'Continue' })}
        </ModalButton>
      </ModalButtons>
      <DoublePressGuard />
    </View>
  );
}

interface RequiredIngredientProps {
  productName: string;
  /**
   * May be missing or empty; the word "ingredient" then takes its place in the text.
   */
  requiredIngredientName?: string;
  content: CustomizationContentFields;
  selectedProduct: SelectedProduct;
  /**
   * The one answer changes nothing about the dish's ingredients here; the parent passes
   * `continueCustomization`.
   */
  onConfirm: () => void;
}

/**
 * The parent renders its modal even while the flag is off, so the props must make sense without a
 * required ingredient.
 */
function RequiredIngredientNotice({
  productName: product,
  requiredIngredientName,
  content,
  selectedProduct,
  onConfirm,
}: RequiredIngredientProps) {
  const { formatMessage } = useIntl();
  // Reports the name as it came, before the fallback and the lower case, so a missing name stays
  // recognisable in telemetry.
  useTrackEffect('customization.required-modification-modal.shown', { requiredIngredientName, selectedProduct });

  // The fallback is translated, and `||` applies it to an empty name too.
  const name = requiredIngredientName || formatMessage({ id: 'lZbzuY', defaultMessage: 'ingredient' });
  // The name stands inside a sentence: "Farro" in a "Grain Bowl" gives "This farro cannot be
  // removed from the Grain Bowl." The product keeps its capitals.
  const ingredient = name.toLowerCase();
  return (
    <>
      <CustomizationModalContentContainer>
        <BodyText sizeMatch={['22']}>
          {fillTokens(content.requiredModificationBody, { ingredient, product }) ||
            formatMessage(
              { id: '50JR+U', defaultMessage: 'This {ingredient} cannot be removed from the {product}.' },
              { ingredient, product },
            )}
        </BodyText>
      </CustomizationModalContentContainer>
      <ModalButtons>
        <ModalButton palette="spinachMuted" style={styles.outlined} onPress={onConfirm}>
          {content.requiredModificationButtonTitle || formatMessage({ id: 'pUAvQl', defaultMessage: 'Got it' })}
        </ModalButton>
      </ModalButtons>
    </>
  );
}

/**
 * The extra padding on the right of the out-of-stock text keeps it clear of the floating close
 * button.
 */
const styles = StyleSheet.create({
  besideCloseButton: { paddingRight: theme.spacing[12] },
  ingredients: { gap: theme.spacing[2] },
  ingredient: { flexDirection: 'row', alignItems: 'center', gap: theme.spacing[3] },
  picture: { width: 48, height: 48, borderRadius: 24, backgroundColor: theme.colors.LIGHT },
  name: { flexShrink: 1 },
  outlined: { borderWidth: 1, borderColor: theme.colors.KALE },
});
