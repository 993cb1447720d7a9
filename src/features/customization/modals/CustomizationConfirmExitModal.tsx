/*
 * Shows a dialog that asks whether the guest really wants to leave, in a small or a large form.
 * The outer component owns the modal and picks the form by `size`; the form renders the texts and
 * the two answers. Texts from the caller win over the translated defaults, and both answers go
 * straight to the caller's callbacks. Nothing here closes the dialog: it stays until the caller
 * changes `isVisible`.
 */
import { useIntl } from 'react-intl';

import type { ButtonProps } from '@/plinth/buttons';
import { BodyText } from '@/plinth/text';
import { useResponsive } from '@/plinth/theme';
import { Modal } from '@/ui/modal/Modal';

import {
  CustomizationModalContentContainer,
  CustomizationModalHeading,
  fillTokens,
  ModalButton,
  ModalButtons,
} from './modalParts';

interface Props {
  isVisible: boolean;
  /** "md" has only one sentence; "lg" has a heading and a text. */
  size?: 'md' | 'lg';
  /** The place to which the guest goes, such as "menu". */
  target: string;
  /**
   * Used by the small form alone and shown as it is, without filling in "(target)".
   */
  message?: string;
  /**
   * Title and body belong to the large form; the small one ignores them.
   */
  title?: string;
  body?: string;
  /**
   * With the target "menu", a title "Back to (target)" becomes "Back to menu". This holds for both
   * button titles in either form.
   */
  confirmButtonTitle?: string;
  cancelButtonTitle?: string;
  onConfirm: () => void;
  /**
   * Also called when the modal itself asks to be closed, so dismissing the dialog counts as
   * staying.
   */
  onCancel: () => void;
  onShow?: () => void;
}

/** Asks a guest for confirmation who leaves a changed dish. */
export function CustomizationConfirmExitModal({ isVisible, onShow, ...question }: Props) {
  const { formatMessage } = useIntl();
  // A missing `size` counts as "md", because only "lg" is compared.
  const isLarge = question.size === 'lg';
  const Question = isLarge ? LargeQuestion : SmallQuestion;
  return (
    <Modal
      visible={isVisible}
      size={isLarge ? 'medium' : 'small'}
      accessibilityLabel={formatMessage({ id: 'BjQbQH', defaultMessage: 'Confirm exit modal' })}
      onShown={onShow}
      onRequestClose={question.onCancel}
    >
      <Question {...question} />
    </Modal>
  );
}

/**
 * The two fields left out are used by the modal around the question.
 */
type QuestionProps = Omit<Props, 'isVisible' | 'onShow'>;

/**
 * `fillTokens` returns an empty string for a missing title, so `||` is needed to reach the
 * default; `??` would leave the button without a label.
 */
function SmallQuestion({ target, message, confirmButtonTitle, cancelButtonTitle, onConfirm, onCancel }: QuestionProps) {
  const { formatMessage } = useIntl();
  return (
    <>
      <CustomizationModalContentContainer>
        <BodyText sizeMatch={['22']}>
          {message ||
            formatMessage({
              id: 'kZo/Qp',
              defaultMessage: 'Are you sure you want to leave this page? Changes you made will not be saved.',
            })}
        </BodyText>
      </CustomizationModalContentContainer>
      <ModalButtons>
        <ModalButton palette="kale" onPress={onConfirm}>
          {fillTokens(confirmButtonTitle, { target }) || formatMessage({ id: 'vXw4lX', defaultMessage: 'Leave' })}
        </ModalButton>
        <ModalButton onPress={onCancel}>
          {fillTokens(cancelButtonTitle, { target }) || formatMessage({ id: 'PPicK8', defaultMessage: 'Stay on page' })}
        </ModalButton>
      </ModalButtons>
    </>
  );
}

/**
 * The target appears in the default heading and the default confirm label too, so "menu" gives
 * "Yes, return to menu" without any text from the caller.
 */
function LargeQuestion({ target, title, body, confirmButtonTitle, cancelButtonTitle, ...answers }: QuestionProps) {
  const { formatMessage } = useIntl();
  const size = useResponsive().match<ButtonProps['size']>(['large', 'large-wide']);
  // Spread into both buttons, so they keep the same size and height when the screen width changes.
  const button = { size, style: { minHeight: 72 } };
  return (
    <>
      <CustomizationModalContentContainer size="lg">
        <CustomizationModalHeading>
          {fillTokens(title, { target }) ||
            formatMessage({ id: 'Un1AY4', defaultMessage: 'Are you sure you want to return to {target}?' }, { target })}
        </CustomizationModalHeading>
        <BodyText sizeMatch={['16']}>
          {fillTokens(body, { target }) ||
            formatMessage({ id: 'eK+8ts', defaultMessage: 'You will lose any customizations you’ve made.' })}
        </BodyText>
      </CustomizationModalContentContainer>
      <ModalButtons>
        <ModalButton {...button} palette="secondary" onPress={answers.onConfirm}>
          {fillTokens(confirmButtonTitle, { target }) ||
            formatMessage({ id: 'xVA5bR', defaultMessage: 'Yes, return to {target}' }, { target })}
        </ModalButton>
        <ModalButton {...button} onPress={answers.onCancel}>
          {fillTokens(cancelButtonTitle, { target }) ||
            formatMessage({ id: 'EmkKHs', defaultMessage: 'No, continue to customize' })}
        </ModalButton>
      </ModalButtons>
    </>
  );
}
