/*
 * Tells a customer that an ingredient conflicts with a dietary restriction. The notice is either a
 * coloured label that shows the text at once, or an alert icon that opens a dialog with it. The
 * icon keeps the open state locally and hands the text to the restriction dialog, which turns it
 * into a sentence. That dialog is exported and holds no state of its own, so other code can use it
 * with its own `visible` flag.
 */
import { memo, useState } from 'react';
import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';

import { IconLink } from '@/plinth/icons';
import { DisplayText, LabelText } from '@/plinth/text';
import { theme, useResponsive } from '@/plinth/theme';
import { Modal } from '@/ui/modal/Modal';

import { CustomizationModalContentContainer, fillTokens, ModalButton, ModalButtons } from './modalParts';

interface Props {
  /** The customer's dietary restriction that the ingredient conflicts with. */
  notice: string;
  /**
   * Used in the accessibility texts of the icon variation, to tell several icons on one page
   * apart. The label variation ignores it.
   */
  ingredientName: string;
  /** With "icon", a press on the icon opens the notice. With "label", the notice itself is shown. */
  variation?: 'icon' | 'label';
  /**
   * May contain "(restrictionText)", which is replaced by the notice in lower case.
   */
  restrictionModalTitle?: string;
  restrictionModalButtonTitle?: string;
}

/**
 * `memo` skips rendering while the props are equal. They are all strings, so a plain comparison is
 * enough.
 */
export const CustomizationIngredientNotice = memo(function CustomizationIngredientNotice({
  notice,
  ingredientName: name,
  variation = 'icon',
  restrictionModalTitle,
  restrictionModalButtonTitle,
}: Props) {
  const { formatMessage } = useIntl();
  const { match } = useResponsive();
  const [isOpen, setIsOpen] = useState(false);

  // This return has to stay below the hooks, because React needs the same hooks in each render
  // even if `variation` changes.
  if (variation === 'label') {
    return (
      <View style={[styles.label, match([styles.smallLabel, styles.largeLabel])]}>
        <LabelText sizeMatch={['10', '12']} style={styles.labelText}>
          {notice}
        </LabelText>
      </View>
    );
  }
  return (
    <>
      <IconLink
        name="IconAlert"
        color={theme.colors.CAUTION}
        accessibilityLabel={formatMessage(
          { id: 'UOaHRS', defaultMessage: 'Open dietary restrictions details for {name}' },
          { name },
        )}
        onPress={() => setIsOpen(true)}
      />
      <CustomizationRestrictionModal
        visible={isOpen}
        accessibilityLabel={formatMessage(
          { id: 'K0J9HK', defaultMessage: 'Dietary restrictions for {name}' },
          { name },
        )}
        restrictionText={notice}
        title={restrictionModalTitle}
        gotItButtonTitle={restrictionModalButtonTitle}
        onRequestClose={() => setIsOpen(false)}
      />
    </>
  );
});

/**
 * The caller owns `visible`; both the button and a request from the modal to close end in
 * `onRequestClose`.
 */
interface RestrictionModalProps {
  visible: boolean;
  accessibilityLabel: string;
  restrictionText: string;
  title?: string;
  gotItButtonTitle?: string;
  onRequestClose: () => void;
}

export function CustomizationRestrictionModal({
  restrictionText,
  title,
  gotItButtonTitle,
  onRequestClose,
  ...modal
}: RestrictionModalProps) {
  const { formatMessage } = useIntl();
  // The notice continues a sentence, so it is put in lower case: "Contains nuts" gives "Please
  // note — this ingredient contains nuts."
  const text = restrictionText.toLowerCase();
  // An absent or empty title leaves an empty string, and `||` then picks the default sentence.
  const notice =
    fillTokens(title, { restrictionText: text }) ||
    formatMessage({ id: 'qQS4eo', defaultMessage: 'Please note — this ingredient {text}.' }, { text });
  return (
    <Modal {...modal} accessibilityLabel={notice} size="small" onRequestClose={onRequestClose}>
      <CustomizationModalContentContainer size="lg">
        <DisplayText role="heading" aria-level={2} sizeMatch={['32']}>
          {notice}
        </DisplayText>
      </CustomizationModalContentContainer>
      <ModalButtons>
        <ModalButton palette="kale" onPress={onRequestClose}>
          {gotItButtonTitle || formatMessage({ id: 'WIkW2l', defaultMessage: 'Got it' })}
        </ModalButton>
      </ModalButtons>
    </Modal>
  );
}

/**
 * The label puts its text in upper case by style alone, so the `notice` string itself stays
 * unchanged.
 */
const styles = StyleSheet.create({
  label: { alignItems: 'center', backgroundColor: theme.colors.PEACH },
  smallLabel: { paddingVertical: 2, paddingHorizontal: theme.spacing[1], borderRadius: theme.radius.small },
  largeLabel: {
    paddingVertical: theme.spacing[1],
    paddingHorizontal: theme.spacing[2],
    borderRadius: theme.radius.medium,
  },
  labelText: { textAlign: 'center', textTransform: 'uppercase', color: theme.colors.CAUTION },
});
