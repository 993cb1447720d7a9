import { useIntl } from 'react-intl';

import type { CustomizationContentFields } from '@/domain/customization/customizationContent';
import type { useConfirmExitCustomization } from '@/domain/customization/useConfirmExitCustomization';
import { BodyText } from '@/plinth/text';
import { Modal } from '@/ui/modal/Modal';

import { CustomizationModalContentContainer, fillTokens, ModalButton, ModalButtons } from './modalParts';

interface Props {
  exit: ReturnType<typeof useConfirmExitCustomization>;
  /** A dish of the bag goes back there. */
  isOfBag: boolean;
  content?: CustomizationContentFields;
}

/** For a guest who leaves a dish that they have changed. */
export function CustomizationConfirmExitModal({ exit, isOfBag, content = {} }: Props) {
  const { formatMessage } = useIntl();
  const target = isOfBag
    ? formatMessage({ id: 'DoCHij', defaultMessage: 'bag' })
    : formatMessage({ id: 'WXblib', defaultMessage: 'menu' });
  return (
    <Modal
      visible={exit.isConfirmExitModalVisible}
      accessibilityLabel={formatMessage({ id: 'BjQbQH', defaultMessage: 'Confirm exit modal' })}
      onShown={exit.onExitModalShow}
      onRequestClose={exit.cancelExit}
    >
      <CustomizationModalContentContainer>
        <BodyText sizeMatch={['22']}>
          {content.orderCustomizeConfirmExitMessage ||
            formatMessage({
              id: 'kZo/Qp',
              defaultMessage: 'Are you sure you want to leave this page? Changes you made will not be saved.',
            })}
        </BodyText>
      </CustomizationModalContentContainer>
      <ModalButtons>
        <ModalButton palette="kale" onPress={exit.confirmExit}>
          {fillTokens(content.orderCustomizeConfirmExitConfirmButtonTitle, { target }) ||
            formatMessage({ id: 'vXw4lX', defaultMessage: 'Leave' })}
        </ModalButton>
        <ModalButton onPress={exit.cancelExit}>
          {fillTokens(content.orderCustomizeConfirmExitCancelButtonTitle, { target }) ||
            formatMessage({ id: 'PPicK8', defaultMessage: 'Stay on page' })}
        </ModalButton>
      </ModalButtons>
    </Modal>
  );
}
