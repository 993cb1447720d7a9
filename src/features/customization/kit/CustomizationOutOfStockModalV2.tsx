/*
 * Shows a dialog that names the missing ingredients in one sentence, pictures them below and
 * offers a single button. One list feeds all three: the button closes the dialog and then reports
 * the group of the list's first ingredient. Visibility belongs to the caller, so the dialog asks
 * to be closed through onRequestClose and stays until isVisible changes.
 */
import { Fragment } from 'react';
import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';

import type { ModificationsList } from '@/domain/customization/rules/modifications';
import { Image } from '@/plinth/images';
import { BodyText, DisplayText } from '@/plinth/text';
import { theme } from '@/plinth/theme';
import { Modal } from '@/ui/modal/Modal';

import { getIngredientPicture } from '../ingredientPicture';
import {
  CustomizationModalContentContainer,
  CustomizationModalHeading,
  fillTokens,
  ModalButton,
  ModalButtons,
} from '../modals/modalParts';

interface Props {
  isVisible: boolean;
  /**
   * Reaches only the content container. The Modal around it keeps the size "medium".
   */
  size?: 'md' | 'lg';
  outOfStockIngredients: ModificationsList;
  productName: string;
  /** The text after the ingredients' names. */
  headingEnd?: string;
  chooseReplacementButtonTitle?: string;
  /**
   * Called with one group id, even if the ingredients listed belong to several groups.
   */
  onChooseNewIngredientPress: (groupId: string) => void;
  onRequestClose: () => void;
  onShow?: () => void;
}

/** Names all ingredients of the recipe that are out of stock. The guest's only option is to choose others instead. */
export function CustomizationOutOfStockModalV2({
  isVisible,
  size,
  outOfStockIngredients,
  productName: product,
  headingEnd,
  chooseReplacementButtonTitle,
  onChooseNewIngredientPress,
  onRequestClose,
  onShow,
}: Props) {
  const { formatMessage } = useIntl();
  // An empty list gives -1, but then the heading has no names to join and the index is never
  // compared.
  const last = outOfStockIngredients.length - 1;
  const and = formatMessage({ id: 'TKyvky', defaultMessage: 'and' });

  // Closing comes first, so a close handler that resets the caller's state can't undo the choice
  // reported after it. With an empty list the dialog just closes.
  const chooseAnother = () => {
    onRequestClose();
    const [first] = outOfStockIngredients;
    if (first) onChooseNewIngredientPress(first.modificationGroupId);
  };

  // Separators depend on the index. With three names, last is 2: the first is followed by a comma,
  // the second by a space, and "and" precedes the third, as in "A, B and C". With two names no
  // index is below last - 1, so there is no comma. The space after the last name leads over to the
  // end of the sentence, which is the default text if fillTokens yields nothing. The pictures have
  // an empty alt because the names stand beside them.
  return (
    <Modal
      visible={isVisible}
      size="medium"
      accessibilityLabel={formatMessage({ id: 'EXh9/6', defaultMessage: 'Out of Stock' })}
      onShown={onShow}
      onRequestClose={onRequestClose}
    >
      <CustomizationModalContentContainer size={size}>
        <CustomizationModalHeading>
          {outOfStockIngredients.map(({ ingredient: { id, name } }, index) => (
            <Fragment key={id}>
              {last > 0 && index === last && `${and} `}
              <DisplayText bold sizeMatch={['24', '32']}>
                {name}
              </DisplayText>
              {index < last - 1 ? ', ' : ' '}
            </Fragment>
          ))}
          {fillTokens(headingEnd, { product }) ||
            formatMessage(
              { id: 'UiQErS', defaultMessage: 'is typically in the {product}, but is currently out of stock.' },
              { product },
            )}
        </CustomizationModalHeading>
        <View role="list" style={styles.ingredients}>
          {outOfStockIngredients.map(({ ingredient: { id, name, asset } }) => (
            <View key={id} role="listitem" style={styles.ingredient}>
              <Image source={getIngredientPicture(asset.url)} alt="" style={styles.picture} />
              <BodyText sizeMatch={['20']} style={styles.name}>
                {name}
              </BodyText>
            </View>
          ))}
        </View>
      </CustomizationModalContentContainer>
      <ModalButtons>
        <ModalButton palette="spinachMuted" style={styles.button} onPress={chooseAnother}>
          {chooseReplacementButtonTitle || formatMessage({ id: 'Mq/Blm', defaultMessage: 'Choose replacement' })}
        </ModalButton>
      </ModalButtons>
    </Modal>
  );
}

/**
 * Half of this is the corner radius, which turns the square pictures into circles: 40 by 40 with a
 * radius of 20.
 */
const PICTURE_SIZE = 40;

const styles = StyleSheet.create({
  ingredients: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: theme.spacing[6] },
  ingredient: { flexDirection: 'row', alignItems: 'center', gap: theme.spacing[2] },
  picture: {
    width: PICTURE_SIZE,
    height: PICTURE_SIZE,
    borderRadius: PICTURE_SIZE / 2,
    backgroundColor: theme.colors.LIGHT,
  },
  name: { flexShrink: 1, color: theme.colors.KALE },
  button: { minWidth: 260, minHeight: 72 },
});
